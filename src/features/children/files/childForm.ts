import { unixNow } from '@/core/format/time'
import type { ChildInfo } from '@/core/session/records'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { SEX } from '@/core/user/children'
import { number, record } from '@/kit/check'
import { push } from '@/kit/pages'
import { decode } from '@/kit/pages/address'
import type { ChildForm } from './commands'

/** Opens the editor for a child, or for a new one. A visitor gets the login instead. */
export function editChild(child?: ChildInfo) {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  void push('/packageTools/children_files/edit_file', { item: child && encodeURIComponent(JSON.stringify(child)) })
}

const newChild = (): ChildForm => ({
  id: '',
  avatar: '/static/index/children_fils/pic_head.png',
  nickname: '',
  birthday: unixNow(),
  sex: SEX.boy,
  relation: '妈妈',
  province: '北京市',
  city: '市辖区',
  district: '东城区',
  stage: '未入园',
  address_id: '',
})

/** The form for the record that `editChild` has put into the query. Fields that the app doesn't know ride along. */
export function readChild(item = ''): { child: ChildForm; isExisting: boolean } {
  const blank = newChild()
  const given = parse(item)
  if (!given) return { child: blank, isExisting: false }

  const { id, birthday, sex } = given
  const isExisting = number(birthday) && Number.isInteger(birthday)
  const texts = Object.keys(blank).flatMap((name) => (name in given ? [[name, String(given[name])]] : []))
  const child = {
    ...blank,
    ...given,
    ...Object.fromEntries(texts),
    id: String(id ?? ''),
    birthday: isExisting ? birthday : blank.birthday,
    sex: sex === SEX.boy ? SEX.boy : SEX.girl,
  }
  return { child, isExisting }
}

/** Leaves out every null, which a command can't carry. */
function parse(item: string) {
  try {
    const value: unknown = JSON.parse(decode(item), (_, field) => field ?? undefined)
    return record(value) ? value : undefined
  } catch {
    return undefined
  }
}

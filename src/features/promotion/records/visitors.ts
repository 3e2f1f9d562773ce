import { computed, ref, shallowRef } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { eVisitorType, type ShareRecordVisitor } from './records'
import { cmdMarketShareRecordDetail, PAGE_SIZE } from './shareRecordClient'

const { all, guest, newUser, oldUser } = eVisitorType

/** The filters of those who haven't paid and of those who have. A change of side keeps the position. */
const KINDS = [
  [
    { name: '全部', id: all },
    { name: '用户', id: newUser },
    { name: '游客', id: guest },
  ],
  [
    { name: '全部', id: all },
    { name: '新用户', id: newUser },
    { name: '老用户', id: oldUser },
  ],
].map((tabs) => tabs.map((tab, position) => ({ ...tab, position })))

/** The people who came through one promotion record. */
export function useVisitors(id: string) {
  const isPay = ref(0)
  let position = 0
  const latest = shallowRef<Awaited<ReturnType<typeof cmdMarketShareRecordDetail>>>()

  const sides = computed(() => [
    { name: '未付款', id: 0, isNewShowIcon: latest.value?.prompt_is_reg },
    { name: '已付款', id: 1, isNewShowIcon: latest.value?.prompt_is_pay },
  ])
  const kinds = computed(() => KINDS[isPay.value] ?? [])

  const visitors = usePagedList({
    needs: USER_AUTH.AUTH_PHONE,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const body = await cmdMarketShareRecordDetail(id, isPay.value, kinds.value[position]?.id ?? all, anchor)
      if (!body) return
      latest.value = body
      return { items: body.list, anchor: body.anchor }
    },
  })

  /** The count of the rows that are shown; none while they are loading or have failed to. */
  const total = computed(() =>
    visitors.items.length || visitors.state === 'empty' ? latest.value?.total_num : undefined,
  )

  function chooseSide(side: number) {
    isPay.value = side
    return visitors.replace()
  }

  function chooseKind(chosen: number) {
    position = chosen
    return visitors.replace()
  }

  return { visitors, latest, total, sides, kinds, chooseSide, chooseKind }
}

export function viewText({ type, view_number }: Pick<ShareRecordVisitor, 'type' | 'view_number'>) {
  if (view_number === undefined) return ''
  const isWon = Number(type) === newUser
  if (Number(view_number) > 1) return `${isWon ? '注册并浏览' : '浏览'}${view_number}次`
  return isWon ? '注册' : '浏览'
}

import { computed, shallowRef } from 'vue'
import { DAY, unixNow } from '@/core/format/time'
import type { ChildInfo } from '@/core/session/records'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { findChild } from '@/core/user/children'
import { boolean } from '@/kit/check'
import { readStorage, removeStorage } from '@/kit/io/storage'
import { push } from '@/kit/pages'

/** For whom the courses are: a child, or without an id an age. The sex is 0 when none is known. */
export interface Selection {
  id?: ChildInfo['id']
  age: number
  sex: number
}

const YEAR = 365 * DAY

const selectionOf = ({ id, birthday, sex }: ChildInfo): Selection => ({
  id,
  age: Math.max(Math.floor((unixNow() - birthday) / YEAR), 0),
  sex: Number(sex) || 0,
})

/** The child or the age that the coach lists courses for. Until the user chooses, it is the first child. */
export function useChildChoice(children: () => ChildInfo[], defaultAge: () => number) {
  const chosen = shallowRef<Selection>()
  let isAddChild = false

  const selection = computed((): Selection => {
    const child = chosen.value ? findChild(children(), chosen.value.id) : children()[0]
    if (child) return selectionOf(child)
    return { age: chosen.value?.age ?? defaultAge(), sex: children().length ? (chosen.value?.sex ?? 0) : 0 }
  })

  function changeAvatar(child: ChildInfo) {
    if (checkUserAuthAndJump(USER_AUTH.REGISTED)) chosen.value = selectionOf(child)
  }

  function changeAge(age: number) {
    chosen.value = { age, sex: selection.value.sex }
  }

  function addChild() {
    if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    isAddChild = true
    void push('/packageTools/children_files/edit_file', { origin: true })
  }

  /** After each load of the children: a first child that was added from here takes the place of a picked age. */
  function noticeNewChild() {
    if (isAddChild && readStorage('saveChildSuccess', boolean) && children().length === 1) chosen.value = undefined
    isAddChild = false
    removeStorage('saveChildSuccess')
  }

  return { selection, changeAvatar, changeAge, addChild, noticeNewChild }
}

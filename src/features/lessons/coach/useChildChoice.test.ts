/*
 * Checks for whom the coach lists courses as children are chosen, changed and added. The children
 * sit in a ref, so a test can replace them as a new load would and read the recomputed selection.
 */
import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import type { ChildInfo } from '@/core/session/records'
import { writeStorage } from '@/kit/io/storage'
import { actAs } from '@/testing/user'
import { useChildChoice } from './useChildChoice'

// With the pages mocked, addChild sets its flag without opening the edit page.
vi.mock('@/kit/pages')

const child = (id: string, sex: number, days: number): ChildInfo => ({
  ...{ id, sex, birthday: Date.now() / 1000 - days * 86400, is_default: false },
  ...{ avatar: '', nickname: id, relation: '', province: '', city: '', district: '', address_id: '', stage: '' },
})

function choiceAmong(...first: ChildInfo[]) {
  actAs()
  const children = ref(first)
  return {
    children,
    ...useChildChoice(
      () => children.value,
      () => 3,
    ),
  }
}

// Ages are whole years of 365 days: 1459 days are 3.99 years and count as 3. A birthday in the
// future would give -1 and is raised to 0.
test.each([
  [4 * 365 - 1, 3],
  [-20, 0],
])('a child born %i days ago counts as %i', (days, age) => {
  expect(choiceAmong(child('a', 1, days)).selection.value).toEqual({ id: 'a', age, sex: 1 })
})

test('the chosen child is followed through a change of its file, and a picked age keeps its sex', () => {
  const { children, selection, changeAvatar, changeAge } = choiceAmong(child('a', 1, 400), child('b', 2, 400))
  changeAvatar(children.value[1]!)
  // The choice is looked up by id in the new list, so the age comes from the new birthday: 800
  // days make 2 years.
  children.value = [child('b', 2, 800), child('a', 1, 400)]
  expect(selection.value).toEqual({ id: 'b', age: 2, sex: 2 })
  changeAge(7)
  expect(selection.value).toEqual({ age: 7, sex: 2 })
})

test('the first child that is added takes the place of a picked age', () => {
  const { children, selection, changeAge, addChild, noticeNewChild } = choiceAmong()
  expect(selection.value).toEqual({ age: 3, sex: 0 })
  changeAge(9)
  addChild()
  // This stands for what the edit page leaves behind. The picked age is dropped only if addChild
  // came before, this mark is set and there is exactly one child when noticeNewChild runs.
  writeStorage('saveChildSuccess', true)
  children.value = [child('a', 1, 4000)]
  noticeNewChild()
  expect(selection.value).toEqual({ id: 'a', age: 10, sex: 1 })
})

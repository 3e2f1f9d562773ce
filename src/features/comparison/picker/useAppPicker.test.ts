/*
 * Drives the app picker against a fake server whose offer consists of the apps 1 and B to F. One
 * character stands for an app's id, and lists are joined to strings, so that a test compares both
 * content and order in one go. A test stores the compared apps, sets up the picker, waits until
 * its offer is ready and then ticks, searches or clears.
 */
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { fakeServer, pending } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { getAppSelect, saveAppSelect } from '../courseContrastMgr'
import { getAppName, useAppPicker } from './useAppPicker'

const app = (id: string) => ({ id, name: `App ${id}`, pic: '' })
const apps = (ids: string) => [...ids].map(app)
const idsOf = (list: { id: string }[] = []) => list.map(({ id }) => id).join('')

async function open(compared: string, viewed = '') {
  actAs()
  const server = fakeServer({
    cmdGetUserBrowserApp: { list: apps(viewed) },
    cmdGetSearchBrowserApp: {
      list: [
        { first_letter: '#', list: apps('1') },
        { first_letter: 'A', list: apps('BCDEF') },
      ],
    },
    cmdGetRecommendBrowserApp: { list: apps('EF') },
    cmdClearBrowserApp: {},
  })
  // The picker reads the stored apps once, while it is being set up, so they have to be saved
  // before useAppPicker runs.
  saveAppSelect(apps(compared))
  const picker = useAppPicker('7')
  await vi.waitFor(() => expect(picker.offer.state).toBe('ready'))
  return { ...picker, server }
}

test('apps are ticked up to the limit and handed back in that order', async () => {
  const { offer, toggle, placesLeft, saveChoice } = await open('DZBC')
  expect(offer.value?.sections.map(({ first_letter }) => first_letter)).toEqual(['A', '#'])
  expect(placesLeft.value, 'Z is not on offer').toBe(1)
  // D, B and C are ticked and one place is left. 1 takes it, E finds none, the first D unticks and
  // the second ticks D again, now at the end: B, C, 1, D.
  for (const one of apps('1EDD')) toggle(one)
  saveChoice()
  expect(idsOf(getAppSelect())).toBe('BC1D')
})

// The history is hidden when its single app is already compared. Two such apps, as in the third
// row, stay visible.
test.each([
  ['B', ''],
  ['D', 'D'],
  ['BC', 'BC'],
])('beside B and C the history "%s" shows as "%s"', async (viewed, shown) => {
  expect(idsOf((await open('BC', viewed)).offer.value?.history)).toBe(shown)
})

test('clearing the history unticks its apps', async () => {
  const { offer, ticked, clearHistory, server } = await open('BC', 'CD')
  await clearHistory()
  expect([idsOf(ticked.value), offer.value?.history, toastText()]).toEqual(['B', [], '清除成功'])
  expect(server.sent('cmdClearBrowserApp')).toEqual([{ subject_id: '7' }])
})

// A blank search is turned down before it looks for anything, so the last row finds nothing, not
// even recommendations.
test.each([
  ['aPP d', 'D', undefined],
  ['app b', 'B', undefined],
  ['nothing', 'EF', true],
  [' ', '', undefined],
])('a search for "%s" offers "%s"', async (text, ids, isRecommended) => {
  const { searchValue, search, found } = await open('BC')
  searchValue.value = text
  await search()
  expect([idsOf(found.value?.list), found.value?.isRecommended]).toEqual([ids, isRecommended])
})

test('late recommendations leave the hits of the next search alone', async () => {
  const { searchValue, search, found, server } = await open('BC')
  const late = pending<{ list: { id: string }[] }>()
  // From here the recommendations hang until late.resolve, so the first search is still waiting
  // while the second one finds D among the apps on offer.
  server.answer({ cmdGetRecommendBrowserApp: late.answer })
  searchValue.value = 'nothing'
  const first = search()
  searchValue.value = 'D'
  await nextTick()
  await search()
  late.resolve({ list: apps('EF') })
  await first
  expect(idsOf(found.value?.list)).toBe('D')
})

test('a short name has three characters, or four with a Latin letter', () => {
  expect(['思维小火车', '数学ABC', '口算'].map(getAppName)).toEqual(['思维小', '数学AB', '口算'])
})

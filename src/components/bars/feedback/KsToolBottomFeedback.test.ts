/*
 * Checks the mark that a user gives a page, and the error report opened from a page, against a
 * fake server. `markOf` runs `usePageStatus` on a page whose id is a ref, so a test can change the
 * page or the user beneath a live mark. `push` is replaced, so no page opens and a report is read
 * from its last call.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { eErrorFeedbackMainType, eUserPageStatusType as kind } from '@/core/content/enums'
import { parseDataFromUrlArg } from '@/core/format/text'
import { USER_AUTH } from '@/core/session/userAuth'
import { logout } from '@/core/session/userInfo'
import { push, type QueryValues } from '@/kit/pages'
import { fakeServer, pending, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { openErrorReport, toUserPageStatus } from './toolPage'
import { usePageStatus } from './usePageStatus'

vi.mock('@/kit/pages', { spy: true })

beforeEach(() => {
  // The reset also drops earlier calls, which `lastCall` would otherwise still return.
  vi.mocked(push).mockReset().mockResolvedValue(undefined)
  actAs()
})

function markOf(firstId: string) {
  const id = ref(firstId)
  // The id is read inside the getter, so a new value reaches the watcher in `usePageStatus`.
  const mark = useOnPage(() => usePageStatus(() => toUserPageStatus({ infoType: kind.school, infoId: id.value })))
  return { ...mark, id, shown: () => [mark.isLike.value, mark.isUnLike.value] }
}

test('the mark is asked for once there are a page and a user, and again for another user', async () => {
  const server = fakeServer({ getUserPageStatus: { status: 1 } })
  logout()
  const { id, shown } = markOf('')
  id.value = 'p1'
  // Lets the watcher run while there is an id but no user. A request sent now would make three in
  // the count below, which expects two.
  await Promise.resolve()
  actAs()
  await expect.poll(shown).toEqual([true, false])

  server.answer({ getUserPageStatus: { status: 2 } })
  actAs(USER_AUTH.REGISTED, 'another')
  await expect.poll(shown).toEqual([false, true])
  expect(server.sent('getUserPageStatus')).toEqual(Array(2).fill({ type: kind.school, id: 'p1', note_id: '' }))
  // Without an id the mark has no subject, so a change of user in a later test can't make it ask
  // again.
  id.value = ''
})

test('a tap sets, swaps or clears the mark, unless the server refuses', async () => {
  const server = fakeServer({ getUserPageStatus: { status: 0 }, setUserPageStatus: {} })
  const { id, like, unlike, shown } = markOf('p1')
  await like()
  expect(shown()).toEqual([true, false])
  await unlike()
  expect(shown()).toEqual([false, true])
  await unlike()
  server.answer({ setUserPageStatus: refusal(2) })
  await like()
  expect(shown()).toEqual([false, false])
  // From none, like sends 1, unlike swaps to 2, and a second unlike clears with 0. The last 1 was
  // sent but refused, so the mark stays at none.
  expect(server.sent('setUserPageStatus').map(({ status }) => status)).toEqual([1, 2, 0, 1])
  id.value = ''
})

test('a late answer does not mark another page', async () => {
  const taken = pending<object>()
  fakeServer({ getUserPageStatus: { status: 0 }, setUserPageStatus: taken.answer })
  const { id, like, shown } = markOf('p1')
  const liking = like()
  // The page changes while the request is under way. `toggle` compares the subject it asked for
  // with the present one and drops the answer.
  id.value = ''
  taken.resolve({})
  await liking
  expect(shown()).toEqual([false, false])
})

test.each([
  ['file', '12', 'tools'],
  ['shoollHousingRules', '12', 'tools'],
  ['familyEducation', 'lesson', 'tools'],
  ['school', '', 'tools'],
  ['entry', '', 'entry'],
  ['defaultType', '', 'defaultType'],
] as const)('a page of the kind %s has the note "%s" and is reported under %s', (name, note, mainType) => {
  // Holds both an area and an id, so a note taken from the wrong one shows. The area is a number
  // and has to come out as the text "12".
  const page = { infoType: kind[name], infoId: '7', infoDetail: { areaId: 12, id: 'lesson' } }
  expect(toUserPageStatus(page).note_id).toBe(note)
  openErrorReport(page)
  expect(vi.mocked(push).mock.lastCall?.[1]).toMatchObject({
    mainType: eErrorFeedbackMainType[mainType],
    minorType: kind[name],
  })
})

test('an error report carries the id and the facts of the page as they are written', () => {
  // The address has characters with a meaning of their own in a URL, so it survives only if
  // packing and parsing match.
  openErrorReport({ infoType: kind.houseNearbyShooll, infoId: '7', infoDetail: { address: 'A&B公寓(100%)' } })
  const query: QueryValues = { ...vi.mocked(push).mock.lastCall?.[1] }
  expect(parseDataFromUrlArg(query.detail)).toEqual({ id: '7', address: 'A&B公寓(100%)' })
})

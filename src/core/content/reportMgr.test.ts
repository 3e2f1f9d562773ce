/*
 * Runs the report flow against stubs: the action sheet answers with queued taps, the table of
 * reasons has four rows, and reportViolation only records its calls. The cases compare the
 * returned reportResult with what would have been sent. The last test stands apart and covers the
 * filling of a screen's texts.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { services } from '@/core/app/services'
import { actionSheet } from '@/kit/overlays'
import { eFollowArticleType } from './enums'
import { articleClass, initTextJson, report, reportResult } from './reportMgr'
import { reportViolation } from './social'

// Vitest hoists these mocks above the imports, so reportMgr is loaded with the stubs already in
// place.
vi.mock('@/kit/overlays', () => ({ actionSheet: vi.fn(), toast: vi.fn() }))
vi.mock('./social', () => ({ reportViolation: vi.fn() }))
vi.mock('@/core/format/text', () => ({ getTextByLang: vi.fn() }))
// There is one Id for each range of reasons: 5 lies in 1 to 100, 150 in 101 to 200 and 250 in 201
// to 300. 400 is outside them all, so it must not turn up on a sheet.
vi.mock('@/core/tables/dataMgr', () => ({
  getDataTable: async () => ({
    data_obj: { data: [5, 150, 250, 400].map((Id) => ({ Id, Reason: `理由${Id}` })) },
  }),
}))

const { thread, threadComment, user } = articleClass
const { defaultType, user: followedUser, tagShool } = eFollowArticleType

beforeEach(() => void vi.clearAllMocks())

/** Runs the flow with these taps: the index of an item, or -1 for cancelled. */
function choose(taps: number[], contentClass: number, follow: number = defaultType) {
  // Answers are used in order: the first tap goes to the main sheet, the second to the sheet of
  // reasons.
  for (const tap of taps) vi.mocked(actionSheet).mockResolvedValueOnce(tap)
  return report(contentClass, 'id', follow, 'author')
}

it.each([
  [thread, '理由5', reportResult.close],
  [threadComment, '理由150', reportResult.keep],
  [user, '理由250', reportResult.keep],
])('reports class %i for a reason of its own', async (contentClass, reason, result) => {
  expect(await choose([2, 0], contentClass)).toBe(result)
  expect(actionSheet).toHaveBeenLastCalledWith([reason, '其他'])
  // The name ends in its Id, so "理由150" without its first two characters gives the reason 150.
  expect(reportViolation).toHaveBeenCalledWith('id', contentClass, 2, Number(reason.slice(2)), expect.anything())
})

it.each([
  ['nothing chosen', [-1], defaultType, reportResult.keep],
  ['no reason chosen', [2, -1], defaultType, reportResult.keep],
  ['another reason', [2, 1], defaultType, reportResult.other],
  ['managing the followed tags', [1], tagShool, reportResult.tagShool],
])('sends nothing for %s', async (_, taps, follow, result) => {
  expect(await choose(taps, thread, follow)).toBe(result)
  expect(reportViolation).not.toHaveBeenCalled()
})

it('unfollows the author of a followed user, and blocks another one', async () => {
  const unfollow = vi.spyOn(services.feedMgr, 'setMyFollowedUser')
  expect(await choose([1], thread, followedUser)).toBe(reportResult.focus)
  expect(unfollow).toHaveBeenCalledWith('author', 0)
  // The catch in unfollow turns the rejection into null, so the result is still focus and only the
  // toast is left out.
  unfollow.mockRejectedValueOnce(new Error('offline'))
  expect(await choose([1], thread, followedUser)).toBe(reportResult.focus)
  // Blocking closes even a comment, where hiding or reporting it would give keep.
  expect(await choose([1], threadComment)).toBe(reportResult.close)
  expect(reportViolation).toHaveBeenCalledWith('id', threadComment, 3, 0, expect.anything())
})

it('fills the texts of a screen, the password format with its two lengths', async () => {
  const texts = { password_format: '', login: '' }
  // The array of two parameter ids joins to "1015,1016" in the template. Any other key gets no
  // arguments, which leaves the space after "login".
  initTextJson(texts, async (id, args) => `${id} ${args ?? ''}`)
  // initTextJson returns nothing to await, so the texts are polled until both have arrived.
  await vi.waitFor(() => expect(texts).toEqual({ password_format: 'password_format 1015,1016', login: 'login ' }))
})

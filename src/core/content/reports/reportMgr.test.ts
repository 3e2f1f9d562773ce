/*
 * Runs the report flow with only the action sheet replaced, so that a choice goes through the real
 * sending code to a fake server. The expectations therefore cover the body of the request and the
 * toast as well as the returned reportResult. Taps are given by label and looked up on the sheet
 * that is shown.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { actionSheet } from '@/kit/overlays'
import { fakeServer, offline } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { articleClass, eFollowArticleType, eOperationType } from '../enums'
import { report, reportResult } from './reportMgr'

// The spread keeps the rest of the module real, the toasts included.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), actionSheet: vi.fn() }))

const { thread, threadComment, user } = articleClass
const { defaultType, user: followedUser, tagShool } = eFollowArticleType

beforeEach(() => actAs())

/** Runs the flow with taps on these items; one that a sheet doesn't have cancels it. */
function choose(taps: string[], contentClass: number, follow: number = defaultType) {
  // A label that is missing, such as "取消", gives -1. The main sheet then falls to its default
  // case, and in the list of reasons the index -1 finds nothing; both end as keep.
  for (const tap of taps) vi.mocked(actionSheet).mockImplementationOnce(async (items) => items.indexOf(tap))
  return report(contentClass, 'id', follow, 'author')
}

// Each row holds the class, the Id of the chosen reason, how many reasons the table has for that
// class, and the result.
it.each([
  [thread, 1, 6, reportResult.close],
  [threadComment, 101, 5, reportResult.keep],
  [user, 203, 5, reportResult.keep],
])('reports class %i for a reason of its own', async (type, operateSubType, reasons, result) => {
  const server = fakeServer({ reportViolation: {} })
  expect(await choose(['举报', type === user ? '频繁发布广告' : '广告或推销'], type)).toBe(result)
  // Cutting off the table's reasons must leave just the fixed last entry: for a thread, six
  // reasons and then "其他" at index 6.
  expect(vi.mocked(actionSheet).mock.lastCall?.[0].slice(reasons)).toEqual(['其他'])
  // report answers without waiting for its request, so the toast may come later. Once it shows,
  // the request has been answered and its body can be checked.
  await vi.waitFor(() => expect(toastText()).toBe('举报成功'))
  expect(server.sent('reportViolation')).toEqual([{ type, id: 'id', operateType: 2, operateSubType, otherReason: '' }])
})

it.each([
  ['nothing chosen', ['取消'], defaultType, reportResult.keep],
  ['no reason chosen', ['举报', '取消'], defaultType, reportResult.keep],
  ['another reason', ['举报', '其他'], defaultType, reportResult.other],
  ['managing the followed tags', ['管理我的关注'], tagShool, reportResult.tagShool],
])('sends nothing for %s', async (_, taps, follow, result) => {
  const server = fakeServer()
  expect(await choose(taps, thread, follow)).toBe(result)
  expect(server.arrived).toEqual([])
})

it('unfollows a followed author, and ends as well without a connection', async () => {
  const server = fakeServer({ focusUser: { cur_state: 0 } })
  // Unlike a report, the unfollowing is awaited inside the flow, so request and toast can be
  // checked straight away.
  expect(await choose(['不再关注该用户'], thread, followedUser)).toBe(reportResult.focus)
  expect([server.sent('focusUser'), toastText()]).toEqual([
    [{ target_uid: 'author', operateType: 0 }],
    '不再关注该用户',
  ])
  server.answer({ focusUser: offline })
  expect(await choose(['不再关注该用户'], thread, followedUser)).toBe(reportResult.focus)
})

it('blocks any other author', async () => {
  const server = fakeServer({ reportViolation: {} })
  // A block gives close whatever the class, though a comment is otherwise kept.
  expect(await choose(['拉黑'], threadComment)).toBe(reportResult.close)
  await vi.waitFor(() => expect(toastText()).toContain('已拉黑'))
  expect(server.sent('reportViolation')).toMatchObject([{ type: threadComment, operateType: eOperationType.pullBlack }])
})

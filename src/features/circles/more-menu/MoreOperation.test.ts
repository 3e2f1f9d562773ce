/*
 * Runs the menu against a fake server and checks its entries, requests, events and toasts,
 * including what the user is told when a request fails. `open` merges a test's answers over
 * accepting ones, mounts the menu and returns handles for tapping and reading. Toasts are the real
 * ones, read through `toastText`; the modal alone is mocked, so tests must answer it themselves.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { eFollowArticleType, eOperationType, ePageArticleType } from '@/core/content/enums'
import { showModal } from '@/kit/overlays'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import MoreOperation from './MoreOperation.vue'

vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), showModal: vi.fn() }))

const { defaultType, user, tagShool, question, answer, comment, reply } = eFollowArticleType
/**
 * What the server says unless a test overrides it by name. The 0 in `cur_state` means that the
 * user is no longer followed.
 */
const accepting: Answers = { reportViolation: {}, DeleteMyThread: {}, focusUser: { cur_state: 0 } }

beforeEach(() => actAs())

function open(recourceType: number, isSelf = false, answers: Answers = {}, infoId = 't1') {
  const server = fakeServer({ ...accepting, ...answers })
  const events: (string | number)[] = []
  const page = showOnPage(MoreOperation, {
    recourceType,
    isSelf,
    infoType: ePageArticleType.ThreadArticle,
    infoId,
    askId: 'q1',
    onClearCurInfo: ({ type }: { type: number }) => events.push(type),
    onShowManageFocus: () => events.push('manage'),
    onClose: () => events.push('closed'),
  })
  // The entries of the first view, kept from then on. A menu without a sheet yields none, so
  // `names` is '' for the unknown kind 99.
  const entries = [...(page.find('.sheet')?.querySelectorAll('button') ?? [])]
  return {
    page,
    server,
    events,
    names: entries.map((entry) => entry.querySelector('span')?.firstChild?.textContent).join(' '),
    choose: (name: string) => entries.find((entry) => entry.textContent?.startsWith(name))!.click(),
    // Reads the requests anew at each call, in order of arrival, as pairs of name and data.
    sent: () => server.arrived.map(({ name, data }) => [name, data]),
  }
}

it.each([
  [defaultType, '不感兴趣 拉黑 举报', '不感兴趣 删除 举报'],
  [user, '不感兴趣 不再关注该用户 举报', '不感兴趣 不再关注该用户 举报'],
  [tagShool, '不感兴趣 管理我的关注 举报', '不感兴趣 管理我的关注 举报'],
  [question, '不感兴趣 取消关注问题 举报', '不感兴趣 删除 举报'],
  [answer, '不喜欢 拉黑 举报', '删除'],
  [comment, '不喜欢 拉黑 举报', '删除 编辑'],
  [reply, '不喜欢 拉黑 举报', '不喜欢 拉黑 举报'],
  [99, '', ''],
])('offers for content of the kind %i "%s", for the own "%s"', (kind, others, own) => {
  expect([open(kind).names, open(kind, true).names]).toEqual([others, own])
})

/**
 * The type and id repeat the props that `open` passes, so a report with the wrong content fails
 * the comparison.
 */
const feedback = (operateType: number, operateSubType = 0, otherReason = '') => [
  'reportViolation',
  { type: ePageArticleType.ThreadArticle, id: 't1', operateType, operateSubType, otherReason },
]

// The third row taps '不喜欢' and still expects operateType 1 and the dislike event; only the toast
// has its own wording.
it.each([
  ['不感兴趣', defaultType, feedback(1), eOperationType.dislike, '好的，会为您减少这类内容'],
  ['拉黑', defaultType, feedback(3), eOperationType.pullBlack, '已拉黑，不再为您展示TA的内容'],
  ['不喜欢', reply, feedback(1), eOperationType.dislike, '谢谢反馈，会为您减少类似内容'],
])('sends "%s" once, also for a double tap', async (name, kind, request, type, title) => {
  const { choose, events, sent } = open(kind)
  choose(name)
  choose(name)
  // Both events are there right after the taps, before any answer, and the double tap doesn't
  // repeat them.
  expect(events).toEqual([type, 'closed'])
  await vi.waitFor(() => expect(toastText()).toBe(title))
  expect(sent()).toEqual([request])
})

const article = { author_info: { uid: 'u1' } }

// The first letter of the id decides the request: 'f1' goes to getViewInfo, 't1' to viewThread.
it.each([
  ['t1', ['viewThread', { threadId: 't1' }]],
  ['f1', ['getViewInfo', { infoId: 'f1' }]],
])('unfollows the author of %s, whom it looks up', async (id, lookUp) => {
  // Both lookups would succeed, so only the recorded requests show which one was used.
  const { choose, sent } = open(user, false, { viewThread: article, getViewInfo: article }, id)
  choose('不再关注')
  await vi.waitFor(() => expect(toastText()).toBe('不再关注该用户'))
  expect(sent()).toEqual([lookUp, ['focusUser', { target_uid: 'u1', operateType: 0 }]])
})

// A rejection that nobody catches would fail the run.
it.each([
  [{ viewThread: offline }, '网络请求失败,请切换网络重试!'],
  [{ viewThread: refusal(errorCode.ERR_THREAD_NOT_EXIST) }, '加载失败，请重试'],
  [{ viewThread: article, focusUser: offline }, '网络请求失败,请切换网络重试!'],
])('says so when the author could not be unfollowed (%#)', async (answers, message) => {
  // The rows fail at different steps: the lookup offline, the lookup refused, and the unfollowing
  // offline after a lookup that worked.
  open(user, false, answers).choose('不再关注')
  await vi.waitFor(() => expect(toastText()).toBe(message))
})

it('unfollows the question', async () => {
  const { choose, sent } = open(question, false, { setAskFocusState: { cur_state: 0 } })
  choose('取消关注')
  await vi.waitFor(() => expect(toastText()).toBe('不再关注该问题'))
  expect(sent()).toEqual([['setAskFocusState', { target_id: 'q1', operateType: 0 }]])
})

/**
 * Takes the newest modal, so those opened by earlier tests don't get in the way.
 */
const answerModal = (confirm: boolean) =>
  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm, cancel: !confirm })

it.each([
  ['nothing when the user cancels', defaultType, false, [], ['closed']],
  ['the content', defaultType, true, [['DeleteMyThread', { id: 't1' }]], [eOperationType.delete, 'closed']],
  ['nothing for a floor, which its screen deletes', comment, true, [], [eOperationType.delete, 'closed']],
])('deletes %s', async (_, kind, confirm, requests, outcome) => {
  const { choose, events, sent } = open(kind, true)
  choose('删除')
  // The tap alone only asks; requests and events wait for the answer.
  expect([events, sent()]).toEqual([[], []])
  answerModal(confirm)
  await vi.waitFor(() => expect(events).toEqual(outcome))
  expect(sent()).toEqual(requests)
})

it('keeps content that the server would not delete, for another try', async () => {
  const DeleteMyThread = refusal(errorCode.ERR_INVALID_USER_DELETE)
  const { choose, events, server } = open(defaultType, true, { DeleteMyThread })
  choose('删除')
  answerModal(true)
  // Waiting for this toast makes sure that the first deletion is over before the modal is
  // confirmed again.
  await vi.waitFor(() => expect(toastText()).toBe('操作失败，请重试'))
  expect(events).toEqual([])

  server.answer(accepting)
  // Confirms the same modal once more, without another tap on '删除'. The menu never closed, so its
  // handler still works.
  answerModal(true)
  await vi.waitFor(() => expect(events).toEqual([eOperationType.delete, 'closed']))
  expect(toastText()).toBe('删除成功')
})

it('reports for a reason, stays when that is refused, and sends one report at a time', async () => {
  const reportViolation = refusal(99)
  const { page, choose, events, sent, server } = open(defaultType, false, { reportViolation })
  choose('举报')
  // Retried until the sheet shows the reasons. The second tap falls into the running report and is
  // ignored, so a single request is expected below.
  await vi.waitFor(() => page.tap('广告或推销'))
  page.tap('广告或推销')
  await vi.waitFor(() => expect(toastText()).toBe('操作失败，请重试'))
  // '广告或推销' is sent as operateSubType 1, and the lack of events shows that the menu stays open
  // after the refusal.
  expect([events, sent()]).toEqual([[], [feedback(2, 1)]])

  server.answer(accepting)
  page.tap('广告或推销')
  await vi.waitFor(() => expect(events).toEqual([eOperationType.report, 'closed']))
  expect(toastText()).toBe('举报成功')
})

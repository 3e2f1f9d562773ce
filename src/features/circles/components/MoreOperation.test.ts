/*
 * Mounts the menu on a fake server and checks which entries it offers, what it sends and which
 * events it emits. Each test starts with `open`, taps entries through `choose` and compares
 * `events` and `sent()`, which keep growing while the menu works. Toasts, modals and the follow
 * calls are mocks shared by the tests, so their calls are cleared before each one.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { eFollowArticleType, eOperationType, ePageArticleType } from '@/core/content/enums'
import { command } from '@/core/server/client'
import { feedMgr } from '@/features/feed'
import { showModal, toast } from '@/kit/overlays'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import MoreOperation from './MoreOperation.vue'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), toast: vi.fn(), showModal: vi.fn() }))
vi.mock('@/core/server/errorText')
// A text id comes back as its own text, so a toast can be compared with an id such as
// 'forum_block_successful'. The table holds one reason, whose Id 5 turns up again in the report
// that is sent.
vi.mock('@/core/tables/dataMgr', () => ({
  getTextById: async (id: string) => id,
  getDataTable: async () => ({ data_obj: { data: [{ Id: 5, Reason: '广告' }] } }),
}))
// Both mocks answer 0, the state after unfollowing, which the success toasts depend on.
vi.mock('@/features/feed', () => ({
  feedMgr: { setMyFollowedUser: vi.fn(async () => 0), setMyFollowedAsk: vi.fn(async () => 0) },
}))

const { defaultType, user, tagShool, question, answer, comment, reply } = eFollowArticleType
const refused = () => ({ retcode: 11001 })

beforeEach(() => void vi.clearAllMocks())

function open(recourceType: number, isSelf = false, answers: Parameters<typeof fakeServer>[0] = {}) {
  const arrived = fakeServer(answers)
  const events: (string | number)[] = []
  const page = showOnPage(MoreOperation, {
    recourceType,
    isSelf,
    infoType: ePageArticleType.ThreadArticle,
    infoId: 't1',
    askId: 'q1',
    onClearCurInfo: ({ type }: { type: number }) => events.push(type),
    onShowManageFocus: () => events.push('manage'),
    onHideMoreOperationTip: () => events.push('closed'),
  })
  // Read once, right after mounting. Without a list there are no entries, and `names` is then '',
  // as for the kind 99.
  const entries = [...(page.find('.list')?.querySelectorAll('button') ?? [])]
  return {
    page,
    events,
    names: entries.map((entry) => entry.querySelector('span')?.firstChild?.textContent).join(' '),
    // Matches the start of the text, so '不再关注' finds '不再关注该用户'. An entry that isn't there makes
    // the test throw.
    choose: (name: string) => entries.find((entry) => entry.textContent?.startsWith(name))!.click(),
    sent: () => arrived.map(([path, , data]) => [path, data]),
  }
}

// Each row gives the kind, the entries for the content of others and those for the user's own.
// Where both are alike, as for `user` and `reply`, ownership makes no difference.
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

const feedback = (operateType: number, operateSubType = 0, otherReason = '') => [
  command.reportViolation,
  { type: ePageArticleType.ThreadArticle, id: 't1', operateType, operateSubType, otherReason },
]

// '不喜欢' is reported and emitted as a dislike too; only its thank-you differs from that of '不感兴趣'.
it.each([
  ['不感兴趣', defaultType, feedback(1), eOperationType.dislike, 'forum_not_interested_feedback'],
  ['拉黑', defaultType, feedback(3), eOperationType.pullBlack, 'forum_block_successful'],
  ['不喜欢', reply, feedback(1), eOperationType.dislike, 'dislike_feedback'],
])('sends "%s" once, also for a double tap', async (name, kind, request, type, title) => {
  const { choose, events, sent } = open(kind)
  choose(name)
  choose(name)
  // Checked without waiting: the menu emits and closes before the server has answered, and the
  // second tap adds no events.
  expect(events).toEqual([type, 'closed'])
  await vi.waitFor(() => expect(toast).toHaveBeenCalledExactlyOnceWith({ title }))
  expect(sent()).toEqual([request])
})

it('unfollows the author, whom it looks up, and the question', async () => {
  const menu = open(user, false, { [command.viewThread]: () => ({ retcode: 0, body: { author_info: { uid: 'u1' } } }) })
  menu.choose('不再关注')
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith({ title: '不再关注该用户' }))
  expect(feedMgr.setMyFollowedUser).toHaveBeenCalledWith('u1', 0)

  open(question).choose('取消关注')
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith({ title: '不再关注该问题' }))
  expect(feedMgr.setMyFollowedAsk).toHaveBeenCalledWith('q1', 0)
})

/**
 * The mocked modal never answers by itself. This plays the user by calling the `success` handler
 * of the latest modal.
 */
const answerModal = (confirm: boolean) =>
  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm, cancel: !confirm })

it.each([
  ['nothing when the user cancels', defaultType, false, [], ['closed']],
  ['the content', defaultType, true, [[command.DeleteMyThread, { id: 't1' }]], [eOperationType.delete, 'closed']],
  ['nothing for a floor, which its screen deletes', comment, true, [], [eOperationType.delete, 'closed']],
])('deletes %s', async (_, kind, confirm, requests, outcome) => {
  const { choose, events, sent } = open(kind, true)
  choose('删除')
  // Until the modal is answered, nothing may be sent or emitted.
  expect([events, sent()]).toEqual([[], []])
  answerModal(confirm)
  await vi.waitFor(() => expect(events).toEqual(outcome))
  expect(sent()).toEqual(requests)
})

it('keeps content that the server would not delete, for another try', async () => {
  // `shift` hands out the refusal first and the success second, so the test has answers for
  // exactly two deletions.
  const replies = [refused(), { retcode: 0, body: {} }]
  const { choose, events, sent } = open(defaultType, true, { [command.DeleteMyThread]: () => replies.shift()! })
  choose('删除')
  answerModal(true)
  // `waitFor` runs this block until it passes, so the modal is confirmed again and again until the
  // second request has arrived.
  await vi.waitFor(() => {
    answerModal(true)
    expect(sent()).toHaveLength(2)
  })
  await vi.waitFor(() => expect(events).toEqual([eOperationType.delete, 'closed']))
  // One toast in all, so the refused deletion shows none through this mock.
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '删除成功' })
})

it('reports for a reason, stays when that is refused, and sends one report at a time', async () => {
  let accepts = false
  const answers = { [command.reportViolation]: () => (accepts ? { retcode: 0, body: {} } : refused()) }
  const { page, choose, events, sent } = open(defaultType, false, answers)
  choose('举报')
  // The reasons load late, so the tap is retried until '广告' is there. The tap after it comes while
  // the report is under way and must not send another.
  await vi.waitFor(() => page.tap('广告'))
  page.tap('广告')
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith({ title: 'common_inappropriate' }))
  expect([events, sent()]).toEqual([[], [feedback(2, 5)]])

  // The fake server reads this flag at each request, so the same open menu succeeds on its next
  // try.
  accepts = true
  page.tap('广告')
  await vi.waitFor(() => expect(events).toEqual([eOperationType.report, 'closed']))
  expect(toast).toHaveBeenLastCalledWith({ title: '举报成功' })
})

/*
 * Runs each kind of draft through publish against a fake server and checks what is sent, what the
 * user is told, where the page leads and what is left in the draft. The table of kinds feeds one
 * shared set of tests; the tests after it cover what only some kinds do, such as votes, edit cards
 * and the stored review. The drafts are created once and shared by the tests, and time is faked,
 * so beforeEach has to clear both the drafts and the mocks.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { showModal, toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import '@/testing/appPages'
import { editOf } from '@/core/content/threads/edits'
import { EditorType } from '@/core/content/writing/editorType'
import { getTextById } from '@/core/tables/dataMgr'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { parameters } from '../../../../demo/core/tables/parameters.ts'
import { queryVoteIdList, saveVoteIdList } from '../vote/voteMgr'
import { type Draft, getEditor } from './editorMgr'

// The automatic mock shows nothing and records the calls, from which the messages are read.
vi.mock('@/kit/overlays')
// Only push is replaced. The rest stays real, so the expected links come from the actual linkTo.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

/**
 * The blanks around the word are there on purpose: an answer is expected to send it without them.
 */
const TEXT = { type: 'text', data: ' 正文 ' } as const
const PICTURE = { type: 'image', data: 'thread_pic/a.png' } as const
const vote = (voteId: string) => ({ type: 'vote', voteId, voteCover: '' }) as const

/** Each kind as its screens fill it, with what it sends and where it leads. */
const kinds = [
  {
    name: 'a thread',
    draft: getEditor(EditorType.Post),
    fields: { circleId: 'c1', circleAppId: 'app1', goodsId: 'g1', dist_id: '13', star: 8, cost: 3500 },
    send: 'post',
    sent: {
      circle: 'c1',
      item_ids: ['app1', 'g1'],
      star: 8,
      cost: 3500,
      category: -1,
      thumbnails: ['thread_pic/a.png'],
    },
    answer: { threadId: 't1', timestamp: 1 },
    message: '发布成功',
    nextPage: '/pages/community/community',
  },
  {
    name: 'a review',
    draft: getEditor(EditorType.Review),
    fields: { goodsId: 'g1' },
    send: 'shopPostReview',
    sent: { item_id: ['g1'], thread_id: '', is_pub: true, type: 1, cost: 0 },
    answer: { threadId: 't1', timestamp: 1 },
    message: '发布成功',
    nextPage: '',
  },
  {
    name: 'a question',
    draft: getEditor(EditorType.Question),
    fields: {
      reward: 2000,
      anonymity: 1,
      area: { province: { name: '上海市', id: '310000' }, city: { name: '全部', id: 0 } },
    },
    send: 'ask',
    sent: { is_reward: 1, reward: 2000, tag_area: ['310000'], anonymity: 1 },
    answer: { ask_id: 'q1' },
    message: '提问发布成功',
    nextPage: '/community/faqs/question-detail/question-detail?questionId=q1&lastPageRoute=/pages/index/index',
  },
  {
    name: 'an answer',
    draft: getEditor(EditorType.Answer),
    fields: { questionId: 'q1' },
    send: 'answerQuestion',
    sent: {
      ask_id: 'q1',
      ts: 0,
      anonymity: 0,
      contentHtml: '[{"type":"t_0","content":"正文"},{"type":"p_0","content":"thread_pic/a.png"}]',
    },
    answer: { answer_id: 's1' },
    message: '回答发布成功',
    nextPage:
      '/community/faqs/question-detail/question-detail?questionId=q1&answerId=s1&lastPageRoute=/pages/index/index',
  },
  {
    name: 'a video',
    draft: getEditor(EditorType.Video),
    fields: { contents: [], cover: 'thread_pic/c.png', videoId: 'v1', categoryId: 5 },
    send: 'postVideoThread',
    sent: { cover: 'thread_pic/c.png', video_id: 'v1', category: -1 },
    answer: { threadId: 't1' },
    message: '发布成功',
    nextPage: '',
  },
  {
    name: 'a diary entry',
    draft: getEditor(EditorType.Diary),
    fields: { bookid: 'b1', book_title: 'A&B', date: 8 },
    send: 'diaryAdd',
    sent: { id: '', bookid: 'b1', date: 8, is_draft: 0, pic_list: ['thread_pic/a.png'] },
    answer: {},
    message: '发布成功',
    nextPage: '/community/diary-detail/diary-detail?book_id=b1&book_title=A%26B&categoryId=-1&tagContent=%5B%5D',
  },
  {
    name: 'a floor',
    draft: getEditor(EditorType.Reply),
    fields: { thread_id: 't1', ref_id: 'c7' },
    send: 'postThreadReply',
    sent: { thread_id: 't1', rel_id: 'c7' },
    answer: { comment: { floor: 61 } },
    message: '回复成功',
    nextPage: '',
  },
]

/** What follows publishing */
const BESIDES = { cmdThreadRelatedVote: {}, getUserInfos: { user_list: [] } }

/** What follows a lost session */
const AS_A_VISITOR = { userVisitorReg: { uid: 'visitor', token: 'visitor-0' }, cmdOpenAppFirst: {} }

/**
 * The untidy title shows what publishing does to it: the leading blanks go, the line break with
 * its blanks becomes one space, and one blank stays at the end, giving '标题 两段 '. The fields are
 * assigned last, so a test can replace the contents too.
 */
const write = (draft: Draft, fields: object = {}) =>
  Object.assign(draft, { title: '  标题 \n 两段 ', contents: [TEXT, PICTURE] }, fields)

async function toasts() {
  // toastLater waits 500 ms, so its message appears only once the fake clock has moved that far.
  // Messages shown at once, as by incomplete, are in the list as well.
  await vi.advanceTimersByTimeAsync(500)
  return vi.mocked(toast).mock.calls.map(([{ title }]) => title)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  actAs()
  // The same route is expected as lastPageRoute in the links of a question and an answer.
  commitTemporaryConfig('lastStorePage', '/pages/index/index')
  // What one test left in a shared draft would otherwise reach the next.
  for (const { draft } of kinds) draft.clear()
  saveVoteIdList()
})

describe.each(kinds)('$name', ({ draft, fields, send, sent, answer, message, nextPage }) => {
  it('is published once, however often the button is tapped', async () => {
    const { arrived } = fakeServer({ ...BESIDES, [send]: answer })
    write(draft, fields)
    // The draft may be emptied only after the page has been left, or the user would see the text
    // vanish while the page closes.
    const leave = vi.fn(async () => expect(draft.title, 'the page still shows it').not.toBe(''))
    // Neither call is awaited before the other starts, so the second tap comes while the first is
    // still under way.
    const taps = await Promise.all([draft.publish(leave), draft.publish(leave)])
    expect(leave).toHaveBeenCalledExactlyOnceWith(nextPage)
    // The first tap carries the outcome. The second is turned away without a nextPage, so it can't
    // close a second page.
    expect(taps).toEqual([{ isPublished: true, nextPage }, { isPublished: false }])
    expect(await toasts()).toEqual([message])
    // Other requests may follow the publishing, so they are filtered out first. The array must
    // hold exactly one request, but its data may have more fields than the ones listed.
    expect(arrived.filter(({ name }) => name === send)).toMatchObject([{ token: 'token-2', data: sent }])
    expect(draft).toMatchObject({ title: '', contents: [] })
  })

  it('is kept when the server refuses it, and when nobody knows whether it did', async () => {
    // All the kinds must give the same reason here, although a floor calls tellRefusal itself and
    // the diary has its own refused.
    fakeServer({ [send]: refusal(10062) })
    write(draft, fields)
    expect(await draft.publish()).toEqual({ isPublished: false })
    expect(await toasts()).toEqual([await getTextById('common_inappropriate')])

    // With no answer the item may or may not exist, so the author gets a dialog to read instead of
    // a passing toast.
    fakeServer({ [send]: offline })
    expect(await draft.publish()).toEqual({ isPublished: false })
    expect(vi.mocked(showModal).mock.lastCall?.[0].title).toBe('内容可能已发布')
    // The draft keeps its fields after both failures; only the title has been tidied on the way.
    expect(draft).toMatchObject({ title: '标题 两段 ', ...fields })
  })

  // Losing the session makes the app register as a visitor, which is why the fake server answers
  // those requests too. The list holds one message, so no reason about the text itself may be
  // added to it.
  it.each([3, 11003])('is kept when the session is lost, and not blamed for it: %i', async (code) => {
    fakeServer({ [send]: refusal(code), ...AS_A_VISITOR })
    write(draft, fields)
    expect(await draft.publish()).toEqual({ isPublished: false })
    expect(await toasts()).toEqual(['登录已失效，请重新登录'])
    expect(draft.title).not.toBe('')
  })

  it('leads a visitor to the login', async () => {
    actAs(USER_AUTH.VISTOR)
    fakeServer({ [send]: refusal(5) })
    write(draft, fields)
    expect(await draft.publish()).toEqual({ isPublished: false })
    expect(vi.mocked(push).mock.lastCall?.[0]).toContain('/pages/login/login')
    // The login page speaks for itself, so there must be no toast beside it.
    expect(await toasts()).toEqual([])
  })
})

const thread = getEditor(EditorType.Post)

// Votes 'a' and 'b' were made, but the text holds only 'b'. So 'b' is tied to thread t1 and 'a' is
// deleted. Both requests go unanswered, and the thread still counts as published.
it('ties the votes of a thread to it, deletes those left out and needs neither to go on', async () => {
  const refresh = vi.fn()
  registerEvent(eEventType.INDEX_REFRESH_CATEGORY, refresh)
  const { arrived } = fakeServer({
    post: { threadId: 't1' },
    cmdThreadRelatedVote: offline,
    cmdDeleteVote: offline,
  })
  saveVoteIdList(['a', 'b'])
  write(thread, { contents: [TEXT, vote('b')], dist_id: '13' })
  expect(await thread.publish()).toMatchObject({ isPublished: true })
  // Called for the time it lets pass, not for its result: the requests that follow publishing have
  // been made by then.
  await toasts()
  // The first request is the post itself, so slice(1) leaves the two about votes, in the order
  // they were sent.
  expect(arrived.slice(1).map(({ name, data }) => [name, data])).toEqual([
    ['cmdThreadRelatedVote', { vote_id_list: ['b'], thread_id: 't1' }],
    ['cmdDeleteVote', { vote_id_list: ['a'] }],
  ])
  // The list of votes is emptied even though both requests failed, so the next thread doesn't
  // inherit them.
  expect([queryVoteIdList(), getTemporaryConfig('isCreateReview')]).toEqual([[], true])
  expect(refresh).toHaveBeenCalledExactlyOnceWith('13')
})

// The first try gets no answer and may have arrived. The refusal of the second says nothing about
// the first, so the loss has to stay on record.
it('may be published already, also after the next try was refused', async () => {
  write(thread)
  for (const answer of [offline, refusal(10062)]) {
    fakeServer({ post: answer })
    await thread.publish()
  }
  expect(thread.loss).not.toBe('')
})

// In the first case the pages clear the draft while they close. Details read for the cards only
// after that would be empty, so they must be taken earlier; the second case expects the same
// result without the clearing.
it.each([
  ['once its pages have emptied it', () => thread.clear()],
  ['before it is emptied', () => {}],
])('tells the cards of an edit what it says, %s', async (_, closePages) => {
  fakeServer({ ...BESIDES, cdmAuthorThreadSave: { threadId: 't1' } })
  // Setting isEdit and articleId by hand takes the path of saveEdit without loading a thread
  // first.
  write(thread, { isEdit: true, articleId: 't1' })
  await thread.publish(async () => closePages())
  expect(editOf('t1')).toMatchObject({ title: '标题 两段 ', thumbnails: ['thread_pic/a.png'] })
  // The draft ends up empty in both cases, whoever emptied it.
  expect(thread.title).toBe('')
})

it("tells an app's forum of a new video", async () => {
  const video = getEditor(EditorType.Video)
  fakeServer({ postVideoThread: { threadId: 't1' } })
  // Set to false first, so that true at the end can only come from this publishing.
  commitTemporaryConfig('isCreateReview', false)
  write(video, { contents: [], cover: 'thread_pic/c.png', videoId: 'v1' })
  await video.publish()
  await toasts()
  expect(getTemporaryConfig('isCreateReview')).toBe(true)
})

it('leaves a review for the page of the goods, unless its author can not be read', async () => {
  const review = getEditor(EditorType.Review)
  const publish = async (users: object[]) => {
    // Reset before each run, or the copy from the first run would still be there in the second.
    commitTemporaryConfig('cachePostReview', null)
    fakeServer({
      shopPostReview: { threadId: 't1', timestamp: 9 },
      getUserInfos: { user_list: users },
    })
    write(review)
    expect(await review.publish()).toMatchObject({ isPublished: true })
    // Returns what was stored, so each call can be compared with the users that the server gave.
    return getTemporaryConfig('cachePostReview')
  }
  const author_info = { uid: 'm', name: '林小满妈妈', portrait: '' }
  const entry = { threadId: 't1', timestamp: 9, title: '标题 两段 ', thumbnails: ['thread_pic/a.png'], author_info }
  review.goodsId = 'g1'
  expect(await publish([author_info])).toMatchObject({ ...entry, item_id: 'g1' })
  // With no user in the answer nothing is stored, yet the check inside publish still expects the
  // review to be published.
  expect(await publish([])).toBeNull()
})

// 10031 shows a message filled in from a parameter, here a shortest title of 5. 10070 has no
// reason of its own and gets the general message.
it.each([
  [10032, `主题帖内容最多${parameters.THREAD_TEXT_MAX_LENGTH}个字`],
  [10201, '内容里的商品已下架，请移除后再发布'],
  [10202, '您已经点评过这款应用了'],
  [10031, '标题至少5个字，请丰富标题'],
  [10070, '操作失败，请重试'],
])('tells why a thread was refused: %s', async (retcode, message) => {
  fakeServer({ post: refusal(retcode) })
  write(thread)
  expect(await thread.publish()).toEqual({ isPublished: false })
  expect(await toasts()).toEqual([message])
})

/**
 * Blanks and line breaks alone count as empty.
 */
const EMPTY = { contents: [{ type: 'text', data: ' \n' }] }
const VIDEO = { type: 'video', videoId: 'v', cover: '', tempCover: '' }
/**
 * The video counts as a picture: withMedia(9) holds 10 and passes a limit of 9, withMedia(30)
 * holds 31 and passes a limit of 30.
 */
const withMedia = (pictures: number) => ({ contents: [VIDEO, ...Array(pictures).fill(PICTURE)] })
const withLetters = (count: number) => ({ contents: [{ type: 'text', data: '字'.repeat(count) }] })

// The title is filled in each case, so it is the contents that stop the publishing. The long texts
// are one character over their limit, the smallest excess there is.
it.each([
  [EditorType.Answer, EMPTY, '内容不能为空'],
  [EditorType.Diary, EMPTY, '内容不能为空'],
  [EditorType.Reply, EMPTY, '内容不能为空'],
  [EditorType.Question, withMedia(9), '您最多只能插入9张图片'],
  [EditorType.Answer, withMedia(30), '您最多只能插入30张图片'],
  [EditorType.Question, withLetters(parameters.QUESTION_TEXT_MAX_LENGTH + 1), '输入文字超过上限'],
  [EditorType.Answer, withLetters(parameters.ANSWER_TEXT_MAX_LENGTH + 1), '输入文字超过上限'],
])('sends nothing of kind %s that is empty or too much, case %#', async (type, fields, message) => {
  // The fake server has no answers at all; the empty list of arrived requests proves that the
  // check comes before sending.
  const { arrived } = fakeServer({})
  const draft = getEditor(type)
  write(draft, fields)
  expect(await draft.publish()).toEqual({ isPublished: false })
  expect([arrived, await toasts()]).toEqual([[], [message]])
})

// The fourth value is added to the expected outcome. With {} the page stays open and the text can
// be changed; with an empty nextPage the page closes, since the floor can't be saved by trying
// again.
it.each([
  ['a taken day can be changed', EditorType.Diary, 10096, {}, '该日期已发表过日记，无法选择'],
  ['a second answer is known as such', EditorType.Answer, 10045, {}, '您已经回答过这个问题了'],
  ['a floor among the best is given up', EditorType.Reply, 10307, { nextPage: '' }, '精彩回帖不可编辑'],
  ['a muted user gives up', EditorType.Reply, 11001, { nextPage: '' }, expect.stringContaining('禁言')],
])('%s', async (_, type, retcode, next, message) => {
  // All three commands refuse with the same code, but only the one that belongs to the kind under
  // test is sent.
  fakeServer({
    diaryAdd: refusal(retcode),
    answerQuestion: refusal(retcode),
    postThreadReply: refusal(retcode),
  })
  const draft = getEditor(type)
  write(draft)
  expect(await draft.publish()).toEqual({ isPublished: false, ...next })
  // One message is expected in each case. For the muted user the request client gives it, so a
  // second one from the draft would fail here.
  expect(await toasts()).toEqual([message])
})

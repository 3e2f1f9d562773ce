import { beforeEach, describe, expect, it, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/app/customEvent'
import { command } from '@/core/server/client'
import { commitTemporaryConfig, getTemporaryConfig, userInfo } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'
import { stack } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { type Draft, getEditor } from '../editorMgr'
import { queryVoteIdList, saveVoteIdList } from '../voteMgr'
import { EditorType } from './editorType'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('@/core/tables/dataMgr', () => ({
  getTextById: async (id: string) => id,
  getParamValue: async (id: number) => ({ 2401: 6, 2402: 6, 2411: 2, 2412: 2, 2111: 10, 2109: 5 })[id] ?? id,
}))

const TEXT = { type: 'text', data: ' 正文 ' } as const
const PICTURE = { type: 'image', data: 'thread_pic/a.png' } as const
const vote = (voteId: string) => ({ type: 'vote', voteId, voteCover: '' }) as const

/** Each kind as its screens fill it, with what it sends and where it leads. */
const kinds = [
  {
    name: 'a thread',
    draft: getEditor(EditorType.Post),
    fields: { circleId: 'c1', circleAppId: 'app1', dist_id: '13', star: 8, cost: 3500 },
    send: command.post,
    sent: { circle: 'c1', item_ids: ['app1'], star: 8, cost: 3500, category: -1, thumbnails: ['thread_pic/a.png'] },
    answer: { threadId: 't1', timestamp: 1 },
    message: 'forum_post_success',
    nextPage: '/pages/community/community',
  },
  {
    name: 'a review',
    draft: getEditor(EditorType.Review),
    fields: { goodsId: 'g1' },
    send: command.shopPostReview,
    sent: { item_id: ['g1'], thread_id: '', is_pub: true, type: 1, cost: 0 },
    answer: { threadId: 't1', timestamp: 1 },
    message: 'evaluating_post_success',
    nextPage: '',
  },
  {
    name: 'a question',
    draft: getEditor(EditorType.Question),
    fields: { reward: 2000, area: { province: { name: '上海市', id: '310000' }, city: { name: '全部', id: 0 } } },
    send: command.ask,
    sent: { is_reward: 1, reward: 2000, tag_area: ['310000'], anonymity: 0 },
    answer: { ask_id: 'q1' },
    message: 'question_post _successful',
    nextPage: '/community/faqs/question-detail/question-detail?questionId=q1&lastPageRoute=/pages/index/index',
  },
  {
    name: 'an answer',
    draft: getEditor(EditorType.Answer),
    fields: { questionId: 'q1' },
    send: command.answerQuestion,
    sent: {
      ask_id: 'q1',
      ts: 0,
      anonymity: 0,
      contentHtml: '[{"type":"t_0","content":"正文"},{"type":"p_0","content":"thread_pic/a.png"}]',
    },
    answer: { answer_id: 's1' },
    message: 'answer_post_successful',
    nextPage:
      '/community/faqs/question-detail/question-detail?questionId=q1&answerId=s1&lastPageRoute=/pages/index/index',
  },
  {
    name: 'a video',
    draft: getEditor(EditorType.Video),
    fields: { contents: [], cover: 'thread_pic/c.png', videoId: 'v1', categoryId: 5 },
    send: command.postVideoThread,
    sent: { cover: 'thread_pic/c.png', video_id: 'v1', category: -1 },
    answer: { threadId: 't1' },
    message: 'forum_post_success',
    nextPage: '',
  },
  {
    name: 'a diary entry',
    draft: getEditor(EditorType.Diary),
    fields: { bookid: 'b1', book_title: '画画', date: 8 },
    send: command.diaryAdd,
    sent: { id: '', bookid: 'b1', date: 8, is_draft: 0, pic_list: ['thread_pic/a.png'] },
    answer: {},
    message: 'evaluating_post_success',
    nextPage: '/community/diary-detail/diary-detail?book_id=b1&book_title=画画&categoryId=-1&tagContent=[]',
  },
  {
    name: 'a floor',
    draft: getEditor(EditorType.Reply),
    fields: { thread_id: 't1', ref_id: 'c7' },
    send: command.postThreadReply,
    sent: { thread_id: 't1', rel_id: 'c7' },
    answer: { comment: { floor: 61 } },
    message: '回复成功',
    nextPage: '',
  },
]

const write = (draft: Draft, fields: object = {}) =>
  Object.assign(draft, { title: '  标题 \n 两段 ', contents: [TEXT, PICTURE] }, fields)

async function toasts() {
  await vi.advanceTimersByTimeAsync(500)
  return vi.mocked(toast).mock.calls.map(([{ title }]) => title)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.mocked(stack).mockReturnValue([])
  userInfo.commit('onLogin', { uid: 'm', token: 'member-2' })
  commitTemporaryConfig('lastStorePage', '/pages/index/index')
  for (const { draft } of kinds) draft.clear()
  saveVoteIdList()
})

describe.each(kinds)('$name', ({ draft, fields, send, sent, answer, message, nextPage }) => {
  it('is published once, however often the button is tapped', async () => {
    const arrived = fakeServer({ [send]: () => ({ retcode: 0, body: answer }) })
    write(draft, fields)
    const leave = vi.fn(async () => expect(draft.title, 'the page still shows it').not.toBe(''))
    const taps = await Promise.all([draft.publish(leave), draft.publish(leave)])
    expect(leave).toHaveBeenCalledExactlyOnceWith(nextPage)
    expect(taps).toEqual([{ isPublished: true, nextPage }, { isPublished: false }])
    const items = arrived.filter(([path]) => path === send)
    expect(items).toEqual([[send, 'member-2', expect.objectContaining(sent)]])
    expect(await toasts()).toEqual([message])
    expect(draft).toMatchObject({ title: '', contents: [] })
  })

  it('is kept when the server refuses it or can not be reached', async () => {
    fakeServer({ [send]: () => ({ retcode: 10062 }) })
    write(draft, fields)
    expect(await draft.publish()).toEqual({ isPublished: false })
    expect(await toasts()).toEqual(['common_inappropriate'])

    fakeServer({ [send]: () => Promise.reject({ errMsg: 'offline' }) })
    await expect(draft.publish()).rejects.toBeTruthy()
    expect(draft).toMatchObject({ title: '标题 两段 ', ...fields })
  })
})

const thread = getEditor(EditorType.Post)

it('ties the votes of a thread to it, deletes those left out and needs neither to go on', async () => {
  const [refresh, offline] = [vi.fn(), () => Promise.reject({ errMsg: 'offline' })]
  registerEvent(eEventType.INDEX_REFRESH_CATEGORY, refresh)
  const arrived = fakeServer({
    [command.post]: () => ({ retcode: 0, body: { threadId: 't1' } }),
    [command.cmdThreadRelatedVote]: offline,
    [command.cmdDeleteVote]: offline,
  })
  saveVoteIdList(['a', 'b'])
  write(thread, { contents: [TEXT, vote('b')], dist_id: '13' })
  expect(await thread.publish()).toMatchObject({ isPublished: true })
  await toasts()
  expect(arrived.slice(1).map(([path, , data]) => [path, data])).toEqual([
    [command.cmdThreadRelatedVote, { vote_id_list: ['b'], thread_id: 't1' }],
    [command.cmdDeleteVote, { vote_id_list: ['a'] }],
  ])
  expect([queryVoteIdList(), getTemporaryConfig('isCreateReview')]).toEqual([[], true])
  expect(refresh).toHaveBeenCalledExactlyOnceWith('13')
})

it('leaves a review for the page of the goods, unless its author can not be read', async () => {
  const review = getEditor(EditorType.Review)
  const publish = async (users: object[]) => {
    commitTemporaryConfig('cachePostReview', '')
    fakeServer({
      [command.shopPostReview]: () => ({ retcode: 0, body: { threadId: 't1', timestamp: 9 } }),
      [command.getUserInfos]: () => ({ retcode: 0, body: { user_list: users } }),
    })
    write(review)
    expect(await review.publish()).toMatchObject({ isPublished: true })
    return getTemporaryConfig('cachePostReview')
  }
  const author_info = { uid: 'm', name: '林小满妈妈', portrait: '' }
  const entry = { threadId: 't1', timestamp: 9, title: '标题 两段 ', thumbnails: ['thread_pic/a.png'], author_info }
  expect(await publish([author_info])).toMatchObject(entry)
  expect(await publish([])).toBe('')
})

it.each([
  [10032, '主题帖内容最多10个字'],
  [10201, 'bu_neng_fa_tie'],
  [10202, 'have_commented_on_the_app'],
  [10031, '标题至少5个字，请丰富标题'],
])('tells why a thread was refused: %s', async (retcode, message) => {
  fakeServer({ [command.post]: () => ({ retcode }) })
  write(thread)
  expect(await thread.publish()).toEqual({ isPublished: false })
  expect(await toasts()).toEqual([message])
})

const EMPTY = { contents: [{ type: 'text', data: ' \n' }] }
const THREE_PICTURES = { contents: [PICTURE, { type: 'video', videoId: 'v', cover: '', tempCover: '' }, PICTURE] }
const SEVEN_LETTERS = { contents: [{ type: 'text', data: ' 1234567 ' }] }

it.each([
  [EditorType.Answer, EMPTY, '内容不能为空'],
  [EditorType.Diary, EMPTY, '内容不能为空'],
  [EditorType.Reply, EMPTY, '内容不能为空'],
  [EditorType.Question, THREE_PICTURES, '您最多只能插入2张图片'],
  [EditorType.Answer, THREE_PICTURES, '您最多只能插入2张图片'],
  [EditorType.Question, SEVEN_LETTERS, '输入文字超过上限'],
  [EditorType.Answer, SEVEN_LETTERS, '输入文字超过上限'],
])('sends nothing of kind %s with %j', async (type, fields, message) => {
  const arrived = fakeServer({})
  const draft = getEditor(type)
  write(draft, fields)
  expect(await draft.publish()).toEqual({ isPublished: false })
  expect([arrived, await toasts()]).toEqual([[], [message]])
})

it.each([
  ['a taken day can be changed', EditorType.Diary, 10096, {}, '该日期已发表过日记，无法选择'],
  ['a floor among the best is given up', EditorType.Reply, 10307, { nextPage: '' }, '精彩回帖不可编辑'],
  ['a muted user gives up', EditorType.Reply, 11001, { nextPage: '' }, 'banned_processing'],
])('%s', async (_, type, retcode, next, message) => {
  const refusal = () => ({ retcode })
  fakeServer({ [command.diaryAdd]: refusal, [command.postThreadReply]: refusal })
  const draft = getEditor(type)
  write(draft)
  expect(await draft.publish()).toEqual({ isPublished: false, ...next })
  expect(await toasts()).toEqual([message])
})

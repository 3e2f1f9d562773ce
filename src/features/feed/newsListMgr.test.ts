/*
 * Drives newsListMgr against a fake server and compares the requests that arrive, the values
 * returned and the toasts shown. It covers paging through a category, the reasons attached to
 * entries, the codes of threads that can't be had, and comments with or without a picture. The
 * lists live in the module and outlast a test, so a test starts its list with an empty anchor or
 * uses an id of its own.
 */
import { beforeEach, expect, it } from 'vitest'
import { eFollowArticleType } from '@/core/content/enums'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { init } from './feedMgr'
import * as mgr from './newsListMgr'

const entry = (threadId: string, more: object = {}) => ({ threadId, author_info: { uid: 'stranger' }, ...more })
const list = (body: object) => ({ getViewInfoList: body })
/**
 * The phone's file and the server's answer to its upload; `stored` decides whether the picture was
 * kept, refused or lost.
 */
const uploading = (stored: unknown) => ({ 'local.png': () => 'picture', reply_file_upload: () => stored })
const INAPPROPRIATE = expect.stringMatching(/不合适/)
const refused = refusal(errorCode.ERR_TARGET_DELETED)

beforeEach(() => actAs())

it('asks for the page at the anchor that the caller counts, whatever anchor came back', async () => {
  const server = fakeServer(list({ anchor: 'x7', info_list: [entry('t1')], is_finish: 0 }))
  const [page, isFinish] = (await mgr.requireNewsListAnchor('0'))!
  // The first answer left 'x7' in the shared list. The anchor '2' given here must overwrite it
  // before the list loads, and so must the sort type.
  await mgr.requireNewsListAnchor('0', '2', 3)
  expect([page.map(({ threadId }) => threadId), isFinish]).toEqual([['t1'], 0])
  expect(server.arrived.map(({ data }) => data)).toEqual([
    { category: '0', anchor: '', sort_type: 0 },
    { category: '0', anchor: '2', sort_type: 3 },
  ])
})

it('goes on from its own anchor, or begins anew', async () => {
  let page = 0
  const server = fakeServer({
    // The counter runs on through a refresh, so the third answer is t3 although its request starts
    // again at the empty anchor.
    getViewInfoList: () => ({ anchor: `${++page}`, info_list: [entry(`t${page}`)] }),
  })
  await mgr.requireNewsList('circle')
  await mgr.requireNewsList('circle')
  expect((await mgr.requireNewsList('circle', true))?.[0]?.threadId).toBe('t3')
  expect(server.arrived.map(({ data }) => data)).toMatchObject([{ anchor: '' }, { anchor: '1' }, { anchor: '' }])
})

// The first row ends the list despite is_finish 0, because an empty page is recognised before the
// anchor or that flag is looked at.
it.each([
  ['an empty page ends the list', { anchor: '5', info_list: [], is_finish: 0 }, [[], 1]],
  ['an anchor that is no text is a failure', { anchor: 5, info_list: [entry('t1')] }, undefined],
  ['a refusal is a failure', refused, undefined],
])('%s', async (_, reply, result) => {
  fakeServer(list(reply))
  expect(await mgr.requireNewsListAnchor('9')).toEqual(result)
})

it('drops pictures that are none and tells why an entry concerns the user', async () => {
  const { question, user, tagShool, defaultType } = eFollowArticleType
  fakeServer({
    cmdCommunityInit: {
      feeds_channels: [],
      label_school: [{ Id: 5, Name_Label: '', Name_Full: '', Id_School: 'p1' }],
      school_tags: [5],
      focus_list: ['friend'],
      focus_ask_list: [{ target_id: 'q1' }],
    },
    ...list({
      anchor: '1',
      info_list: [
        entry('s1', { ask_id: 'q1', author_info: { uid: 'friend' } }),
        entry('t2', { author_info: { uid: 'friend' }, tag_school: [5] }),
        entry('t3', { tag_school: [4, 5] }),
        entry('t4', { thumbnails: ['a.png', null, 'null', 'b.png'] }),
      ],
    }),
  })
  // Loads what the user follows, which followReason reads for each entry. Without it no entry
  // would match and all would get defaultType.
  await init(true)
  const [page] = (await mgr.requireNewsListAnchor('0'))!
  // The first match wins, in the order question, author, school. s1 matches by question and by
  // author and counts as a question; t2 matches by author and by school and counts as the
  // author's; for t3 one shared tag, 5, is enough.
  expect(page.map(({ source_type }) => source_type)).toEqual([question, user, tagShool, defaultType])
  expect(page.map(({ thumbnails }) => thumbnails)).toEqual([[], [], [], ['a.png', 'b.png']])
})

it('tells the code for which there is no thread', async () => {
  fakeServer({ viewThread: refused })
  expect(await mgr.getNewsDetail('t1')).toEqual({ error_code: errorCode.ERR_TARGET_DELETED })
  fakeServer({ viewThread: offline })
  // No answer came, so there is no retcode to pass on. The caller gets an object without a code
  // instead of a rejection.
  expect(await mgr.getNewsDetail('t1')).toEqual({ error_code: undefined })
})

// The first letter of the id picks the command: f for an article, d for a diary, anything else a
// thread. A diary's command gets no category, and only a thread's repeats the thumbnails as
// `pictures`.
it.each([
  ['f1', 'viewCommentFeeds', { category: 2, id: 'f1' }],
  ['d1', 'commentDiary', { id: 'd1' }],
  ['t1', 'comment_thread', { category: 2, threadId: 't1', pictures: ['stored.png'] }],
])('comments on %s with a picture', async (id, path, data) => {
  const server = fakeServer({ [path]: {} }, uploading(['stored.png']))
  expect(await mgr.postCommentNews(id, 'text', 2, 'local.png')).toEqual({})
  expect(server.arrived.map(({ name, data }) => [name, data])).toEqual([
    [path, { ...data, contentHtml: 'text', thumbnails: ['stored.png'] }],
  ])
  expect(toastText()).toBe('回复成功')
})

// Both rows stop before submitComment. A refused picture has already been explained to the user,
// while a lost one leaves no thumbnails although a picture was given, and that raises the network
// message.
it.each([
  ['its picture was refused', ['errcode 1'], INAPPROPRIATE],
  ['its picture was lost', '', '网络请求失败,请切换网络重试!'],
])('sends no comment when %s', async (_, stored, message) => {
  fakeServer({}, uploading(stored))
  expect(await mgr.postCommentNews('t1', 'text', 2, 'local.png')).toBeUndefined()
  expect(toastText()).toEqual(message)
})

it.each([
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY, INAPPROPRIATE],
  [errorCode.ERR_MSG_INVALID_USER, '登录已失效，请重新登录'],
])('tells why a comment was refused with %i', async (code, message) => {
  fakeServer({ comment_thread: refusal(code), userVisitorReg: refusal(99) })
  // A refused submit gives no body, so the success toast is skipped and the reason stays the last
  // one shown.
  expect(await mgr.postCommentNews('t1', 'text', 2)).toBeUndefined()
  expect(toastText()).toEqual(message)
})

// An entry is known by its id, or by its threadId when it has no id. So t1 is dropped and t2 is
// added.
it('adds to a list what it does not hold yet', () => {
  const held = [{ id: 't1' }]
  expect(
    mgr.appendThreadFilterDup<{ id?: string; threadId?: string }>(held, [{ id: 't1' }, { threadId: 't2' }]),
  ).toEqual([{ id: 't1' }, { threadId: 't2' }])
})

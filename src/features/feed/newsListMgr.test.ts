import { beforeEach, expect, it, vi } from 'vitest'
import { eFollowArticleType } from '@/core/content/enums'
import { command } from '@/core/server/command'
import { errorCode } from '@/core/server/errorCode'
import { userInfo } from '@/core/user/userConfig'
import { upload } from '@/kit/io/http'
import { toast } from '@/kit/overlays'
import { fakeServer } from '@/testing/fakeServer'
import { init } from './feedMgr'
import * as mgr from './newsListMgr'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id, getParamValue: async () => 1 }))

const entry = (threadId: string, more: object = {}) => ({ threadId, author_info: { uid: 'stranger' }, ...more })
const list = (body: object) => ({ [command.getViewInfoList]: () => ({ retcode: 0, body }) })
const refused = { retcode: errorCode.ERR_TARGET_DELETED }

beforeEach(() => {
  userInfo.commit('restoreLocal', {})
  userInfo.commit('onLogin', { uid: 'mother', token: 'mother-2' })
  vi.mocked(toast).mockClear()
})

it('asks for the page at the anchor that the caller counts, whatever anchor came back', async () => {
  const arrived = fakeServer(list({ anchor: 'x7', info_list: [entry('t1')], is_finish: 0 }))
  const [page, isFinish] = await mgr.requireNewsListAnchor('0')
  await mgr.requireNewsListAnchor('0', '2', 3)
  expect([page.map(({ threadId }) => threadId), isFinish]).toEqual([['t1'], 0])
  expect(arrived.map(([, , data]) => data)).toEqual([
    { category: '0', anchor: '', sort_type: 0 },
    { category: '0', anchor: '2', sort_type: 3 },
  ])
})

it('goes on from its own anchor, or begins anew', async () => {
  let page = 0
  const arrived = fakeServer({
    [command.getViewInfoList]: () => ({ retcode: 0, body: { anchor: `${++page}`, info_list: [entry(`t${page}`)] } }),
  })
  await mgr.requireNewsList('circle')
  await mgr.requireNewsList('circle')
  expect((await mgr.requireNewsList('circle', true))?.[0]?.threadId).toBe('t3')
  expect(arrived.map(([, , data]) => data)).toMatchObject([{ anchor: '' }, { anchor: '1' }, { anchor: '' }])
})

it.each([
  ['an empty page', { retcode: 0, body: { anchor: '5', info_list: [], is_finish: 0 } }],
  ['an anchor that is no text', { retcode: 0, body: { anchor: 5, info_list: [entry('t1')] } }],
  ['a refusal', refused],
])('ends the list after %s', async (_, reply) => {
  fakeServer({ [command.getViewInfoList]: () => reply })
  expect(await mgr.requireNewsListAnchor('9')).toEqual([[], 1])
})

it('drops pictures that are none and tells why an entry concerns the user', async () => {
  const { question, user, tagShool, defaultType } = eFollowArticleType
  fakeServer({
    [command.cmdCommunityInit]: () => ({
      retcode: 0,
      body: {
        feeds_channels: [],
        label_school: [{ Id: 5, Name_Label: '', Name_Full: '', Id_School: 'p1' }],
        school_tags: [5],
        focus_list: ['friend'],
        focus_ask_list: [{ target_id: 'q1' }],
      },
    }),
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
  await init(true)
  const [page] = await mgr.requireNewsListAnchor('0')
  expect(page.map(({ source_type }) => source_type)).toEqual([question, user, tagShool, defaultType])
  expect(page.map(({ thumbnails }) => thumbnails)).toEqual([[], [], [], ['a.png', 'b.png']])
})

it('tells the code for which there is no thread', async () => {
  fakeServer({ [command.viewThread]: () => refused })
  expect(await mgr.getNewsDetail('t1')).toEqual({ error_code: errorCode.ERR_TARGET_DELETED })
  fakeServer({ [command.viewThread]: () => Promise.reject(new Error('offline')) })
  expect(await mgr.getNewsDetail('t1')).toEqual({ error_code: undefined })
})

it.each([
  ['f1', command.viewCommentFeeds, { category: 2, id: 'f1' }],
  ['d1', command.commentDiary, { id: 'd1' }],
  ['t1', command.comment_thread, { category: 2, threadId: 't1', pictures: ['stored.png'] }],
])('comments on %s with a picture', async (id, path, data) => {
  const arrived = fakeServer({})
  vi.mocked(upload).mockResolvedValue({ statusCode: 200, data: '["stored.png"]' })
  expect(await mgr.postCommentNews(id, 'text', 2, 'local.png')).toEqual({})
  expect(arrived.map(([path, , data]) => [path, data])).toEqual([
    [path, { ...data, contentHtml: 'text', thumbnails: ['stored.png'] }],
  ])
  expect(toast).toHaveBeenCalledWith({ title: '回复成功' })
})

it.each([
  ['refused', '["errcode 1"]', 'common_inappropriate'],
  ['lost', '', '网络请求失败,请切换网络重试!'],
])('sends no comment whose picture was %s', async (_, data, title) => {
  const arrived = fakeServer({})
  vi.mocked(upload).mockResolvedValue({ statusCode: data ? 200 : 500, data })
  expect(await mgr.postCommentNews('t1', 'text', 2, 'local.png')).toBe('')
  expect(arrived).toEqual([])
  expect(vi.mocked(toast).mock.calls).toMatchObject([[{ title }]])
})

it('adds to a list what it does not hold yet', () => {
  const held = [{ id: 't1' }]
  expect(
    mgr.appendThreadFilterDup<{ id?: string; threadId?: string }>(held, [{ id: 't1' }, { threadId: 't2' }]),
  ).toEqual([{ id: 't1' }, { threadId: 't2' }])
})

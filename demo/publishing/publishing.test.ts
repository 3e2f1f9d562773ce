/*
 * Runs the app's own editors and vote manager against the demo server inside one process. The
 * mocked `request` hands each call to the server, and a mocked page stack stands in for
 * navigation. Before each test the demo is reset and one parent is signed in, with the same token
 * for the app and for the direct `send` calls. The tests publish through the app, then mostly ask
 * the server what came of it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { EditorType } from '@/core/content/writing/editorType'
import { setAppSource } from '@/core/server/config'
import { MISSING } from '@/core/use/useRecord'
import type { EditorContentItem } from '@/features/publishing/drafts/contentBlocks'
import { editArticle, getEditor } from '@/features/publishing/drafts/editorMgr'
import { queryVote, saveVote } from '@/features/publishing/vote/voteMgr'
import { markUserRestored, userInfo } from '../../src/core/session/userInfo.ts'
import '@/pages'
import { request } from '@/kit/io/http'
import { type StackEntry, stack } from '@/kit/pages'
import type { CommandName } from '../../src/core/server/contract.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { server } from '../frame/server.ts'
import { PARENT, send, sendUnchecked, signIn } from '../frame/testClient.ts'

// Vitest lifts these calls above the imports, so the app's modules already load with the mocks.
// The last one keeps the real pages module and replaces `stack` alone.
vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), stack: vi.fn() }))

const OTHER = '13800000008'
let token = ''

/** Lets the app talk to the demo. */
beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue()
  // The localhost base only makes a relative address parseable. The server gets the path without
  // any query string, and a body only for POST.
  vi.mocked(request).mockImplementation(async ({ url, method, data }) => {
    const { pathname } = new URL(url, 'http://localhost')
    const body = method === 'POST' ? JSON.stringify(data) : undefined
    const response = await server.request(pathname, { method, body })
    return { statusCode: response.status, header: {}, data: (await response.json()) as never }
  })
  setAppSource(0)
  await server.request('/demo/reset')
  token = await signIn(PARENT)
  userInfo.commit('onLogin', { uid: '10001', token })
  markUserRestored()
})

const TEXT: EditorContentItem[] = [
  { type: 'text', data: '第一行\n第二行' },
  { type: 'image', data: 'thread_pic/a.png' },
  { type: 'text', data: '' },
]

async function newest(): Promise<string> {
  const { body } = await send('getViewInfoList', { category: '0', anchor: '', sort_type: 0 }, token)
  return body.info_list[0]!.threadId
}

async function openForEditing(id: string) {
  // The stack has to name the article before `editArticle` runs, as if its page were open.
  vi.mocked(stack).mockReturnValue([
    { id: 1, route: 'community/post/post', options: { articleId: id }, reload() {} } satisfies StackEntry,
  ])
  const draft = await editArticle(id)
  if (!draft || draft === MISSING) throw new Error(`${id} can't be edited`)
  return draft
}

describe('what the drafts publish', () => {
  // Each row is a label, an editor and the fields laid over the common title and TEXT. The video
  // replaces the contents with none.
  it.each([
    ['a thread', EditorType.Post, { circleId: 'c102', circleAppId: 'a1', star: 8, cost: 3500, lower_age: 6 }],
    ['a review', EditorType.Review, { goodsId: '1001' }],
    ['a question', EditorType.Question, { reward: 2000 }],
    ['an answer', EditorType.Answer, { questionId: 'q1402' }],
    ['a video', EditorType.Video, { videoId: 'fever', cover: 'thread_pic/c.png', contents: [] }],
    ['a diary entry', EditorType.Diary, { bookid: 'd30', date: 8 }],
  ])('stands on top of the lists and is edited there: %s', async (_, type, fields) => {
    const draft = getEditor(type)
    Object.assign(draft, { title: '周末的一点记录', contents: TEXT }, fields)
    expect(await draft.publish()).toMatchObject({ isPublished: true })

    const id = await newest()
    // The default of 0 lets every row be destructured alike. `reward` is taken out so that the
    // reopened draft isn't compared on it.
    const { reward, ...kept } = { reward: 0, contents: TEXT, ...fields }
    // Editing loads into the very object that published, one for each type of editor, which is why
    // the test clears it at the end.
    expect(await openForEditing(id)).toBe(draft)
    // Only the types of the blocks are compared, but their number counts too: TEXT must come back
    // as text, image, text, with its empty last block.
    expect(draft).toMatchObject({ ...kept, contents: kept.contents.map(({ type }) => ({ type })) })
    draft.lower_age = 3
    draft.contents = draft.contents.slice(0, 1)
    expect(await draft.publish()).toMatchObject({ isPublished: true })
    // The same id still stands first, so saving an edit has added no new entry above it.
    expect(await newest()).toBe(id)
    // One block is left of the three in TEXT, min(3, 1) = 1, and none for the video, min(0, 1) =
    // 0.
    expect((await openForEditing(id)).contents).toHaveLength(Math.min(kept.contents.length, 1))
    draft.clear()
  })

  it('includes floors, which quote others and end the list', async () => {
    const reply = getEditor(EditorType.Reply)
    reply.start({ thread_id: 't1001', ref_id: 'c-t1001-3', text: '说得对' })
    expect(await reply.publish()).toMatchObject({ isPublished: true })
    // At 20 a page, 46 floors fill two pages and leave six for the third, which anchor 2 asks for.
    // The new reply must be the last of them.
    const order = { essence: 0, sort_key: 'floor', sort_value: 0, only_uid: '', page_size: 20 } as const
    const { body } = await send('threadReplyList', { thread_id: 't1001', anchor: '2', ...order }, token)
    expect(body).toMatchObject({ anchor: '3', total_num: 46 })
    expect(body.list.at(-1)).toMatchObject({
      floor: 46,
      rel: { floor: 4 },
      author_info: { uid: '10001' },
    })
  })
})

it('keeps a vote as long as a text holds it', async () => {
  await saveVote({
    title: '去哪儿',
    select_list: [{ content: '公园' }, { content: '海边' }],
    select_num: 1,
    end_time: 0,
  })
  const [created] = JSON.parse(sessionStorage.getItem('vote')!)
  // Both votes are named in one call, and the call succeeds although only one goes. The seeded
  // vote stays with its 24 participants, while the new one, which no published text has taken up,
  // is gone.
  await send('cmdDeleteVote', { vote_id_list: ['vote1', created] }, token)
  expect(await queryVote(['vote1'])).toMatchObject([{ title: '元旦去哪儿玩？', participants: 24 }])
  expect(await queryVote([created])).toBeUndefined()
})

const AGES = { lower_age: 0, upper_age: 18 }
const CONTENT = { contentHtml: '[]', thumbnails: [] }

// The rows name things that the second account doesn't own, and the expected code tells a refusal
// over ownership from any other failure.
it.each<[CommandName, object]>([
  ['cmdModifyAsk', { title: '改掉', content_html: '[]', category: -1, ...AGES, ask_id: 'q1102' }],
  ['cmdAuthorAnswerSave', { ...CONTENT, answer_id: 's1103', ask_id: 'q1009', anonymity: 0 }],
  ['eidtThreadReply', { comment_id: 'c-t1001-0', contentHtml: '[]' }],
  ['cmdDeleteVote', { vote_id_list: ['vote1'] }],
  ['diaryAdd', { id: '', title: '第八天', content_html: '[]', pic_list: [], bookid: 'd30', date: 8, is_draft: 0 }],
])('%s works on what is one’s own only', async (name, data) => {
  expect(await sendUnchecked(name, data, await signIn(OTHER))).toMatchObject({ retcode: errorCode.ERR_NOT_MY_THING })
})

it('takes the bounty of a question from the balance, unless it refuses the question', async () => {
  const draft = getEditor(EditorType.Question)
  // The first reward is more than the balance holds. The second is affordable, but the title is
  // refused, and that attempt must cost nothing.
  Object.assign(draft, { title: '悬赏提问', contents: TEXT, reward: 100_000_000 })
  expect(await draft.publish()).toEqual({ isPublished: false })
  Object.assign(draft, { title: '悬赏违禁词', reward: 2000 })
  expect(await draft.publish()).toEqual({ isPublished: false })
  draft.title = '悬赏提问'
  await draft.publish()
  // Only the last attempt may be charged. Had the refused title cost its 2000 as well, the balance
  // would be 124,650.
  expect((await send('myInfo', { author_id: '' }, token)).body.balance).toBe(126_650)
})

it('takes a video for its credentials once, and plays it after a while', async () => {
  // Only the date is faked, so the real timers that requests may wait on keep running.
  vi.useFakeTimers({ toFake: ['Date'] })
  const prepare = async () => (await send('createUploadVideo', { title: '', file_name: 'a.webm' }, token)).body
  const body = await prepare()
  const upload = (Authorization: string, content: string, { UploadAddress } = body) =>
    server.request(UploadAddress, {
      method: 'POST',
      headers: { Authorization },
      body: new Uint8Array(Buffer.from(content, 'hex')),
    })
  const key = body.UploadAuth
  // The uploads run one after another, and their order matters. A wrong key gets 403; the right
  // key with unsuitable bytes gets 415 without being used up, since the next upload still gets
  // 200. That success spends the key, so the same upload once more gets 403.
  const answers = [await upload('guessed', '1a45dfa3'), await upload(key, '3c68746d'), await upload(key, '1a45dfa3')]
  expect([...answers, await upload(key, '1a45dfa3')].map(({ status }) => status)).toEqual([403, 415, 200, 403])

  const address = async () => (await send('getVideoUrl', { video_id: body.VideoId }, token)).body.play_url
  expect(await address()).toEqual([])
  // Five seconds on the faked clock are enough for the address to appear; before that the list is
  // empty, not an error.
  vi.advanceTimersByTime(5000)
  const [url] = await address()
  expect((await server.request(url!)).headers.get('Content-Type')).toBe('video/webm')

  // This key is never used, yet an hour later (3,600,000 ms) it is refused like a spent one.
  const forgotten = await prepare()
  vi.advanceTimersByTime(3_600_000)
  expect((await upload(forgotten.UploadAuth, '1a45dfa3', forgotten)).status).toBe(403)
  vi.useRealTimers()
})

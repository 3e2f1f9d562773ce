/*
 * Runs the drafts through the manager against a fake server and a page stack that the tests set
 * themselves. The drafts are shared by all tests here, since the manager makes them once when it
 * is imported, so each test starts by signing in the same user and clearing them. Closing a page
 * is played by calling the unload handler that the manager registered. Signing in sends the real
 * event, which is how the manager learns of another user.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { eEventType, registerEvent, sendEvent } from '@/core/base/customEvent'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { userInfo } from '@/core/session/userInfo'
import { MISSING } from '@/core/use/useRecord'
import { ask } from '@/kit/overlays'
import { observePages, type StackEntry, stack } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import '@/testing/appPages'
import { EditorType } from '@/core/content/writing/editorType'
import { queryVoteIdList, saveVoteIdList } from '../vote/voteMgr'
import { askAboutLoss, editArticle, getEditor } from './editorMgr'

vi.mock('@/kit/overlays')
// The other exports of the module stay real. Only the stack, which tells whether an item's page is
// still open, and the observer, whose handler is captured below, are replaced.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), stack: vi.fn(), observePages: vi.fn() }))

// The manager observes the pages last, after all that it imports.
const unload = vi.mocked(observePages).mock.lastCall![0].unload!

/** Opens the post page for an item over the page that asked for it. */
function openPostPage(articleId: string): StackEntry {
  // The manager finds an open item by the articleId in a page's options. The second entry is
  // returned so that a test can hand it to unload later.
  const pages = [{}, { articleId }].map((options) => ({ id: 1, route: 'community/post/post', options, reload() {} }))
  vi.mocked(stack).mockReturnValue(pages as StackEntry[])
  return pages[1] as StackEntry
}

/**
 * Page options are text, so the kind is given as a string, as the handler compares it. Without an
 * articleId no edit matches, and only the check for an unused occasion runs.
 */
const closeNewPost = () =>
  unload({ id: 1, route: 'community/post/post', options: { editorType: String(EditorType.Post) }, reload() {} })

/**
 * The user is committed before the event, because the manager reads userInfo as soon as the event
 * comes. The level ends the token: "visitor-token-0" is not a registered user, "m-token-2" is.
 */
const signIn = (uid: string, level = 2) => {
  userInfo.commit('onLogin', { uid, token: `${uid}-token-${level}` })
  sendEvent(eEventType.LOGIN_SUCCESS)
}

const body = { contentHtml: '[{"type":"t_0","content":"旧的"}]', lower_age: 3, upper_age: 6 }
const circle_list = [{ _id: 'c1', title: '数学', app_id: 'app1', dist_id: '13', dist_name: '学习' }]
/**
 * The star comes as text and is expected as the number 8. The area has a province but no city,
 * which the draft fills with "0", giving ['31', '0'].
 */
const detail = {
  ...body,
  title: '旧帖',
  circle_list,
  items: [],
  star: '8',
  cost: 3500,
  tag_area: [{ id: '31', name: '上海市' }],
}
const answerWith = (thread: object) => ({
  viewThread: { ...detail, ...thread },
})

const post = getEditor(EditorType.Post)

/**
 * Narrows the result to a draft, so that a failed load stops the test here with the id in its
 * message.
 */
async function draftOf(id: string) {
  const draft = await editArticle(id)
  if (!draft || draft === MISSING) throw new Error(`${id} can't be edited`)
  return draft
}

beforeEach(() => {
  signIn('m')
  openPostPage('')
  // The address that a saved edit gives as its next page.
  commitTemporaryConfig('editBackUrl', '/pages/index/news/news?id=t1')
  for (const type of Object.values(EditorType)) getEditor(type).clear()
})

it('asks for a place only where the server takes one', async () => {
  const question = getEditor(EditorType.Question)
  expect([post, question, getEditor(EditorType.Review)].map(({ hasPlace }) => hasPlace)).toEqual([true, true, false])
  openPostPage('q1')
  fakeServer({ viewAsk: { ...body, title: '问' } })
  await draftOf('q1')
  expect(question.hasPlace).toBe(false)
})

it('has one draft of each kind, and the thread for anything else', () => {
  expect(Object.values(EditorType).map((type) => getEditor(type).type)).toEqual(Object.values(EditorType))
  // These numbers are no keys of the table of drafts, so the lookup gives undefined and falls back
  // to the post.
  expect([getEditor(9), getEditor(-1), getEditor(Number.NaN)]).toEqual([post, post, post])
})

describe('an existing item', () => {
  const goods = { type: 1, item_id: 'g1', item_title: '台灯' }
  const app = { type: 2, item_id: 'app1', item_title: '数学' }

  // The kind follows from the thread itself. A video is recognised by its type first, even with a
  // circle. A review needs goods, no app among the items and an empty circle list, so the same
  // goods with circle c1 is a post.
  it.each([
    ['a thread', 't1', {}, EditorType.Post, { circleName: '学习-数学', star: 8, cost: 3500, tag_area: ['31', '0'] }],
    ['a thread about an app', 't1', { items: [goods, app] }, EditorType.Post, { goodsId: 'g1' }],
    ['a thread about an order', 't1', { items: [goods] }, EditorType.Post, { goodsId: 'g1', circleName: '学习-数学' }],
    ['a review', 't1', { items: [goods], circle_list: [] }, EditorType.Review, { goodsId: 'g1', goodsName: '台灯' }],
    ['a video', 't1', { type: 2, cover: 'a.png', video_id: 'v1' }, EditorType.Video, { cover: 'a.png', videoId: 'v1' }],
  ])('comes to the draft of its kind: %s', async (_, id, thread, type, fields) => {
    // The page has to be on the stack before loading: an item that arrives without its page is
    // cleared and reported as MISSING.
    openPostPage(id)
    fakeServer(answerWith(thread))
    const draft = await editArticle(id)
    expect(draft).toBe(getEditor(type))
    expect(draft).toMatchObject({ isEdit: true, articleId: id, title: '旧帖', lower_age: 3, ...fields })
  })

  // The first letter of the id picks the loader: q for a question, s for an answer, d for a diary.
  // The answer's anonymity of 1 must survive the round trip, or saving would show the author's
  // name.
  it.each([
    ['q1', 'viewAsk', { ...body, title: '问', reward: 2000 }, 'cmdModifyAsk', { ask_id: 'q1', title: '问' }],
    [
      's1',
      'viewAnswer',
      { ...body, title: '问', ask_id: 'q1', anonymity: 1 },
      'cmdAuthorAnswerSave',
      { answer_id: 's1', ask_id: 'q1', anonymity: 1 },
    ],
    [
      'd1',
      'diaryDetail',
      { content_html: body.contentHtml, book_id: 'b1', date: 5, title: '第五天' },
      'diaryEdit',
      { id: 'd1', bookid: 'b1', date: 5, title: '第五天' },
    ],
  ])('%s is saved where it was, and the page that opened it comes back', async (id, view, item, save, sent) => {
    openPostPage(id)
    const { arrived } = fakeServer({ [view]: item, [save]: {} })
    const draft = await draftOf(id)
    draft.contents = [{ type: 'text', data: '新的' }]
    expect(await draft.publish()).toEqual({ isPublished: true, nextPage: '/pages/index/news/news?id=t1' })
    expect(arrived.at(-1)).toMatchObject({ name: save, data: sent })
    // The kinds name their content field differently, contentHtml or content_html, so the new text
    // is looked for in the whole request.
    expect(JSON.stringify(arrived.at(-1))).toContain('新的')
  })

  it('that is a floor brings its text along, and can not be saved empty', async () => {
    const reply = getEditor(EditorType.Reply)
    const { sent } = fakeServer({ eidtThreadReply: {} })
    const edited = vi.fn()
    registerEvent(eEventType.EDIT_THREAD_REPLY, edited)
    openPostPage('c1')
    expect(await editArticle('c1')).toBe(MISSING)

    reply.floor = { commentId: 'c1', contentHtml: body.contentHtml }
    expect((await draftOf('c1')).contents).toEqual([{ type: 'text', data: '旧的' }])
    // The empty text must not reach the server: the list of sent requests below holds the second
    // attempt alone.
    reply.contents = []
    expect(await reply.publish()).toEqual({ isPublished: false })
    reply.contents = [{ type: 'text', data: '新的' }]
    // An empty next page still counts as finished. Only an undefined one makes publish keep the
    // draft.
    expect(await reply.publish()).toEqual({ isPublished: true, nextPage: '' })
    const contentHtml = '[{"type":"t_0","content":"新的"}]'
    expect(sent('eidtThreadReply')).toEqual([{ comment_id: 'c1', contentHtml }])
    expect(edited).toHaveBeenCalledExactlyOnceWith(contentHtml)
  })

  // "" and "f1" match no loader and are MISSING without a request. The others are refused by the
  // server with a code that means the item is gone.
  it.each(['', 'f1', 't1', 'q1', 's1', 'd1'])('that is gone opens nothing: "%s"', async (id) => {
    openPostPage(id)
    const gone = refusal(10024)
    fakeServer({ viewThread: gone, viewAsk: gone, viewAnswer: gone, diaryDetail: gone })
    expect(await editArticle(id)).toBe(MISSING)
  })

  // A failure that may pass gives undefined instead of MISSING and leaves no edit behind, so the
  // third call fetches again and succeeds.
  it('can be asked for again after a failure', async () => {
    openPostPage('t1')
    const server = fakeServer({ viewThread: refusal(10057) })
    expect(await editArticle('t1')).toBeUndefined()
    server.answer({ viewThread: offline })
    expect(await editArticle('t1')).toBeUndefined()
    server.answer(answerWith({}))
    expect(await editArticle('t1')).toBe(post)
  })
})

describe('a new item', () => {
  async function editThread() {
    const page = openPostPage('t1')
    fakeServer(answerWith({}))
    await editArticle('t1')
    return page
  }

  it('waits while another is edited, and is never saved over it', async () => {
    post.title = '新帖'
    const page = await editThread()
    expect(post.title).toBe('旧帖')
    // The edit had put the new item aside in `waiting`. Unload finds the draft by its articleId
    // "t1" and clears it, which puts "新帖" back.
    unload(page)
    expect(post).toMatchObject({ isEdit: false, articleId: '', title: '新帖' })
  })

  it('is not replaced by an edit whose page was closed before the item came', async () => {
    post.title = '新帖'
    openPostPage('t1')
    fakeServer(answerWith({}))
    const loading = editArticle('t1')
    // The stack changes while the item is still loading. The manager looks at it only after the
    // load, finds no page for "t1" and undoes the edit.
    openPostPage('')
    expect(await loading).toBe(MISSING)
    expect(post).toMatchObject({ isEdit: false, title: '新帖' })
  })

  it('stays with its author', async () => {
    post.title = '新帖'
    saveVoteIdList(['a'])
    // A visitor is no registered user, so the manager keeps "m" as the author and the text
    // survives until "m" is back.
    signIn('visitor', 0)
    signIn('m')
    expect(post.title).toBe('新帖')
    await editThread()
    // Here an edit is open with "新帖" waiting behind it. One clear would only bring that back, so
    // the manager must clear twice for the title to be empty.
    signIn('other')
    expect(post).toMatchObject({ isEdit: false, title: '' })
    expect(queryVoteIdList()).toEqual([])
  })
})

// Each row gives the title before the visit, the title after it and the collection that should
// remain. It remains only where the visit changed the title and left some text: "旧稿" to "旧稿和雪"
// keeps "2005", "旧稿" to "" does not.
it.each([
  ['an essay that was begun', '', '第一场雪', '2005'],
  ['an older draft that was continued', '旧稿', '旧稿和雪', '2005'],
  ['a draft that stayed empty', '', '', ''],
  ['an older draft that was only looked at', '旧稿', '旧稿', ''],
  ['an older draft that was wiped', '旧稿', '', ''],
])('settles the essay collection and the goods of %s when its page closes', (_, before, after, activityId) => {
  post.clear()
  post.title = before
  // The second visit changes nothing, and must not undo the first.
  for (const _visit of [1, 2]) {
    post.setActivityId('2005')
    post.setGoods({ id: 'g1', name: '台灯', parentApp: 'a1' })
    post.title = after
    closeNewPost()
    // With an empty activityId the second expectation is empty too, so both are kept or dropped
    // together.
    expect([post.activityId, post.goodsId]).toEqual([activityId, activityId && 'g1'])
  }
})

describe('a text that may be published already', () => {
  const goods = { id: 'g1', name: '台灯', parentApp: 'a1' }
  const none = { activityId: '', goodsId: '', goodsName: '', parentApp: '' }

  it.each([
    ['an essay', () => post.setActivityId('2005'), { ...none, activityId: '2005' }],
    ['a goods', () => post.setGoods(goods), { ...none, goodsId: 'g1', goodsName: '台灯', parentApp: 'a1' }],
    ['nothing of the kind', () => {}, none],
    [
      'nothing of the kind, after an essay that she gave up',
      () => {
        // She joins another collection but closes the page without changing the text, so nothing
        // of that visit may be left after the clearing.
        post.setActivityId('2006')
        closeNewPost()
      },
      none,
    ],
  ])('makes room for what its author has come to write: %s', async (_, come, fields) => {
    fakeServer({ post: offline })
    post.setActivityId('2005')
    post.setGoods({ ...goods, id: 'g2' })
    post.title = '第一场雪'
    // The post gets no reply, so the text stays in the draft, with the old essay and goods "g2".
    await post.publish()
    come()
    // True is the answer that empties the draft. What she came for must outlive it, while "2005"
    // and "g2" go with the old text.
    vi.mocked(ask).mockResolvedValueOnce(true)
    await askAboutLoss(post)
    expect(post).toMatchObject({ title: '', loss: '', ...fields })
  })
})

/*
 * Exercises the comment page's parts together against a fake server: how a comment's kind is told,
 * how the comment is loaded, and how its replies are listed, posted, blocked and deleted. The
 * loading tests hand a comment over through the temporary config and wait for the record to
 * settle. The reply tests mostly start from a ready-made detail, which the list and the input
 * share, so that a change made by one shows in the other.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import type { CommentInfo } from '@/core/content/comments/records'
import { likeOperate } from '@/core/content/people/likes'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextByLang } from '@/core/tables/texts'
import { back, type Query } from '@/kit/pages'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import type { CommentReplyInfo } from './commands'
import { commentKind } from './commentKind'
import { type CommentDetail, useComment } from './useComment'
import { useReplies } from './useReplies'
import { useReplyInput } from './useReplyInput'

// The rest of the module stays real; `back` and `push` are replaced so that no test navigates and
// calls can be counted.
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), back: vi.fn(), push: vi.fn() }))
// Every question is answered with yes, so deletions go straight on to the request.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original()), ask: async () => true }))

beforeEach(() => {
  actAs()
  // Calls would otherwise add up across tests and spoil the counts of `back`.
  vi.mocked(back).mockClear()
})

const author = (uid: string) => ({ uid, name: uid, portrait: '', badge: '', fans_num: 0, children: [] })
const said = (uid: string) => ({ author_info: author(uid), contentHtml: '好', timestamp: 1, likes: 3 })
const comment = (commentId = 'c1'): CommentInfo => ({ ...said('writer'), commentId, thumbnails: [], replies: 0 })
/**
 * An empty `to_reply_id` means that the reply answers the comment itself and not another reply.
 */
const reply = (replyId: string, uid = 'other', to_reply_id = ''): CommentReplyInfo => ({
  ...said(uid),
  replyId,
  commentId: 'c1',
  to_reply_id,
})

// The expected values are the statistics route, then the like classes of comment and reply, then
// their menu types. The third and fifth rows show that a diary changes the like classes only.
it.each([
  [{ commentType: '1', threadId: 't1' }, 'FeedsComment', [5, 6], [5, 6]],
  [{ commentType: '0', threadId: 'f1' }, 'ThreadComment', [2, 3], [2, 3]],
  [{ commentType: '1', from: 'diary' }, 'FeedsComment', [11, 12], [5, 6]],
  [{ threadId: 'f1' }, 'FeedsComment', [5, 6], [5, 6]],
  [{ threadId: 'd1' }, 'ThreadComment', [11, 12], [2, 3]],
  [{ threadId: 't1' }, 'ThreadComment', [2, 3], [2, 3]],
])('tells the kind of a comment from %o', (query, ...expected) => {
  const { route, likes, menus } = commentKind(query)
  expect([route, [likes.comment, likes.reply], [menus.comment, menus.reply]]).toEqual(expected)
})

describe('loading', () => {
  async function load(query: Query, answers: Answers, handed: CommentInfo | null = comment()) {
    // The answers of a test are spread last and so replace these defaults. By default the server
    // returns a comment with whatever id was asked for.
    fakeServer({ queryCommentById: ({ id }) => comment(id), getMyRelations: {}, ...answers })
    commitTemporaryConfig('viewCommentDetail', handed)
    const record = useComment(query, () => true)
    // The record loads by itself; a state other than 'loading' means that it has settled, whether
    // well or not.
    await expect.poll(() => record.state).not.toBe('loading')
    return record
  }

  // With nothing handed over and no id in the address there is nothing to ask for, which counts as
  // missing. The two refusals reach the same end although a comment was handed over, since the
  // server's word outweighs the copy.
  it.each([
    ['none was handed over', {}, null],
    ['it was deleted', { queryCommentById: refusal(10024) }, comment()],
    ['it does not exist', { queryCommentById: refusal(10005) }, comment()],
  ])('leaves the page and tells the list when %s', async (_, answers, handed) => {
    await load({ index: '4' }, answers, handed)
    expect(back).toHaveBeenCalledOnce()
    // The index comes from the address as text and has to arrive as a number. `isShowTip` tells
    // the list that the comment was gone before.
    expect(getTemporaryConfig('deletComment')).toEqual({ isRefresh: true, index: 4, isShowTip: true })
    await expect.poll(toastText).toContain('删除')
  })

  // The notice's reply cannot be fetched, so the id falls back to that of the handed comment, and
  // a failed request does not count as missing. The page then opens without a jump and with no
  // likes.
  it('shows the handed comment although every request fails', async () => {
    const answers = { queryCommentById: offline, getMyRelations: offline, viewSpecialCommentsReply: offline }
    const record = await load({ source: 'notice', id: 'r1' }, answers)
    expect(record.value).toMatchObject({ comment: { commentId: 'c1' }, jump: undefined, likeList: [] })
  })

  // 'c1' was handed over but 'c2' is named, so the handed one does not match and the fetched one
  // is used.
  it('takes the comment that the address names over one that was left behind', async () => {
    expect((await load({ commentId: 'c2' }, {})).value?.comment.commentId).toBe('c2')
  })

  it('finds the comment of a notice by its reply, and does not take a failure for a deletion', async () => {
    const notice = { source: 'notice', id: 'r2', refpleyId: 'r1' }
    // Nothing was handed over and the reply is unknown, so there is no id at all. That ends as
    // 'failed', which can be tried again, and must not leave the page as a missing comment would.
    expect((await load(notice, { viewSpecialCommentsReply: offline }, null)).state).toBe('failed')
    expect(back).not.toHaveBeenCalled()

    // Reply r2 supplies the comment id 'c1'. Its own `to_reply_id` is empty, so the answered reply
    // r1 is found through `refpleyId`.
    const answers = { viewSpecialCommentsReply: { reply_list: [reply('r2')] }, queryReplyById: reply('r1') }
    expect((await load(notice, answers, null)).value).toMatchObject({
      comment: { commentId: 'c1' },
      jump: { reply: { replyId: 'r2' }, answered: { replyId: 'r1' } },
    })
  })
})

describe('the replies', () => {
  // Without a jump the record is ready before the relations have arrived. The list is asked for in
  // that gap, and its refresh has to wait for them, or r1 would come without its like.
  it('show what the user likes, though the comment comes before that is known', async () => {
    const relations = pending<{ like_list: string[] }>()
    fakeServer({
      queryCommentById: comment(),
      getMyRelations: relations.answer,
      commentReplyList: { reply_count: 1, reply_list: [reply('r1')], to_reply_list: [], anchor: '0' },
    })
    const record = useComment({ commentId: 'c1' }, () => true)
    await expect.poll(() => record.state).toBe('ready')
    const { list } = useReplies(() => record.value!)
    const isLoaded = list.refresh()
    relations.resolve({ like_list: ['r1'] })
    await isLoaded
    expect(list.items).toMatchObject([{ is_like: true }])
  })

  // Four replies in the server's order: r4 of the user, answering r1; r3, answering one that the
  // server does not return; r2 of a blocked author; and r1. Since r2 is filtered out, `own` is r4
  // and `others` is r3.
  async function open(answers: Answers = {}) {
    const reply_list = [reply('r4', 'me', 'r1'), reply('r3', 'other', 'gone'), reply('r2', 'rude'), reply('r1')]
    const server = fakeServer({
      commentReplyList: { reply_count: 4, reply_list, to_reply_list: [reply('r1')], anchor: '0' },
      ...answers,
    })
    // Reactive like the detail that `useComment` makes, because the count of replies and the
    // relations are read from it again later. The count starts at 0 and is 4 once the list is
    // loaded.
    const detail = reactive<CommentDetail>({
      comment: comment(),
      jump: { reply: reply('r4', 'me', 'r1') },
      likeList: ['r3'],
      blackList: ['rude'],
    })
    const replies = useReplies(() => detail)
    await replies.list.refresh()
    const { addPosted, list } = replies
    const place = { category: '13', threadId: 't1' }
    const input = useOnPage(() => useReplyInput(place, () => detail.comment, addPosted, list.refresh))
    const ids = () => replies.list.items.map(({ replyId }) => replyId)
    return { server, detail, replies, input, ids, own: replies.list.items[0]!, others: replies.list.items[1]! }
  }

  // r3 and r1 are by the same author, so blocking the author of r3 removes both. r4 stays but
  // loses its quote, as r1 was what it answered.
  it('quote what they answer, and go with their author when that is blocked', async () => {
    const { replies, ids, own, others } = await open()
    expect(ids()).toEqual(['r4', 'r3', 'r1'])
    expect([replies.answeredBy(own)?.replyId, replies.answeredBy(others)]).toEqual(['r1', undefined])
    replies.onBlacklist(others)
    expect([ids(), replies.answeredBy(own)]).toEqual([['r4'], undefined])
    await expect.poll(toastText).toBe('删除成功')
  })

  it('of somebody who was blocked before are missing without a word', async () => {
    const { ids } = await open()
    // Waits for the text that a message would need, so that a message wrongly shown would have had
    // time to appear.
    await getTextByLang('delete_successful')
    expect([ids(), toastText()]).toEqual([['r4', 'r3', 'r1'], ''])
  })

  // All ten replies of the first page are filtered out. An empty page must not be taken for the
  // end: its anchor '1' leads to the second request, which brings r1.
  it('go on behind a page that a blocked author has filled', async () => {
    const flood = Array.from({ length: 10 }, (_, index) => reply(`x${index}`, 'rude'))
    const { ids } = await open({
      commentReplyList: ({ anchor }) => ({
        reply_count: 11,
        reply_list: anchor ? [reply('r1')] : flood,
        to_reply_list: [],
        anchor: anchor ? '0' : '1',
      }),
    })
    expect(ids()).toEqual(['r1'])
  })

  // The detail's list holds only r3 as liked, from the time of loading. The like for r4 is given
  // afterwards and must still show after a refresh, so the result is r4 and r3 liked, r1 not.
  it('know what the user likes by the time that they come', async () => {
    const { replies } = await open({ likeOperate: {} })
    await likeOperate('r4', 3, 1)
    await replies.list.refresh()
    expect(replies.list.items).toMatchObject([{ is_like: true }, { is_like: true }, { is_like: false }])
  })

  it('take a new one once, and keep its text and target after a refusal', async () => {
    const { server, detail, replies, input, ids, others } = await open({ commentThreadReply: refusal(99) })
    input.onReply(others)
    // The text is still empty here, so a message appears and nothing is sent; the two requests
    // counted below come later.
    await input.onPublish()
    expect(toastText()).toBe('回复不可为空')

    input.inputReplyContent.value = '同意'
    await input.onPublish()
    // Called without a reply while a refused text is waiting, it keeps the target: the next
    // request still carries 'r3'.
    input.onReply()
    server.answer({ commentThreadReply: { replyId: 'r5' }, queryReplyById: reply('r5', 'me', 'r3') })
    // Two taps at once must post one reply. The two requests expected below are the refused one
    // and this one.
    await Promise.all([input.onPublish(), input.onPublish()])

    const sent = { category: 13, threadId: 't1', commentId: 'c1', contentHtml: '同意', ref_id: 'r3' }
    expect(server.sent('commentThreadReply')).toEqual([sent, sent])
    // The new reply stands first and quotes r3, and the count goes from 4 to 5. Afterwards the
    // input is empty and addresses the comment's author again.
    expect([ids()[0], replies.answeredBy(replies.list.items[0]!), detail.comment.replies]).toEqual(['r5', others, 5])
    expect([input.inputReplyContent.value, input.replyUserName.value]).toEqual(['', 'writer'])
  })

  // After the refusal r4 is still listed. The second try succeeds, removes it, lowers the count
  // from 4 to 3 and leaves a note in the temporary config.
  it('lose an own one only once the server has deleted it', async () => {
    const { server, detail, replies, ids, own } = await open({ DeleteMyReply: refusal(10023) })
    await replies.tapDelete(own)
    expect(ids()).toContain('r4')
    server.answer({ DeleteMyReply: { reply_id: 'r4' } })
    await replies.tapDelete(own)
    expect([ids(), detail.comment.replies]).toEqual([['r3', 'r1'], 3])
    expect(getTemporaryConfig('deletDiary')).toEqual({ isRefresh: true, index: 0, isComment: 1 })
  })
})

import { reactive } from 'vue'
import { submitDeletion } from '@/core/client/deletion'
import { isGone } from '@/core/client/gone'
import { withLike } from '@/core/content/people/likes'
import { delete_tip } from '@/core/content/threads/deleteArticle'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import type { CommentReplyInfo } from './commands'
import { askToDelete } from './commentActions'
import { postGetCommentReply, queryReplyInfo } from './commentReplyClient'
import type { CommentDetail } from './useComment'

const PAGE_SIZE = 10

/** The replies under a comment. The opened reply may stand in the list too, so replies are told apart by id alone. */
export function useReplies(detail: () => CommentDetail) {
  const list = usePagedList({ load, idOf: ({ replyId }) => replyId, forEverybody: true, auto: false })
  /** The replies that others answer, by id */
  const targets = reactive(new Map<string, CommentReplyInfo>())

  const isBlocked = ({ author_info }: CommentReplyInfo) => detail().blackList.includes(author_info.uid)

  async function load(anchor: string): Promise<ListPage<CommentReplyInfo> | undefined> {
    const page = await postGetCommentReply(detail().comment.commentId, anchor)
    if (!page) return
    const { comment, likeList = [] } = detail() // The likes come just before the replies.
    comment.replies = page.reply_count
    for (const reply of page.to_reply_list) targets.set(reply.replyId, reply)
    const items = removeBlackListReply(page.reply_list).map((reply) => withLike(reply, likeList))
    const ended = page.anchor === '0' || page.reply_list.length < PAGE_SIZE
    // A blocked author may have filled the whole page.
    return items.length || ended ? { items, anchor: page.anchor, ended } : load(page.anchor)
  }

  const removeBlackListReply = (replies: CommentReplyInfo[]) => replies.filter((reply) => !isBlocked(reply))

  /** The reply that one answers; nothing when that is gone or its author is blocked. */
  function answeredBy({ to_reply_id }: CommentReplyInfo) {
    const ofOpened = detail().jump?.answered
    const target = targets.get(to_reply_id) ?? (ofOpened?.replyId === to_reply_id ? ofOpened : undefined)
    return target && !isBlocked(target) && !isGone(to_reply_id) ? target : undefined
  }

  /** Puts the reply that the user has just sent on top. */
  async function addPosted(replyId: string, answered?: CommentReplyInfo) {
    detail().comment.replies++
    if (answered) targets.set(answered.replyId, answered)
    const reply = replyId && (await queryReplyInfo(replyId))
    if (reply) list.items = [reply, ...without(replyId)]
  }

  const without = (id: string) => list.items.filter(({ replyId }) => replyId !== id)

  function hide({ replyId }: CommentReplyInfo) {
    list.items = without(replyId)
  }

  function onBlacklist({ author_info }: CommentReplyInfo) {
    detail().blackList.push(author_info.uid)
    list.items = removeBlackListReply(list.items)
    void delete_tip()
  }

  const sendDeletion = oneAtATime((id: string) => submitDeletion('DeleteMyReply', { id }))

  async function tapDelete(reply: CommentReplyInfo) {
    if (!(await askToDelete()) || !(await sendDeletion(reply.replyId))) return
    detail().comment.replies--
    commitTemporaryConfig('deletDiary', { isRefresh: true, index: 0, isComment: 1 })
    await delete_tip()
  }

  return { list, answeredBy, addPosted, hide, onBlacklist, tapDelete }
}

export type Replies = ReturnType<typeof useReplies>

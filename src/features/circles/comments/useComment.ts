import { reactive } from 'vue'
import { requestBody, requestRecord } from '@/core/client/requests'
import type { CommentInfo } from '@/core/content/comments/records'
import { withLike } from '@/core/content/people/likes'
import { getMyRelations } from '@/core/content/people/social'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { getDataTable, getTextById } from '@/core/tables/dataMgr'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { back } from '@/kit/pages'
import type { CommentReplyInfo } from './commands'
import type { CommentQuery } from './commentKind'
import { queryReplyInfo } from './commentReplyClient'

export interface CommentDetail {
  comment: CommentInfo
  /** The reply that the page was opened for, with the one that it answers */
  jump?: { reply: CommentReplyInfo; answered?: CommentReplyInfo }
  /** The ids of what the user liked when the page was loaded; nothing until they are known */
  likeList?: string[]
  /** The uids of whom she blocks */
  blackList: string[]
}

/**
 * The comment that the opener has handed over. An address works by itself too when it names the comment as `commentId`,
 * or one of its replies as a notice does. The page is left when the comment is gone.
 */
export function useComment(query: CommentQuery, isOnTop: () => boolean) {
  // Kept here, since what was handed to a visitor is lost with the login.
  let handed: CommentInfo | null = null

  // It says how a long text folds and how wide a picture gets, and travels beside the comment.
  const measures = getDataTable('parameter')

  async function leave() {
    commitTemporaryConfig('deletComment', { isRefresh: true, index: Number(query.index) || 0, isShowTip: true })
    if (isOnTop()) await back()
    toast({ title: await getTextById('common_deleted') })
  }

  return useRecord<CommentDetail>(async () => {
    handed ??= getTemporaryConfig('viewCommentDetail')
    const opened = await openedReplies(query)
    const id = opened?.[0]?.commentId ?? query.commentId ?? handed?.commentId
    if (!id && !opened) return
    const comment = id ? await commentOf(id, handed) : MISSING
    if (comment === MISSING) void leave()
    if (!comment || comment === MISSING) return comment

    const jump = opened?.[0] && (await jumpTo(opened[0], query))
    await measures
    const detail: CommentDetail = reactive({ comment, jump, blackList: [] })
    // The replies are asked for after them, but an opened one must not show what the user has blocked.
    const marked = takeRelations(detail)
    if (jump) await marked
    return detail
  })
}

async function takeRelations(detail: CommentDetail) {
  const { like_list = [], black_list = [] } = await getMyRelations()
  detail.likeList = like_list
  detail.blackList = black_list.map(({ uid }) => uid)
  if (detail.jump) detail.jump.reply = withLike(detail.jump.reply, like_list)
}

/** The reply of a notice, if it still exists; nothing after a failure */
async function openedReplies({ source, id = '' }: CommentQuery) {
  if (source !== 'notice') return []
  return (await requestBody('viewSpecialCommentsReply', { special_reply_list: [id] }))?.reply_list
}

async function commentOf(id: string, handed: CommentInfo | null) {
  const comment = await requestRecord('queryCommentById', { id })
  const isHanded = String(handed?.commentId) === String(id)
  return handed && isHanded && comment !== MISSING ? handed : comment
}

async function jumpTo(reply: CommentReplyInfo, { refpleyId = reply.to_reply_id }: CommentQuery) {
  const answered = refpleyId ? await queryReplyInfo(refpleyId) : undefined
  return { reply: { ...reply, to_reply_id: refpleyId }, answered }
}

/*
 * Describes what a reply notice quotes, opens it, and sends the user's answer. useReplyBar holds
 * the chosen notice and the typed text; publishReply passes them to goToReply, which picks the
 * request by where the notice stands. The same deletion flags and kinds steer both the quote and
 * the page that goToInfoPage opens.
 */
import { reactive, ref, shallowRef } from 'vue'
import { submitOrFail } from '@/core/client/requests'
import { ePageArticleType, newThreadType } from '@/core/content/enums'
import { goArticleDetail, openAnswer } from '@/core/content/threads/openThread'
import { sensitiveWords } from '@/core/tables/texts'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { askClient } from '@/features/answers'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { oneLine } from '../parts/oneLine'
import type { ReplyNotice } from '../records'
import type { ContentKind } from './myContent'

export const isGone = (notice: ReplyNotice) => Boolean(notice.thread_is_deleted || notice.comment_is_deleted)

/**
 * Falls through to the second name when the first is absent or 0.
 */
const kindOf = ({ thread_type, threadType }: ReplyNotice) => thread_type || threadType

/** The server writes "none" as '' or as 0. */
export const isFloor = ({ commendId, refpleyId }: ReplyNotice) => Number(commendId) === 0 && Number(refpleyId) === 0

/** What was replied to; '' when it is deleted. */
export function quoteOf({ rel, thread_title, commendTitle }: ReplyNotice): string {
  // A quoted text wins over the titles. Once deleted it gives '' and does not fall back to the
  // thread's title.
  if (rel?.id) return rel.is_deleted ? '' : oneLine(rel.content)
  return oneLine(thread_title || commendTitle)
}

export function quotedKindOf(notice: ReplyNotice): ContentKind {
  if (notice.rel?.id) return isFloor(notice) ? 'comment' : 'reply'
  // Must come before the title check, or an answer without a thread title would be labelled a
  // comment.
  if (kindOf(notice) === ePageArticleType.Ask) return 'answer'
  if (!notice.thread_title) return 'comment'
  if (kindOf(notice) === newThreadType.VIDEO) return 'video'
  return kindOf(notice) === newThreadType.DIARY ? 'diary' : 'post'
}

export function goToInfoPage(notice: ReplyNotice) {
  if (isGone(notice)) return
  const { original_id: id, floor, thread_bookid: bid, threadId, commendId } = notice
  const kind = kindOf(notice)
  if (kind === newThreadType.VIDEO) void push('/community/video/video-details', { id, floor })
  else if (kind === newThreadType.DIARY) goArticleDetail(id, { bid, form: 'diary', floor })
  else if (kind === ePageArticleType.Ask) openAnswer(commendId, threadId, { isBack: 1, isOther: 1 })
  else goArticleDetail(id, { floor })
}

async function goToReply(notice: ReplyNotice, contentHtml: string) {
  const { id, threadId, commendId } = notice
  // Here commendId is the answer. When the notice is about that same id there is no reply to refer
  // to, so '' is sent.
  if (threadId.startsWith('q')) return askClient.postAnswerReply(commendId, contentHtml, id === commendId ? '' : id)
  // A floor c1 gives commentId c1 and an empty ref_id; a reply r1 under c1 gives commentId c1 and
  // ref_id r1.
  const place = isFloor(notice) ? { commentId: id, ref_id: '' } : { commentId: commendId, ref_id: id }
  return submitOrFail('commentThreadReply', { category: 0, threadId, contentHtml, ...place }, await sensitiveWords())
}

/** The bar in which a notice is answered. Its text stays until it has been sent. */
export function useReplyBar() {
  const answered = shallowRef<ReplyNotice>()
  const text = ref('')
  /** The notice that was answered last */
  const sentTo = shallowRef<ReplyNotice>()
  keepTyped('reply', reactive({ answered, text, sentTo }))
  const outcomeOf = useOutcomeWarning({
    title: '回复可能已发布',
    advice: '请先查看原文，避免重复回复。',
    confirmText: '查看原文',
    // Uses sentTo because answered is already undefined by the time an outcome is known.
    open: () => sentTo.value && goToInfoPage(sentTo.value),
  })

  const publishReply = oneAtATime(async () => {
    const notice = answered.value
    if (!notice) return
    if (!text.value.trim()) return toast({ title: '回复不可为空' })
    // Cleared before the request, whatever its outcome. sentTo takes the notice over, so the
    // original can still be opened.
    answered.value = undefined
    sentTo.value = notice
    // Without success the text stays as typed, and no success toast appears.
    if (!(await outcomeOf(goToReply(notice, text.value)))) return
    text.value = ''
    toast({ title: '回复成功' })
  })

  return { answered, text, publishReply }
}

import { requestBody } from '@/core/client/requests'
import { countComments } from '@/core/content/comments/countComments'
import { openDiaryEntry } from '@/core/content/diaries/openDiaryEntry'
import { articleClass, newThreadType } from '@/core/content/enums'
import { goArticleDetail, openAnswer, openQuestion } from '@/core/content/threads/openThread'
import { oneAtATime } from '@/core/use/oneAtATime'
import { push } from '@/kit/pages'
import { oneLine } from '../parts/oneLine'
import type { LikeNotice } from '../records'
import type { ContentKind } from './myContent'

export interface LikeRow extends LikeNotice {
  kind: ContentKind
  isDeleted: boolean
  /** Of what was liked; '' where it could not be fetched */
  text: string
  ask_id?: string
}

const KINDS: Partial<Record<number, ContentKind>> = {
  [articleClass.diary]: 'diary',
  [articleClass.answer]: 'answer',
  [articleClass.threadComment]: 'comment',
  [articleClass.infoComment]: 'comment',
  [articleClass.diaryComment]: 'comment',
  [articleClass.commentReply]: 'reply',
  [articleClass.infoCommentReply]: 'reply',
  [articleClass.diaryCommentReply]: 'reply',
}

const QUIETLY = { showError: false }

/** A notice only names what was liked. Its words are fetched here, and a fetch that fails costs only its own rows. */
export async function fillLikes(notices: LikeNotice[]): Promise<LikeRow[]> {
  const rows = notices.map((notice) => ({
    ...notice,
    kind: KINDS[notice.type] ?? 'post',
    isDeleted: Boolean(notice.threadId_delete || notice.commendId_delete || notice.id_delete),
    text: '',
  }))
  const live = rows.filter(({ isDeleted }) => !isDeleted)
  const idsOf = (...kinds: ContentKind[]) => [
    ...new Set(live.filter(({ kind }) => kinds.includes(kind)).map(({ id }) => id)),
  ]
  const found = await Promise.all([
    ...idsOf('post').map(getUserThread),
    ...idsOf('diary').map(getUserDiary),
    ...idsOf('answer').map(getUserAnswer),
    getUserCommend(idsOf('comment')),
    getUserRepley(idsOf('reply')),
  ])
  return rows.map((row) => ({ ...row, ...found.flat().find((liked) => liked?.id === row.id) }))
}

type Liked = Pick<LikeRow, 'id' | 'text'> & Partial<Pick<LikeRow, 'kind' | 'ask_id'>>

async function getUserThread(id: string): Promise<Liked | undefined> {
  const thread = await (id.startsWith('f')
    ? requestBody('getViewInfo', { category: 0, infoId: id }, QUIETLY)
    : requestBody('viewThread', { threadId: id }, QUIETLY))
  const kind = thread?.type === newThreadType.VIDEO ? 'video' : 'post'
  return thread && { id, kind, text: thread.title || oneLine(thread.contentHtml) }
}

async function getUserDiary(id: string): Promise<Liked | undefined> {
  const entry = await requestBody('diaryDetail', { diary_id: id, circle_id: '', is_desc: 0 }, QUIETLY)
  return entry && { id, text: entry.title || oneLine(entry.content_html) }
}

async function getUserAnswer(id: string): Promise<Liked | undefined> {
  const answer = await requestBody('viewAnswer', { answer_id: id, sort_type: 1 }, QUIETLY)
  return answer && { id, ask_id: answer.ask_id, text: oneLine(answer.contentHtml) }
}

async function getUserCommend(ids: string[]): Promise<Liked[]> {
  if (!ids.length) return []
  const body = await requestBody('viewSpecialComments', { special_comments_list: ids }, QUIETLY)
  return (body?.comments_list ?? []).map(({ commentId, contentHtml, thumbnails }) => ({
    id: commentId,
    text: oneLine(contentHtml) + (thumbnails?.length ? '{图片}' : ''),
  }))
}

async function getUserRepley(ids: string[]): Promise<Liked[]> {
  if (!ids.length) return []
  const body = await requestBody('viewSpecialCommentsReply', { special_reply_list: ids }, QUIETLY)
  return (body?.reply_list ?? []).map(({ replyId, contentHtml }) => ({ id: replyId, text: contentHtml }))
}

/** Opens what was liked, or what a liked comment or reply stands under, at that comment. */
export const goToDetailPage = oneAtATime(async (like: LikeRow) => {
  const target = like.threadId || like.id
  if (target.startsWith('s')) openAnswer(target, like.ask_id, { isBack: 1, isOther: 1 })
  else if (target.startsWith('q')) openQuestion(target)
  else if (target.startsWith('d')) await openDiaryEntry(target, like.floor)
  else await openLikedThread(target, like)
})

async function openLikedThread(target: string, { id, threadType, floor }: LikeRow) {
  const thread = await requestBody('viewThread', { threadId: target })
  if (!thread) return
  const isVideo = thread.type === newThreadType.VIDEO
  if (isVideo && target === id) return void push('/community/video/video-details', { id })

  const comments = await countComments(target)
  const place = { source: 'notice', comments, commendId: id, floor }
  if (isVideo) void push('/community/video/video-details', { id: target, ...place })
  else goArticleDetail(target, threadType === 1 ? { ...place, type: threadType } : { comments, floor })
}

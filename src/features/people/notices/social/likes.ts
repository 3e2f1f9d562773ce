/*
 * Finds the content that a like belongs to and opens it by the first letter of its id. Answers,
 * questions and diary entries open directly, while a thread must first be requested to learn
 * whether it is a video.
 */
import { requestBody } from '@/core/client/requests'
import { countComments } from '@/core/content/comments/countComments'
import { openDiaryEntry } from '@/core/content/diaries/openDiaryEntry'
import { newThreadType } from '@/core/content/enums'
import { goArticleDetail, openAnswer, openQuestion } from '@/core/content/threads/openThread'
import { oneAtATime } from '@/core/use/oneAtATime'
import { push } from '@/kit/pages'
import type { LikeRow } from './useQuotes'

/** Opens what was liked, or what a liked comment or reply stands under, at that comment. */
export const goToDetailPage = oneAtATime(async (like: LikeRow) => {
  // A like without a threadId, or with an empty one, is opened by its own id.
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
  // Equal ids mean that the video itself was liked, so there is no comment to point at and no
  // count to fetch.
  if (isVideo && target === id) return void push('/community/video/video-details', { id })

  const comments = await countComments(target)
  // A video gets the whole place; another thread gets it only with threadType 1, else just the
  // count and floor.
  const place = { source: 'notice', comments, commendId: id, floor }
  if (isVideo) void push('/community/video/video-details', { id: target, ...place })
  else goArticleDetail(target, threadType === 1 ? { ...place, type: threadType } : { comments, floor })
}

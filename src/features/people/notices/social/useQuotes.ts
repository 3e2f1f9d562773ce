/*
 * Fetches the words of liked content after its rows are shown and merges them into those rows.
 * quote queues a page of notices, load turns the ones without a text into requests, and the
 * answers land by id in a reactive map. rowOf reads that map, so a rendering that calls it updates
 * when a quote arrives.
 */
import { reactive } from 'vue'
import { requestBody } from '@/core/client/requests'
import { articleClass, newThreadType } from '@/core/content/enums'
import { tryToLoad } from '@/core/use/tryToLoad'
import { usePageSignal } from '@/core/use/usePageSignal'
import { oneLine } from '../parts/oneLine'
import type { LikeNotice } from '../records'
import type { ContentKind } from './myContent'

export interface LikeRow extends LikeNotice {
  kind: ContentKind
  isDeleted: boolean
  /** Of what was liked: nothing while it is on its way, '' where it could not be fetched */
  text?: string
  /**
   * The question of a liked answer, known only after the answer was fetched. goToDetailPage passes
   * it on.
   */
  ask_id?: string
}

/**
 * Only threads bring a kind, since the notice's type alone does not tell a video from a post.
 */
type Quote = Pick<LikeRow, 'id' | 'ask_id'> & { text: string; kind?: ContentKind }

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

const kindOf = ({ type }: LikeNotice) => KINDS[type] ?? 'post'

const isDeleted = (notice: LikeNotice) => Boolean(notice.threadId_delete || notice.commendId_delete || notice.id_delete)

/**
 * A notice only names what was liked. Its words follow once the rows stand, in one request after the other, so that the
 * next rows, or another page, wait for one at most. A request that fails costs only its own rows.
 */
export function useQuotes() {
  const quotes = reactive(new Map<string, Quote>())
  const closed = usePageSignal()
  let latest = Promise.resolve()

  async function load(notices: LikeNotice[]) {
    // A stored '' counts as missing too, so a text that could not be fetched is asked for again by
    // a later quote.
    const missing = notices.filter((notice) => !isDeleted(notice) && !quotes.get(notice.id)?.text)
    for (const request of requestsFor(missing)) {
      // Checked before each request, so closing the page drops the rest of the queue.
      if (closed.aborted) return
      const found = (await tryToLoad(request)) ?? []
      // A request gives one quote, a list or nothing; flat makes a plain list of each.
      for (const quote of [found].flat()) quotes.set(quote.id, quote)
    }
    // Marks what was tried without result, so that its row no longer looks as if it were loading.
    for (const { id } of missing) if (!quotes.has(id)) quotes.set(id, { id, text: '' })
  }

  return {
    quote(notices: LikeNotice[]) {
      // Chaining lets this page filter against the quotes that the page before has found, so
      // shared ids with a text are not requested twice.
      latest = latest.then(() => load(notices))
    },
    // The quote is spread last, so that a fetched 'video' replaces the 'post' that kindOf falls
    // back to.
    rowOf: (notice: LikeNotice): LikeRow => ({
      ...notice,
      kind: kindOf(notice),
      isDeleted: isDeleted(notice),
      ...quotes.get(notice.id),
    }),
  }
}

/**
 * Gives functions and not promises, so nothing is sent until load reaches it. Posts, diaries and
 * answers cost one request per id, while comments and replies share one per kind.
 */
function requestsFor(notices: LikeNotice[]): (() => Promise<Quote | Quote[] | undefined>)[] {
  const idsOf = (kind: ContentKind) => [...new Set(notices.filter((one) => kindOf(one) === kind).map(({ id }) => id))]
  return [
    ...idsOf('post').map((id) => () => getUserThread(id)),
    ...idsOf('diary').map((id) => () => getUserDiary(id)),
    ...idsOf('answer').map((id) => () => getUserAnswer(id)),
    () => getUserCommend(idsOf('comment')),
    () => getUserRepley(idsOf('reply')),
  ]
}

const QUIETLY = { showError: false }

async function getUserThread(id: string): Promise<Quote | undefined> {
  // Ids with an f are read through another request, but both answers are used alike.
  const thread = await (id.startsWith('f')
    ? requestBody('getViewInfo', { category: 0, infoId: id }, QUIETLY)
    : requestBody('viewThread', { threadId: id }, QUIETLY))
  const kind = thread?.type === newThreadType.VIDEO ? 'video' : 'post'
  return thread && { id, kind, text: thread.title || oneLine(thread.contentHtml) }
}

async function getUserDiary(id: string): Promise<Quote | undefined> {
  const entry = await requestBody('diaryDetail', { diary_id: id, circle_id: '', is_desc: 0 }, QUIETLY)
  return entry && { id, text: entry.title || oneLine(entry.content_html) }
}

async function getUserAnswer(id: string): Promise<Quote | undefined> {
  const answer = await requestBody('viewAnswer', { answer_id: id, sort_type: 1 }, QUIETLY)
  return answer && { id, ask_id: answer.ask_id, text: oneLine(answer.contentHtml) }
}

async function getUserCommend(ids: string[]): Promise<Quote[]> {
  // With no ids there is nothing to ask, and the request is skipped.
  if (!ids.length) return []
  const body = await requestBody('viewSpecialComments', { special_comments_list: ids }, QUIETLY)
  // An id that the server leaves out gets no quote here; load then gives it ''.
  return (body?.comments_list ?? []).map(({ commentId, contentHtml, thumbnails }) => ({
    id: commentId,
    text: oneLine(contentHtml) + (thumbnails?.length ? '{图片}' : ''),
  }))
}

async function getUserRepley(ids: string[]): Promise<Quote[]> {
  if (!ids.length) return []
  const body = await requestBody('viewSpecialCommentsReply', { special_reply_list: ids }, QUIETLY)
  return (body?.reply_list ?? []).map(({ replyId, contentHtml }) => ({ id: replyId, text: contentHtml }))
}

import { checkRsp, ignoreNoAnswer, requestBody, requestReply, submit } from '@/core/client/requests'
import { postImage } from '@/core/client/upload'
import type { ThreadDetail, ThreadInfo } from '@/core/content/records'
import { TipNetworkError } from '@/core/phone/nativeBridge'
import { spliceDomainUrl } from '@/core/server/config'
import { sensitiveWords } from '@/core/tables/texts'
import { toast } from '@/kit/overlays'
import type { NewComment } from './commands'
import { CCategoryNewsList, CFollowedNewsList } from './newsLists'

// The lists of the categories, which all screens share

const lists = new Map<string, CCategoryNewsList>()

function listOf(id: string | number) {
  const list = lists.get(String(id)) ?? new CCategoryNewsList(id)
  lists.set(String(id), list)
  return list
}

const FOLLOWED = 1

/** Not used yet. */
export function setFollowedCategory(category: { id: number }) {
  if (category.id === FOLLOWED) lists.set(String(FOLLOWED), new CFollowedNewsList(category))
}

/** Not used yet. The next page of a category, or the first one anew; null when there is none. */
export async function requireNewsList(id: string | number, refresh = false): Promise<ThreadInfo[] | null> {
  const list = listOf(id)
  if (refresh) list.clean()
  return (await list.load()) === 'added' ? list.getList() : null
}

/** The page at an anchor, and 1 when it was the last; nothing when it could not be loaded. */
export async function requireNewsListAnchor(
  id: string | number,
  anchor = '',
  sort_type = 0,
): Promise<[page: ThreadInfo[], isFinish: number] | undefined> {
  const list = listOf(id)
  if (!anchor) list.clean()
  Object.assign(list, { anchor, sort_type })
  const result = await list.load()
  if (result === 'failed') return
  return result === 'added' ? [list.getList()!, list.is_finish] : [[], 1]
}

/** Not used yet. */
export function cleanNewsList() {
  for (const list of lists.values()) list.clean()
}

/** Not used yet. Adds the entries that the list doesn't hold yet. */
export function appendThreadFilterDup<Entry extends { id?: string; threadId?: string }>(list: Entry[], more: Entry[]) {
  const keyOf = ({ id, threadId }: Entry) => id ?? threadId
  const known = new Set(list.map(keyOf))
  list.push(...more.filter((entry) => !known.has(keyOf(entry))))
  return list
}

// Threads

/** A thread, or the code for which there is none; no code when no answer came. */
export async function getNewsDetail(threadId: string): Promise<ThreadDetail | { error_code?: number }> {
  const reply = await requestReply('viewThread', { threadId }).catch(ignoreNoAnswer)
  return checkRsp(reply) ? reply.body : { error_code: reply?.retcode }
}

/** Not used yet. A thread; nothing when it could not be loaded. */
export const getNewsThreadDetail = (threadId: string) => requestBody('viewThread', { threadId })

/**
 * Not used yet. Comments on an article, a diary or a thread, with a picture of the phone if one is given. Nothing when
 * that failed.
 */
export async function postCommentNews(id: string, contentHtml: string, category: string | number, picture = '') {
  const thumbnails = await postImage(await spliceDomainUrl('upLoadCommentReplyDomain'), picture)
  if (thumbnails === '') return // the user has been told that the picture was refused
  if (picture && !thumbnails.length) return void TipNetworkError()
  const body = await submitComment(id, category, { contentHtml, thumbnails })
  if (body) toast({ title: '回复成功' })
  return body
}

async function submitComment(id: string, category: string | number, comment: NewComment) {
  const refusal = await sensitiveWords()
  if (id.startsWith('f')) return submit('viewCommentFeeds', { category, id, ...comment }, refusal)
  if (id.startsWith('d')) return submit('commentDiary', { id, ...comment }, refusal)
  return submit('comment_thread', { category, threadId: id, ...comment, pictures: comment.thumbnails }, refusal)
}

/** Not used yet. */
export const queryCommentInfo = (id: string) => requestBody('queryCommentById', { id })

// The floors of a thread

export const FLOORS_OF_A_PAGE = 20

/** A page of floors: "" or the number of pages before it as the anchor. */
export function getThreadReplyList(
  thread_id: string,
  anchor: string,
  sort_key: string,
  sort_value: number,
  only_uid = '',
) {
  const order = { sort_key, sort_value, only_uid }
  return requestBody('threadReplyList', { thread_id, anchor, essence: 0, ...order, page_size: FLOORS_OF_A_PAGE })
}

export async function getHotThreadReplyList(thread_id: string) {
  const best = { anchor: '', essence: 1, sort_key: '', sort_value: 0, only_uid: '' } as const
  return (await requestBody('threadReplyList', { thread_id, ...best, page_size: FLOORS_OF_A_PAGE }))?.list
}

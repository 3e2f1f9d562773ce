import { postImage } from '@/core/content/clientThread'
import type { ThreadInfo } from '@/core/content/records'
import { sensitiveWords } from '@/core/format/text'
import { TipNetworkError } from '@/core/phone/nativeBridge'
import { checkRsp, command, type HttpResponse, sendRequest } from '@/core/server/client'
import { spliceDomainUrl } from '@/core/server/config'
import { toast } from '@/kit/overlays'
import { CCategoryNewsList, CFollowedNewsList } from './newsLists'

// The lists of the categories, which all screens share

const lists = new Map<string, CCategoryNewsList>()

function listOf(id: string | number) {
  const list = lists.get(String(id)) ?? new CCategoryNewsList(id)
  lists.set(String(id), list)
  return list
}

const FOLLOWED = 1

export function setFollowedCategory(category: { id: number }) {
  if (category.id === FOLLOWED) lists.set(String(FOLLOWED), new CFollowedNewsList(category))
}

/** The next page of a category, or the first one anew; null when there is none. */
export async function requireNewsList(id: string | number, refresh = false): Promise<ThreadInfo[] | null> {
  const list = listOf(id)
  if (refresh) list.clean()
  return (await list.load()) ? list.getList() : null
}

/** The page at an anchor, and 1 when it was the last. */
export async function requireNewsListAnchor(
  id: string | number,
  anchor = '',
  sort_type = 0,
): Promise<[page: ThreadInfo[], isFinish: number]> {
  const list = listOf(id)
  if (!anchor) list.clean()
  Object.assign(list, { anchor, sort_type })
  return (await list.load()) ? [list.getList()!, list.is_finish] : [[], 1]
}

export function cleanNewsList() {
  for (const list of lists.values()) list.clean()
}

/** Adds the entries that the list doesn't hold yet. */
export function appendThreadFilterDup<Entry extends { id?: string; threadId?: string }>(list: Entry[], more: Entry[]) {
  const keyOf = ({ id, threadId }: Entry) => id ?? threadId
  const known = new Set(list.map(keyOf))
  list.push(...more.filter((entry) => !known.has(keyOf(entry))))
  return list
}

// Threads

const bodyOf = <Body>(response: HttpResponse<Body> | null) => (checkRsp(response?.data) ? response.data.body : null)

const askForThread = <Detail>(threadId: string) =>
  sendRequest<Detail>(command.viewThread, { threadId }).catch(() => null)

/** A thread, or the code for which there is none; no code when no answer came. */
export async function getNewsDetail<Detail>(threadId: string): Promise<Detail | { error_code?: number }> {
  const response = await askForThread<Detail>(threadId)
  return bodyOf(response) ?? { error_code: response?.data.retcode }
}

/** A thread, or an empty record */
export async function getNewsThreadDetail<Detail extends object>(threadId: string): Promise<Partial<Detail>> {
  return bodyOf(await askForThread<Detail>(threadId)) ?? {}
}

/** Comments on an article, a diary or a thread, with a picture of the phone if one is given. '' when that failed. */
export async function postCommentNews<Reply>(
  id: string,
  contentHtml: string,
  category: string | number,
  picture = '',
): Promise<Reply | ''> {
  const thumbnails = await postImage(await spliceDomainUrl('upLoadCommentReplyDomain'), picture)
  const isPictureLost = picture && !thumbnails.length
  if (isPictureLost) {
    if (thumbnails !== '') TipNetworkError() // a refusal has been told
    return ''
  }
  const body = bodyOf(await sendRequest<Reply>(...commentOn(id, category, { contentHtml, thumbnails })))
  toast({ title: body ? '回复成功' : await sensitiveWords() })
  return body ?? ''
}

function commentOn(
  id: string,
  category: string | number,
  comment: { contentHtml: string; thumbnails: unknown },
): [path: string, data: object] {
  if (id.startsWith('f')) return [command.viewCommentFeeds, { category, id, ...comment }]
  if (id.startsWith('d')) return [command.commentDiary, { id, ...comment }]
  return [command.comment_thread, { category, threadId: id, ...comment, pictures: comment.thumbnails }]
}

export async function queryCommentInfo<Comment>(id: string): Promise<Comment | null> {
  return bodyOf(await sendRequest<Comment>(command.queryCommentById, { id }))
}

// The floors of a thread

export interface FloorPage<Floor> {
  /** The number of this page */
  anchor: string
  list: Floor[]
  total_num: number
}

const FLOORS = 20

async function loadFloors<Floor>(thread_id: string, order: object) {
  const data = { thread_id, essence: 0, page_size: FLOORS, ...order }
  return bodyOf(await sendRequest<FloorPage<Floor>>(command.threadReplyList, data))
}

/** A page of floors: "" or the number of pages before it as the anchor. */
export const getThreadReplyList = <Floor>(
  thread_id: string,
  anchor: string,
  sort_key: string,
  sort_value: number,
  only_uid = '',
) => loadFloors<Floor>(thread_id, { anchor, sort_key, sort_value, only_uid })

export async function getHotThreadReplyList<Floor>(thread_id: string): Promise<Floor[] | null> {
  const order = { anchor: '', essence: 1, sort_key: '', sort_value: 0, only_uid: '' }
  return (await loadFloors<Floor>(thread_id, order))?.list ?? null
}

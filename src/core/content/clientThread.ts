import { stringToJsonObject } from '@/core/format/jsonParser'
import { getUpImageFullUrl } from '@/core/format/pictures'
import { sensitiveWords } from '@/core/format/text'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { alertErrorString } from '@/core/server/errorText'
import { upload } from '@/kit/io/http'
import { toast } from '@/kit/overlays'

type Anchor = string | number

/** The body of the reply; nothing after a failing one, which the user is told about. */
async function readBody<Body>(path: string, data: object): Promise<Body | undefined> {
  const { data: reply } = await sendRequest<Body>(path, data)
  if (checkRsp(reply)) return reply.body
  alertErrorString(reply.retcode)
  return undefined
}

async function passBody<Body>(path: string, data: object, callback: (body: Body) => void) {
  const body = await readBody<Body>(path, data)
  if (body) callback(body)
}

export function viewThreadList<Body>(category: number, anchor: Anchor, callback: (body: Body) => void) {
  return passBody(command.viewCate, { category, anchor }, callback)
}

export function viewFocusThreadList<Body>(anchor: Anchor, callback: (body: Body) => void) {
  return passBody(command.focusThreadList, { anchor }, callback)
}

export function viewSchoolTagThreadList<Body>(
  tagId: number,
  infoType: number,
  anchor: Anchor,
  callback: (body: Body) => void,
) {
  return passBody(command.getSchoolThreadsListByTag, { tagId, anchor, info_type: infoType }, callback)
}

interface ThreadBody {
  title: string
  contentHtml: string
  timestamp: number
  category: number
  author_info: { uid?: string; name?: string; portrait?: string }
  tag_school: unknown[]
  tag_dist: unknown[]
}

/** A thread without content stands for one that could not be read. */
export async function viewThread(threadId: string) {
  const body = await readBody<ThreadBody>(command.viewThread, { threadId })
  const author = body?.author_info
  return {
    title: body?.title ?? '',
    contentHtml: body?.contentHtml ?? '',
    timestamp: body?.timestamp ?? 0,
    category: body?.category ?? 0,
    authorInfo: author ? { ...author, portrait: getUpImageFullUrl(author.portrait) } : {},
    tag_school: body?.tag_school ?? [],
    tag_dist: body?.tag_dist ?? [],
  }
}

/** A page of the comments of a feed article (page type 0) or of anything else (1). */
export async function viewCommentList<Comment>(
  pageId: string,
  pageType: number | string,
  anchor: Anchor,
): Promise<{ comments_list?: Comment[]; anchor?: Anchor }> {
  const data = { pageId, anchor, pageType: Number(pageType) }
  return (await readBody<{ comments_list: Comment[]; anchor?: Anchor }>(command.viewCommentsList, data)) ?? {}
}

export interface ViewListBody<Thread> {
  anchor: Anchor
  info_list: Thread[]
  is_finish?: number
}

export async function viewViewList<Thread>(
  category: number | string,
  anchor: Anchor,
  sortType = 0,
): Promise<ViewListBody<Thread> | null> {
  const data = { category, anchor, sort_type: sortType }
  const reply = await sendRequest<ViewListBody<Thread>>(command.getViewInfoList, data)
  return checkRsp(reply.data) ? reply.data.body : null
}

/**
 * Uploads a picture: a list with its stored path, an empty list when nothing was stored, or "" when the server refused
 * it, which the user is told. A caller that had a picture and gets an empty list must not go on as if it was sent.
 */
export async function postImage(uploadAddress: string, filePath: string): Promise<string[] | ''> {
  if (!filePath) return []
  const reply = await upload({ url: uploadAddress, path: filePath, name: 'image777' }).catch(() => null)
  if (reply?.statusCode !== 200) return []

  const stored = stringToJsonObject(reply.data)
  const path: unknown = Array.isArray(stored) ? stored[0] : undefined
  if (typeof path !== 'string' || !path) return []
  if (path.includes('errcode')) {
    toast({ title: await sensitiveWords(), icon: 'none' })
    return ''
  }
  return [path]
}

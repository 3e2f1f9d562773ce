import { requestBody } from '@/core/client/requests'
import type { BodyOf } from '@/core/server/contract'
import { getUpImageFullUrl } from '@/core/server/pictures'

/** Not used yet. */
export const viewThreadList = (category: number, anchor: string) => requestBody('viewCate', { category, anchor })

/** Not used yet. */
export const viewFocusThreadList = (anchor: string) => requestBody('focusThreadList', { anchor })

/** Not used yet. */
export const viewSchoolTagThreadList = (tagId: number, infoType: number, anchor: string) =>
  requestBody('getSchoolThreadsListByTag', { tagId, anchor, info_type: infoType })

export const viewViewList = (category: number | string, anchor: string, sortType = 0) =>
  requestBody('getViewInfoList', { category, anchor, sort_type: sortType })

/** Not used yet. A thread without content stands for one that could not be read. */
export async function viewThread(threadId: string) {
  const body = await requestBody('viewThread', { threadId })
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
export async function viewCommentList(
  pageId: string,
  pageType: number | string,
  anchor: string,
): Promise<Partial<BodyOf<'viewCommentsList'>>> {
  return (await requestBody('viewCommentsList', { pageId, anchor, pageType: Number(pageType) })) ?? {}
}

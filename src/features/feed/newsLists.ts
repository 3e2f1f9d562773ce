import { requestBody } from '@/core/client/requests'
import { realThumbnails } from '@/core/content/blocks/covers'
import { eFollowArticleType } from '@/core/content/enums'
import type { FeedPage, ThreadInfo } from '@/core/content/records'
import { viewViewList } from '@/core/content/threads/clientThread'
import { getMyFollowed } from './feedMgr'

/** ended: the server has no further entries; failed: it refused, or its answer was broken or didn't come. */
type LoadResult = 'added' | 'ended' | 'failed'

/** The pages of one category that were loaded, the oldest first. */
export class CCategoryNewsList {
  /** Where the next page starts */
  anchor = ''
  sort_type = 0
  newsList: ThreadInfo[][] = []
  /** 1 after the last page */
  is_finish = 0

  constructor(readonly id: string | number) {}

  get pageNum() {
    return this.newsList.length
  }

  clean() {
    this.anchor = ''
    this.newsList = []
    this.sort_type = 0
  }

  /** Fetches the next page. */
  async load(): Promise<LoadResult> {
    return this.parseLoadResult(await viewViewList(this.id, this.anchor, this.sort_type))
  }

  parseLoadResult(body?: FeedPage): LoadResult {
    if (!body || !Array.isArray(body.info_list)) return 'failed'
    const { anchor, info_list, is_finish = 0 } = body
    if (!info_list.length) return 'ended'
    if (typeof anchor !== 'string') return 'failed'
    this.anchor = anchor
    this.is_finish = is_finish
    for (const entry of info_list) {
      entry.thumbnails = realThumbnails(entry.thumbnails)
      entry.source_type = followReason(entry.author_info.uid, entry.tag_school, entry.ask_id)
    }
    this.newsList.push(info_list)
    return 'added'
  }

  /** A page, counted from 1; without a number the last one. */
  getList(page = this.pageNum): ThreadInfo[] | null {
    return this.newsList[page - 1] ?? null
  }
}

/** Why content concerns the user at this moment: one of eFollowArticleType */
export function followReason(author: string, schoolTags: number[] = [], askId = ''): number {
  const { askList, authorList, schoolList } = getMyFollowed()
  if (askList.has(askId)) return eFollowArticleType.question
  if (authorList.has(author)) return eFollowArticleType.user
  const isOfSchool = schoolList.some(({ id }) => schoolTags.includes(id))
  return isOfSchool ? eFollowArticleType.tagShool : eFollowArticleType.defaultType
}

/** What the user follows */
export class CFollowedNewsList extends CCategoryNewsList {
  constructor(readonly category: { id: number }) {
    super(category.id)
  }

  override async load(): Promise<LoadResult> {
    return this.parseLoadResult(await requestBody('getViewFollowedInfoList', { anchor: this.anchor }))
  }
}

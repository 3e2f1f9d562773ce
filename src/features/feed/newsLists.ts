import { type ViewListBody, viewViewList } from '@/core/content/clientThread'
import { eFollowArticleType } from '@/core/content/enums'
import type { ThreadInfo } from '@/core/content/records'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { getMyFollowed } from './feedMgr'

type ListBody = ViewListBody<ThreadInfo>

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

  /** Fetches the next page; false when there was none. */
  async load(): Promise<boolean> {
    return this.parseLoadResult(await viewViewList<ThreadInfo>(this.id, this.anchor, this.sort_type))
  }

  parseLoadResult(body: Partial<ListBody> | null): boolean {
    const { anchor, info_list, is_finish = 0 } = body ?? {}
    if (typeof anchor !== 'string' || !info_list?.length) return false
    this.anchor = anchor
    this.is_finish = is_finish
    for (const entry of info_list) {
      entry.thumbnails = (entry.thumbnails ?? []).filter((picture) => picture && picture !== 'null')
      entry.source_type = followReason(entry.author_info.uid, entry.tag_school, entry.ask_id)
    }
    this.newsList.push(info_list)
    return true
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

  override async load(): Promise<boolean> {
    const { data } = await sendRequest<ListBody>(command.getViewFollowedInfoList, { anchor: this.anchor })
    return this.parseLoadResult(checkRsp(data) ? data.body : null)
  }
}

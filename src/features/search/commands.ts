/*
 * Types the search requests and the records they find, and adds them to the server contract, so
 * that the name of a request settles its data and its reply. The paged replies carry an `anchor`,
 * which goes into the next request to get the page that follows.
 */
import type { AuthorInfo, CircleInfo, ThreadInfo } from '@/core/content/records'
import type { eContentType } from './enums'

type ContentTypes = typeof eContentType

/**
 * A video has its id in `id`, where other content has `threadId`; `videoCard` copies it back for
 * the feed.
 */
export type FoundVideo = Omit<ThreadInfo, 'threadId'> & { id: string }

/**
 * `content_type` tells the cases apart: 5 narrows to a FoundVideo, 1, 2 or 3 to a ThreadInfo.
 */
export type FoundContent =
  | (ThreadInfo & { content_type: ContentTypes['thread' | 'feedArticle' | 'question'] })
  | (FoundVideo & { content_type: ContentTypes['video'] })

export interface FoundCircle extends CircleInfo {
  /** 1 when the user follows it */
  is_focus: number
}

export interface Search {
  search_key: string
  anchor: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /** `type` is a HotSearchType, or NO_HOT_WORDS. */
    searchRecommendList: Reading<{ keyword: string; type: number }, { search_word_list: string[] }>
    cmdSearchContentList: Reading<Search & { circle?: string }, { content_list?: FoundContent[]; anchor: string }>
    cmdSearchVideoThreadList: Reading<Search, { thread_list: FoundVideo[]; anchor: string }>
    searchUser: Reading<Search, { user_list: AuthorInfo[]; anchor: string }>
    /** Only the first page recommends circles. */
    cmdSearchCircle: Reading<
      Search & { limit: number },
      { circle_list: FoundCircle[]; recommend_list?: FoundCircle[]; anchor: string }
    >
  }
}

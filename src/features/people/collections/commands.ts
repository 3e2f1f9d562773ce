import type { ThreadInfo } from '@/core/content/records'

/** `tag_content` are the content tags of a diary book. */
export type CollectedEntry = ThreadInfo & { tag_content?: unknown[] }

export interface CollectionPage {
  anchor: string
  /** Over all pages */
  total_count: number
}

/** An empty `author_id` stands for the user. */
interface CollectionQuery {
  anchor: string
  author_id: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /** `type_list` holds values of newThreadType. */
    myFavInfo: Reading<CollectionQuery & { type_list: number[] }, CollectionPage & { info_list: CollectedEntry[] }>
    myFavAnswer: Reading<{ anchor: string }, CollectionPage & { list: CollectedEntry[] }>
    myFavDiaryBook: Reading<CollectionQuery, CollectionPage & { diary_book_list: CollectedEntry[] }>
  }
}

export {}

declare module '@/core/app/temporaryConfig' {
  interface TemporaryValues {
    /** Set along with deletFeeds, for the list of a diary book; with `isComment`, for a user's list of replies */
    deletDiary: { isRefresh: boolean; index: number; isComment?: 1 }
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    reading: 'article_associate_title' | 'feed_no_edit'
  }
}

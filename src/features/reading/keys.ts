export {}

declare module '@/core/user/userConfig' {
  interface TemporaryValues {
    /** Set along with deletFeeds, for the list of a diary book */
    deletDiary: { isRefresh: boolean; index: number }
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    reading: 'article_associate_title' | 'feed_no_edit'
  }
}

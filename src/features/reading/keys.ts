export {}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** Set along with deletFeeds, and with `isComment` for a reply. Not read yet: lists learn it by `noteGone`. */
    deletDiary: { isRefresh: boolean; index: number; isComment?: 1 }
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    reading: 'article_associate_title' | 'feed_no_edit'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/pages/index/news/news': {
      id: string
      index?: number
      category?: number | string
      floor?: number
      /** An entry of a diary book */
      form?: 'diary'
      bid?: string
      circle_id?: string
      is_desc?: number | string
      source?: string
      share?: 1
      share_uid?: string
      url_share_user_id?: string
      scene?: string
      /** These are told along, and the page reads none of them. */
      comments?: number
      likes?: number
      from?: string
      come_from?: string
      formType?: number
      goodId?: string
      commendId?: string
      type?: number | string
      isComment?: 1
    }
  }
}

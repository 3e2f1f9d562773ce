import type { FeedItem } from './records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** Ids of the content that was opened from a card */
    haveRead: string[]
    /** What the card that opened an article leaves for its page, to be shown at once */
    openedCard: Pick<FeedItem, 'id' | 'title' | 'author_info'>
    /** The question or answer that was opened from a list */
    currSelectAnswers: FeedItem
    /** Set when the user has deleted an article; `index` is its place in the list that opened it. */
    deletFeeds: { isRefresh: boolean; index: number; isShowTip?: boolean }
    /** Set along with deletFeeds. Not read yet: lists learn it by `noteGone`. */
    deletAnswers: { isRefresh: boolean; id: string }
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    feed:
      | 'feed_interest_channel'
      | 'feed_enter_channel'
      | 'forum_sector_drag'
      | 'feed_compile'
      | 'feed_finish'
      | 'feed_recommend_channel'
      | 'feed_add_channel'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/pages/index/editFeedsChannel/editFeedsChannel': { lastid?: string }
    '/community/thread_list/thread_list': { category?: string }
    '/community/thread_list/school_tag_list': { schoolTag?: string }
  }
}

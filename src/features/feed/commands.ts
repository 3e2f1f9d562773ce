import type { FloorReply } from '@/core/content/comments/records'
import type { FeedPage } from '@/core/content/records'
import type { Flag } from '@/core/server/contract'
import type { FeedChannelInfo } from '@/core/start/records'

export interface NewComment {
  contentHtml: string
  /** Paths of uploaded pictures */
  thumbnails: string[]
}

type Category = string | number

interface FloorQuery {
  thread_id: string
  /** The number of pages before the one that is asked for; "" for the first */
  anchor: string
  /** 1 asks for the best floors alone. */
  essence: Flag
  sort_key: string
  sort_value: number
  /** Only the floors of this user; "" for those of all */
  only_uid: string
  page_size: number
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdIsShowFocusList: Reading<Nothing, { is_focus_list: number }>
    getViewFollowedInfoList: Reading<{ anchor: string }, FeedPage>
    cmdReadFromRecommend: Command<{ thread_id: string }>

    getChannels: Reading<Nothing, { feeds_channels: FeedChannelInfo[] }>
    setChannels: Command<{ feeds_channels: number[] }>
    /** The channels that the user has added to the first ones */
    getActiveCategories: Reading<Nothing, { categories: number[] }>
    activeSetCategories: Command<{ categories: number[] }>
    getSchoolTags: Reading<Nothing, { school_tags: number[] }>
    setSchoolTags: Command<{ school_tags: number[] }>

    viewCommentFeeds: Command<NewComment & { category: Category; id: string }>
    commentDiary: Command<NewComment & { id: string }>
    comment_thread: Command<NewComment & { category: Category; threadId: string; pictures: string[] }>
    /** The anchor of the answer is the number of its own page. */
    threadReplyList: Reading<FloorQuery, { anchor: string; list: FloorReply[]; total_num: number }>
  }
}

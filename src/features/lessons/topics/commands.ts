import type { ThreadInfo } from '@/core/content/records'
import type { ProductListItem } from '@/features/mall'

/** Whose feeds are meant. `type` is "1" for family education, "2" for the study coach and "3" for a district. */
export type FeedSubject = { type: string; subject: string; unit: string }

/** A tab of any other type lists articles. */
export const feedTabType = { questions: 4, posts: 5, articles: 6, goods: 7 } as const

export interface FamFeedTab {
  id: number | string
  type: number | string
  name: string
}

/** 1 while a child is due to be measured */
export interface GrowthPrompts {
  prompt_hight: number
  prompt_weight: number
}

declare module '@/core/server/contract' {
  interface Commands {
    getFamEduFeedsIdList: Reading<FeedSubject, { content?: FamFeedTab[] }>
    /** A page of a tab. Only an empty page ends it. */
    getFamEduMessages: Reading<
      FeedSubject & { tag_content: number; tag_id: FamFeedTab['id']; anchor: string },
      { content_list: (ThreadInfo | ProductListItem)[]; anchor: string; is_distributor: number }
    >
    comPromptFamEdu: Reading<Nothing, GrowthPrompts>
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The user has gone to write something, so the tabs of a topic begin anew at the next show. */
    isRefreshMess: boolean
  }
}

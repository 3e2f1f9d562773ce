import type { ThreadInfo } from '@/core/content/records'
import type { CreatedVote, LocalVideoInfo } from './records'

declare module '@/core/tables/textIds' {
  interface TextIds {
    publishing:
      | 'post_web_url'
      | 'forum_post_web_tip'
      | 'forum_ask_title_desc'
      | 'forum_post_image_limit'
      | 'forum_post_save_ask'
      | 'feed_sure_noedit'
      | 'post_a_reward'
      | 'reward_sum_one'
      | 'forum_tags'
      | 'forum_sector_mine'
      | 'forum_sector_other'
      | 'commodity_APP_keywords'
      | 'no_related_commodity'
      | 'shop_off_shelves'
      | 'forum_post_success'
      | 'question_post _successful'
      | 'answer_post_successful'
      | 'evaluating_post_success'
      | 'edit_successful'
      | 'bu_neng_fa_tie'
      | 'have_commented_on_the_app'
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** Set once a thread, a question or a video has been published */
    isCreateReview: boolean
    /** The review that was just published, for the page of the goods that `item_id` names */
    cachePostReview: Omit<ThreadInfo, 'source_type'> & { category: number; item_id?: string }
    /** What the video picker leaves behind; '' until a video is chosen */
    selectVideoInfo: LocalVideoInfo | ''
    /** The vote that was just created for a text */
    createdVote: CreatedVote
    /** The bounty that was just paid for a question, in fen */
    reward_amound: number
    /** The answer that was just published, for the page of its question under the post page */
    publishedAnswerId: string
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/community/post/ks-circle-score': { app_id?: string; editorType?: string }
    '/community/post/score-cost': { editorType: number }
    '/community/post/circle': { editorType: number; circle: string }
    '/community/post/associated-goods': { appId?: string }
    '/community/selectCategory/selectCategory': {
      isPublish?: string
      isNeedNavigateBack?: string
      editorType?: string
      selectCategoryId?: string
      category?: string
    }
    '/community/post/post': {
      editorType?: number
      isNeedNavigateBack?: number
      circleFromApp?: string
      questionId?: string
      goodsId?: string
      goodsName?: string
      isEdit?: 1
      articleId?: string
      categoryId?: string
      tagContent?: string
      diary_book_id?: string
      diary_book_title?: string
    }
    '/community/post/post-select': { editorType: number }
  }
}

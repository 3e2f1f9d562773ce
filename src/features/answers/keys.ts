/*
 * Adds this feature's entries to three shared registries by declaration merging: the temporary
 * values, the text ids and the queries of pages. Nothing here runs; it lets the compiler check the
 * names and fields where they are used.
 */
import type { AnswerInfo } from './records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The very rows of the question page that was last on top: the answer page over it changes and removes its own. */
    answerList: AnswerInfo[]
  }
}

/**
 * Merged interfaces can't give one property two types, so the feature's ids stand as a union under
 * a key of their own.
 */
declare module '@/core/tables/textIds' {
  interface TextIds {
    answers: 'answer_bonus_time' | 'feed_sure_delete' | 'forum_question_cant_delete' | 'video_share_wechat_content'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/community/faqs/question-detail/question-detail': {
      questionId: string
      answerId?: string
      index?: number
      category?: number
      isOther?: number
      lastPageRoute?: string
      share?: 1
    }
    '/community/faqs/answer-detail/answer-detail': {
      /**
       * The answer's id is enough: without `questionId`, `useAnswer` takes the `ask_id` of the
       * loaded answer. `sortType`, `isOther` and `isBack` may be text, so they go through Number
       * before they are judged.
       */
      answerId: string
      questionId?: string
      index?: number
      category?: number
      sortType?: number | string
      isOther?: number | string
      isBack?: number | string
      source?: string
      id?: string
      refpleyId?: string
      partitionId?: string
      share?: 1
      url_share_user_id?: string
      scene?: string
    }
    '/community/faqs/invite/invite': { questionId: string; circleId?: string }
    '/community/diary-detail/diary-detail': {
      /**
       * `getSharePath` sets `creator_uid`, `share_uid`, `page_id` and `page_type` together for a
       * promoted book. `tagContent` is encoded JSON, which `writeEntry` decodes.
       */
      book_id: string
      book_title?: string
      index?: number
      categoryId?: number | string
      tagContent?: string
      come_from?: string
      share?: 1
      share_uid?: string
      url_share_user_id?: string
      creator_uid?: string
      page_id?: string
      page_type?: number
    }
    '/community/keep-diary/keep-diary': { app_id?: string; categoryId?: number; isEdit?: 1; bookId?: string }
    '/community/keep-diary/select-course': { app_id: string; id?: string }
    '/community/video/publish-video': { circleFromApp?: string; isEdit?: 1; articleId?: string }
    '/community/video/video-details': Queries['/pages/index/news/news']
    '/community/video/select-video': { post?: 1; reply?: 1; circleFromApp?: string }
  }
}

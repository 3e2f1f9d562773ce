import type { ReplyInfo } from '@/core/content/comments/records'
import type { AppReview, ScoreModel, ScoreValue } from './records'

interface OfReview {
  app_reviews_id: string
}

export interface Place {
  app_id: string
  /** The post that the review came with, or '' */
  page_id: string
}

/** Either `star` or `score_list` */
export interface ReviewContent {
  /** A quick score: 2, 4, 6, 8 or 10. It changes nothing else of a review that is there. */
  star?: number
  score_list?: ScoreValue[]
  content: string
  pic_list: string[]
  cost: number
}

interface ReplyPage {
  reply_list: ReplyInfo[]
  /** The replies that those of the page answer */
  to_reply_list: ReplyInfo[]
  anchor: string
  reply_count: number
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdAppReviewsModelScore: Reading<{ app_id: string }, ScoreModel>
    /** `json_str` holds the sections of the explanation as JSON. */
    cmdScoringSystemQuery: Reading<Nothing, { json_str: string }>

    /** The user's own review of the app; the list is empty without one. */
    cmdAppReviewsMy: Reading<{ app_id: string }, { list?: AppReview[] }>
    cmdAppReviewsDetail: Reading<OfReview, AppReview>
    cmdAppReviewsAdd: Command<ReviewContent & Place, { id: string }>
    cmdAppReviewsUpdate: Command<OfReview & ReviewContent & Partial<Place>, { id: string }>
    cmdAppReviewsUpdateScoreAndCost: Command<
      OfReview & { score_list: ScoreValue[]; page_id: string; cost: number },
      Nothing
    >
    appReviewsDel: Command<OfReview, Nothing>
    cmdAppReviewsLike: Command<{ id: string; is_like: boolean }, Nothing>

    /** `commentId` is the id of the review. */
    cmdViewCommentReply: Reading<{ commentId: string; anchor: string }, ReplyPage>
    /** `ref_id` is the reply that it answers, or ''. */
    cmdReplyReviews: Command<OfReview & { contentHtml: string; ref_id: string }, Nothing>
  }
}

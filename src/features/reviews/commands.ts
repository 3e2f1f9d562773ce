import type { AppReview, Dimension } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    cmdAppReviewsModelScore: Command<{ app_id: string }, { list: Dimension[] }>
    /** The user's own review of the app; the list is empty without one. */
    cmdAppReviewsMy: Command<{ app_id: string }, { list: AppReview[] }>
  }
}

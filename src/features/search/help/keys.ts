import type { FaqItem } from './commands'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The question that the help centre opens */
    feedback_item: FaqItem
    /** The vote on it, on its way back */
    questionList: Pick<FaqItem, 'id' | 'like' | 'dislike'>
  }
}

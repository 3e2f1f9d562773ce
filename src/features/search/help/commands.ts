import type { Flag } from '@/core/server/contract'

export interface FaqItem {
  id: string | number
  title: string
  content: string
  /** The user's own vote */
  like: Flag
  dislike: Flag
}

/** The server has a further type, which the app leaves out. */
export const eFeedbackType = { text: 0, picture: 1 } as const

export interface FeedbackItem {
  /** 1 for the staff, 0 for the user */
  is_edit: number
  /** An eFeedbackType */
  type: number
  /** A text, or the full address of a picture */
  content: string
  ts: number
}

export const MAX_FEEDBACK_LENGTH = 300

declare module '@/core/server/contract' {
  interface Commands {
    getQuestionList: Reading<Nothing, { question_list: FaqItem[] }>
    /** `is_like` names the vote, `state` gives or withdraws it. Giving one withdraws the other. */
    questionLike: Command<{ id: FaqItem['id']; is_like: Flag; state: Flag }>
    /** `contract` tells how to reach the user; the pictures are full addresses. */
    postFeedback: Command<{ content: string; contract: string; picture: string[] }>
    /** The newest first */
    getFeedback: Reading<{ anchor: string; uid: string }, { feedback_list: FeedbackItem[]; anchor: string }>
  }
}

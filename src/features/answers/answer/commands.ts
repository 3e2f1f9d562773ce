import type { AnswerReplyInfo } from '../records.ts'

/** The orders of an answer's replies */
export const replySort = { newest: 1, hottest: 2 } as const

declare module '@/core/server/contract' {
  interface Commands {
    /** With a `target_id` the replies under that reply, with '' those of the answer itself */
    cmdAnswerReplyList: Reading<
      { answer_id: string; anchor: string; page_size: number; sort_type: number; target_id: string },
      { list: AnswerReplyInfo[]; anchor: string; total_num: number }
    >
    /** `contentHtml` is plain text, and `ref_id` the reply that it answers, or ''. */
    answerReply: Command<{ answer_id: string; contentHtml: string; ref_id: string; ts: number }>
    cmdDeleteAnswerReply: Command<{ reply_id: string }>
  }
}

/*
 * Adds the commands for questions and their answers to the server contract by declaration merging,
 * so that their fields and results are typed where they are sent.
 */
import type { AnswerInfo, QuestionInfo } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    viewAsk: Reading<{ ask_id: string }, QuestionInfo>
    answerInvite: Command<{ ask_id: string; uid_list: string[] }>

    /** `sort_type` is one of answerSort. */
    viewAnswer: Reading<{ answer_id: string; sort_type: number }, AnswerInfo>
    viewAskAnswers: Reading<
      { ask_id: string; anchor: string; sort_type: number },
      { answer_list: AnswerInfo[]; anchor: string }
    >
  }
}

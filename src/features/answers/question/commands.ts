import type { AuthorInfo } from '@/core/content/records'
import type { AnswerInfo } from '../records'

/** Somebody who can be invited to answer */
export interface Invitee extends Pick<AuthorInfo, 'uid' | 'name' | 'children'> {
  /** The portrait */
  icon: string
  is_invited: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** The answers that a visitor may read */
    cmdH5AskAnswerList: Reading<{ thread_id: string }, { total_num: number; info_list: AnswerInfo[] }>
    /** `reward` is in fen. */
    setAnswerReward: Command<{ answer_id: string; reward: number }>
    /** `type` 0 asks for those who were active in the circle of late, 1 for those whom the user follows. */
    cmdAskInviteRecomList: Reading<{ type: number; circle: string; ask_id: string }, { list: Invitee[] }>
  }
}

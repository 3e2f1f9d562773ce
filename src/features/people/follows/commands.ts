import type { SchoolBrief } from '@/features/schools'

export interface FollowedAsk {
  id: string
  title: string
  /** 1 when the viewer follows it */
  is_focused: number
  is_reward: number
  /** In fen */
  reward_money: number
  answer_count: number
}

declare module '@/core/server/contract' {
  interface Commands {
    getFocusedAsk: Reading<{ uid: string; anchor: string }, { list: FollowedAsk[]; anchor: string }>
    getSchoolTagsByUid: Reading<{ author_id: string; anchor: string }, { school_tags: number[]; anchor: string }>
    myFocusSchoolList: Reading<{ id_list: string[] }, { schoolInfos: SchoolBrief[] }>
    /** Takes the ids of the entries of cmdQueryMyCircle, not those of their circles. */
    cmdSetMyCircleIndex: Command<{ circle_id_list: string[] }>
  }
}

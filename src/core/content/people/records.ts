import type { AuthorInfo, UserBrief } from '../records'

/** What the user likes, collects, follows and blocks. */
export interface Relations {
  like_list: string[]
  collect_list: string[]
  /** Uids */
  focus_list: string[]
  /** Questions */
  focus_ask_list: { target_id: string }[]
  black_list: UserBrief[]
}

/** One of a user's follows or fans */
export interface FollowUser extends AuthorInfo {
  /** Since when, in Unix seconds */
  timestamp: number
  /** 1 when the viewer follows this user */
  is_focused: number
}

export interface FollowPage {
  user_list: FollowUser[]
  anchor: string
}

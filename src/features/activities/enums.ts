export const eRewardType = { coupon: 1, gold: 2, rmb: 3 } as const

export const eNewbieTaskFinishType = {
  app_login: 1,
  phone_login: 2,
  series_login: 3,
  add_child_file: 4,
  view_family: 5,
  use_calc_height: 6,
  height_log: 7,
  view_study: 8,
  cash_withdrawal: 9,
  ask: 10,
  send_thread: 11,
  send_video: 12,
  send_evaluate: 13,
  send_diary: 14,
  invitation_reg: 15,
  invitation_login: 16,
  buy_physical_goods: 17,
  forward: 18,
  like: 19,
  comment: 20,
  focus: 21,
  collect: 22,
  answer: 23,
  buy_online_edu: 24,
  rate_online_edu: 25,
  consume: 26,
} as const

export const invitationETaskFinishType = { invitation_new_user_browse: 1, invitation_buy: 2 } as const

export const eTaskFinishType = { send_activity_reward: 1 } as const

/** The template of a cash invitation, beside those of eStencilId */
export const CASH_STENCIL = 103

/** The type of a progress that is counted in fen */
export const MONEY_PROGRESS = '1023000'

/** Which records the reward records show */
export const eAward = { cash: 1, gold: 2, invitations: 3 } as const

/** The `task_id` of the reward that belongs to a whole activity */
export const OWN_REWARD = '0'

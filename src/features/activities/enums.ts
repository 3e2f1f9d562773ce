export const eRewardType = { coupon: 1, gold: 2, rmb: 3 } as const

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

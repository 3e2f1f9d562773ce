/**
 * Gives names to the numbers used for news, stencils and tasks for new users, and holds the table
 * of distributor levels. The assertions as const keep each number as a literal type. The table is
 * read by index, so its order matters: getDistributorLevelText(3) takes the fourth entry whatever
 * its level field says, and an entry put in between would shift the names after it.
 */
export const eNewsType = {
  newReply: 1,
  systemNotice: 2,
  newFans: 3,
  newLikes: 4,
  inviteAnswer: 5,
  logistics: 6,
  order: 7,
  shopChat: 8,
  newAnswer: 9,
  collection: 10,
  earnings: 11,
  distribution: 12,
} as const

/**
 * The ids have a gap between 2 and 101, so they can't be worked out from the position of a key.
 */
export const eStencilId = { new_user: 1, invitation_task: 2, invitation_coupon: 101, essay_collection: 102 } as const

/** What a task for new users asks them to do */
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

/** The place of an entry is its level. */
export const distributorLevelInfo = [
  {
    level: 0,
    name: '新手妈妈',
    color: '#3188FF',
    tagIcon: '/static/distributor/level0.png',
    levelIcon: '/static/my/creator/NUM-1.png',
  },
  {
    level: 1,
    name: '精英妈妈',
    color: '#FA5D52',
    tagIcon: '/static/distributor/level1.png',
    levelIcon: '/static/my/creator/NUM-2.png',
  },
  {
    level: 2,
    name: '明星妈妈',
    color: '#FFA91C',
    tagIcon: '/static/distributor/level2.png',
    levelIcon: '/static/my/creator/NUM-3.png',
  },
  {
    level: 3,
    name: '大神妈妈',
    color: '#FA5D52',
    tagIcon: '/static/distributor/level3.png',
    levelIcon: '/static/my/creator/NUM-4.png',
  },
] as const

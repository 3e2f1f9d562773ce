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

export const eStencilId = { new_user: 1, invitation_task: 2, invitation_coupon: 101, essay_collection: 102 } as const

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

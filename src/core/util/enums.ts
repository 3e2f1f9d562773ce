/** The values of an enumeration: `ValueOf<typeof eShareType>`. */
export type ValueOf<Enumeration> = Enumeration[keyof Enumeration]

export const eDeviceSystemType = { Android: 1, IOS: 2 } as const

// Marks and placeholders

/** Kinds of ks-corner-mark. The first is a count or, without one, a dot. */
export const cornerMarkType = { redDot: 0, new: 1, valueUp: 2, up: 3, smallRedDot: 4 } as const

/** Kinds of ks-content-loading-ani */
export const loadingAniType = { text: 0, listItem: 1, listItemWithHeadIcon: 2 } as const

// Goods

export const eProductType = { Substantive: 0, Course: 1, SubstantiveAndVirtual: 2, Virtual: 3 } as const

export const ePageFromType = { goodsDetail: 1, appDetail: 2, supplierTogether: 3 } as const

// Sharing

export const eShareType = {
  wechat: 1,
  friends: 2,
  qq: 3,
  qZone: 4,
  copyUrl: 5,
  poster: 6,
  goodsMaterial: 7,
  tipOffs: 8,
  collect: 9,
  edit: 10,
  delete: 11,
  refresh: 12,
} as const

export const ePosterType = { invite: 1, distributor: 2, good: 3, article: 4, temporary: 5 } as const

export const eMoreFunType = { modify: 1, delete: 2, tipOffs: 3, collect: 4, feedback: 5, refresh: 6 } as const

// Content

/** Kinds of pages and of the content on them; the same numbers as articleClass. */
export const ePageArticleType = {
  Default: 0,
  ThreadArticle: 1,
  ThreadComment: 2,
  ThreadCommentReply: 3,
  FeedsArticle: 4,
  FeedsComment: 5,
  FeedsCommentReply: 6,
  User: 7,
  Ask: 8,
  Answer: 9,
  Diary: 10,
  DiaryBook: 13,
  Reviews: 14,
} as const

/** The `type` of an entry in a list of threads. */
export const newThreadType = { DEFAULT: 0, FEED: 1, VIDEO: 2, DIARY: 3, answer: 4, ASK: 5 } as const

/** The `type` of each of the `items` that a thread is about. */
export const threadItemType = { goods: 1, app: 2 } as const

/** Why an entry concerns the user. */
export const eFollowArticleType = {
  defaultType: -1,
  question: 1,
  answer: 2,
  user: 3,
  comment: 4,
  reply: 5,
  tagShool: 6,
} as const

export const eOperationType = {
  dislike: 1,
  report: 2,
  pullBlack: 3,
  delete: 4,
  edit: 5,
  disapprove: 6,
  manageFocus: 7,
  unfocus: 8,
  unfocusQuestion: 9,
} as const

/** The report reason "其他"; every other reason is a row of the table "report". */
export const eTipOffsType = { other: 0 } as const

// Tool pages and their error reports

export const eUserPageStatusType = {
  defaultType: 1,
  entry: 2,
  tools: 3,
  school: 4,
  file: 5,
  familyEducation: 6,
  learningGuidance: 7,
  houseNearbyShooll: 8,
  shoollHousing: 9,
  shoollHousingRules: 10,
  primaryShoolCounterpart: 11,
  middleShoolCounterpart: 12,
  shoolCounterpartRules: 13,
} as const

export const eErrorFeedbackMainType = { defaultType: 1, tools: 2, entry: 3, school: 4 } as const

export const eErrorFeedbackToolsType = { defaultType: 1, shoolCounterpartTool: 2, studentTool: 3 } as const

export const eAreaTagType = { All: 0, Selection: 1, Auto: 2, ChildFiles: 3 } as const

// Notifications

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

export const eNoticeType = { system: 1 } as const

/** Where a link in a system notice leads. */
export const eQueryType = {
  thread: 1,
  answer: 2,
  ask: 3,
  diary: 4,
  essay_collection_result: 5,
  web_url: 6,
} as const

export const push_notify_type = { community: 1, shop: 2, income: 3, distributor: 4, system: 5 } as const

export const push_notify_sub_type = {
  new_fans: 1,
  like_fav: 2,
  commented: 3,
  invite_answer: 4,
  new_answer: 5,
  focus_user_post: 6,
  order: 7,
  customer: 8,
  new_income: 9,
  incomed: 10,
  distributor: 11,
  system: 12,
} as const

/** The `sub_type` of a push message. */
export const push_notify_info_type = {
  new_fans: 1,
  like: 2,
  collect: 3,
  commented: 4,
  invite_answer: 5,
  new_answer: 6,
  focus_user_post: 7,
  order_fahuo: 8,
  order_qianshou: 9,
  order_tuikuan: 10,
  push_kefu: 11,
  push_income: 12,
  push_income_in: 13,
  push_fenxiao: 14,
  push_system: 15,
} as const

/** What a followed user has posted, as a push message names it. */
export const pushContentDetail = { thread: 1, video: 2, diary_book: 3, diary: 4, question: 5, answer: 6 } as const

// Activities and the distributor programme

export const eStencilId = { new_user: 1, invitation_task: 2, invitation_coupon: 101, essay_collection: 102 } as const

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

export const eDistributorParam = { INVITE_IMG: 1 } as const

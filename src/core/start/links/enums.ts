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

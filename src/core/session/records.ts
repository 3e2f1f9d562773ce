export interface ChildInfo {
  id: string | number
  avatar: string
  nickname: string
  /** Unix seconds */
  birthday: number
  /** 1 boy, 2 girl */
  sex: number
  /** What the user is to the child, such as "妈妈" */
  relation: string
  province: string
  city: string
  district: string
  address_id: string
  /** The school stage */
  stage: string
  is_default: boolean
}

/** What everybody may know of a user. */
export interface PublicProfile {
  uid: string
  name: string
  portrait: string
  badge: string
  fans_num: number
  focus_num: number
  /** How often the user's works were liked and collected */
  likes_num: number
  collected_num: number
  personal_profile: string
  children: Pick<ChildInfo, 'id' | 'sex' | 'birthday'>[]
  count_thread: number
  count_video_thread: number
  count_diary_book: number
  count_answer: number
}

/** How many likes, collects and fans have come since users last saw their own page */
export interface ProfilePrompts {
  prompt_like: number
  prompt_collect: number
  prompt_fans: number
}

/** Asks the server to clear the marks of the balance, of the coins or of the user's page, once it has answered with them. */
export interface SeenMarks {
  is_balance_reset?: 0 | 1
  is_gold_reset?: 0 | 1
  is_prompt_reset?: 0 | 1
}

/** Minutes in the study coach; `type` is 1 for family education and 2 for study courses. */
export interface BrowseTime {
  type: number
  time: number
}

/** The profile as its owner gets it. Amounts of money are in fen. */
export interface UserProfile extends PublicProfile, ProfilePrompts {
  children: ChildInfo[]
  browse_famedu_class_list?: BrowseTime[]
  /** 0 no distributor, 1 a distributor, 2 applied */
  distributor: number
  distributor_forbid_flag: number
  /** Unix seconds */
  distributor_forbid_ts: number
  /** Works for the customer service */
  is_customer: number
  balance: number
  my_balance: number
  /** Unseen changes */
  new_balance: number
  gold: number
  my_gold: number
  new_gold: number
  my_coupon: number
  count_coupon: number
  gift: { price: number }
  has_password: boolean
  /** The bound number with its middle hidden */
  telephone: string
  real_phone: string
  is_phone_edit: number
  is_certification: number
  /** 1 once the user has been to the community tab */
  enter_community?: number
  /** '' when no such account is bound */
  wx_nickname: string
  qq_nickname: string
}

/** What a new user gets for joining */
export interface NewUserReward {
  /** Of a coupon, in yuan */
  value: number
}

export interface Credentials {
  uid: string
  token: string
}

/** What every command that signs a user in answers. */
export interface LoginResult extends Credentials {
  /** 1 when the command made the account */
  is_new: number
  phone: string
  be_invited_reward_list?: NewUserReward[]
}

/** The goods that a distributor shared, and the content page that they were shared from, if any. */
export interface DistributorShare {
  itemId: string
  pageId?: string
  shareUid: string
}

/** Comes with a check of a number against the name of the account's holder. */
export interface PhoneCheck {
  /** How many such checks are left today */
  verify_result_count: number
  real_name: string
}

/** The WeChat account that an authorisation code stands for */
export interface WeChatIdentity {
  nickname: string
  icon: string
}

/** A binding of a WeChat account that waits for the user's consent */
export interface PendingBinding {
  id: string
  extra: WeChatIdentity
  /** The account that has this identity already */
  name?: string
  /** The WeChat name that this account has already */
  nickname?: string
}

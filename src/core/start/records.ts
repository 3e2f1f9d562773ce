/** How much of each kind waits for the user. Where a screen shows only a dot, 1 asks for it. */
export interface Heartbeat {
  /** Seconds until the next beat */
  cooldown: number
  notify_count: number
  /** The dots of the tabs "我的" and "首页" */
  prompt_my: number
  prompt_index: number
  /** The dots of the home tab's quick entries */
  prompt_select: number
  prompt_compare: number
  prompt_children: number
  prompt_activity: number
  prompt_like: number
  prompt_collect: number
  prompt_fans: number
  prompt_ask: number
  prompt_chat: number
  /** 1 asks for a dot, 2 for the word "new" */
  prompt_distributor: number
  prompt_return_pending: number
  to_pay: number
  to_receive: number
  to_comment: number
}

export interface FeedChannelInfo {
  id: number
  title: string
  shortName: string
}

/** The categories that exist, and what the user follows. */
export interface CommunityStart {
  feeds_channels: FeedChannelInfo[]
  label_school: { Id: number; Name_Label: string; Name_Full: string; Id_School: string }[]
  /** Ids of the followed school tags, in the user's order */
  school_tags: number[]
  /** Followed users */
  focus_list: string[]
  /** Followed questions */
  focus_ask_list: { target_id: string }[]
  /** 1 when the feed of what the user follows is offered */
  is_focus_list: number
}

export interface BootAd {
  /** Each ad has a picture for each screen shape. */
  pic_list: { url: string }[][]
  /** The page that a tap opens */
  url: string
}

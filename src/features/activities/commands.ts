export {}

interface ActivityInfo {
  _id: string
  title: string
  /** In Unix seconds */
  end_time: number
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdActivityBaseInfo: Command<Nothing, { list: ActivityInfo[]; is_review: Flag; unread_activity: string[] }>
    /** `type` is of eRewardType. */
    activityNewsTaskIngReward: Command<{ type: number }, { total: number }>
  }
}

export interface PinnedThread {
  id: string
  title: string
  /** One of newThreadType */
  type: number
  /** The book of a diary entry */
  bookid?: string
}

/** What stands over the threads of a circle */
export interface CircleTop {
  title: string
  /** The stored path */
  icon: string
  members: number
  top_list: PinnedThread[]
  /** 1 when it belongs to an education app */
  type: number
  app_id: string
  is_follow: number
  /** How many questions and essence threads it has */
  count_ask: number
  count_good: number
}

declare module '@/core/server/contract' {
  interface Commands {
    circleTopInfo: Reading<{ circle: string }, CircleTop>
    likeCirle: Command<{ circle_id_list: string[]; status: Flag }>
  }
}

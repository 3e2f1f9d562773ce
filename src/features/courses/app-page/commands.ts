import type { ThreadInfo } from '@/core/content/records'

export interface ForumFilter {
  /** "last_reply_ts", "ts", or "" for the server's own order */
  sort_key: string
  /** Values of newThreadType */
  type_list: number[]
  /** 1 for the featured threads only, -1 for all */
  good: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** A page of the threads in an app's circle */
    cmdQueryForumByAppId: Reading<
      ForumFilter & { app_id: string; anchor: string; limit: number },
      { list: ThreadInfo[]; anchor: string }
    >
  }
}

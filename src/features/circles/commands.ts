import type { ThreadDetail } from '@/core/content/records'

declare module '@/core/server/contract' {
  interface Commands {
    /** A feed article */
    getViewInfo: Command<{ infoId: string; category?: number }, ThreadDetail>
  }
}

/*
 * Adds the reading of a feed article to the shared command contract.
 */
import type { ThreadDetail } from '@/core/content/records'

declare module '@/core/server/contract' {
  interface Commands {
    /** A feed article */
    getViewInfo: Reading<{ infoId: string; category?: number }, ThreadDetail>
  }
}

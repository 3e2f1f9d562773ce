/** One line of one order */
export interface LineAddress {
  order_id: string
  item_id: string
  store_id: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /** Stores a buyer's review. `pic` holds upload paths, and `gold` is the coins that it has earned. */
    shopCommentAdd: Command<LineAddress & { content: string; pic: string[] }, { comment_id: string; gold: number }>
  }
}

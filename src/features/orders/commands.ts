export {}

declare module '@/core/server/contract' {
  interface Commands {
    /** How many orders the user has in each state */
    getShopOrderNum: Command<Nothing, { list: { progress: number; num: number }[] }>
  }
}

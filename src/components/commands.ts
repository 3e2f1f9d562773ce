/**
 * Merges two commands into the server contract's `Commands`; the empty export makes this a module,
 * which an augmentation needs.
 */
export {}

declare module '@/core/server/contract' {
  interface Commands {
    sendAuthCode: Command<{ phone: string }>
    searchHotList: Reading<{ type: number }, { hot_search_list: string[] }>
  }
}

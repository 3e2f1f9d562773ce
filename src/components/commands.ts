export {}

declare module '@/core/server/contract' {
  interface Commands {
    sendAuthCode: Command<{ phone: string }>
    searchHotList: Command<{ type: number }, { hot_search_list: string[] }>
  }
}

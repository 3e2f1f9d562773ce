export {}

declare module '@/core/server/contract' {
  interface Commands {
    shopGetParam: Command<{ id_list: string[] }, { list: { id: string; value: string }[] }>
  }
}

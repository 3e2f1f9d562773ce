export {}

declare module '@/core/server/contract' {
  interface Commands {
    likeCirle: Command<{ circle_id_list: string[]; status: Flag }>
  }
}

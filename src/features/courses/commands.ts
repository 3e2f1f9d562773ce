import type { OnlineApp } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    shopOnlineAppDetail: Command<{ app_id: string; is_self_filter: Flag }, OnlineApp>
  }
}

import type { BootAd, CommunityStart, Heartbeat } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** `hide` is 1 while the app is in the background. */
    heartBeat: Command<{ hide?: Flag }, Heartbeat>
    cmdCommunityInit: Command<Nothing, CommunityStart>
    bootAd: Command<{ client: number }, BootAd>
  }
}

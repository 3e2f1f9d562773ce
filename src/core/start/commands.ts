import type { BootAd, CommunityStart, Heartbeat } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** `hide` is 1 while the app is in the background. */
    heartBeat: Reading<{ hide?: Flag }, Heartbeat>
    cmdCommunityInit: Reading<Nothing, CommunityStart>
    bootAd: Reading<{ client: number }, BootAd>
  }
}

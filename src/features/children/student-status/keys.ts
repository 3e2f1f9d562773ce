import type { Flag } from '@/core/server/contract'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** Tells a folder that one of its documents was switched on its own page */
    fileState: { id: number; state: Flag }
  }
}

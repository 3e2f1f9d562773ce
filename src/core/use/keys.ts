export {}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The address of the page that opened an editor; '' stands for the page below. */
    editBackUrl: string
    /** The route of the page to come back to, with its leading "/" */
    lastStorePage: string
  }
}

export {}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** The threads that the user has read, each until a time in Unix seconds */
    circleCache: { id: string; expire?: number }[]
  }
}

declare module '@/core/app/temporaryConfig' {
  interface TemporaryValues {
    /** The address of the page that opened an editor; '' stands for the page below. */
    editBackUrl: string
    /** The route of the page to come back to, with its leading "/" */
    lastStorePage: string
  }
}

export {}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** The threads that the user has read, each until a time in Unix seconds */
    circleCache: { id: string; expire?: number }[]
  }
}

export {}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** 1 while a visitor's wish to follow a circle waits for the login */
    circle_state: number
    /** The circle that the wish is for; older versions stored none. */
    circle_state_id: string
  }
}

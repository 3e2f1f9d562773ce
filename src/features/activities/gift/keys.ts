export {}

declare module '@/core/user/userConfig' {
  interface TemporaryValues {
    /** The coupon page was opened after the purchase of a gift package. */
    isComeConversion: boolean
  }
}

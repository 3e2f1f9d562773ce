export {}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The coupon page was opened after the purchase of a gift package. */
    isComeConversion: boolean
  }
}

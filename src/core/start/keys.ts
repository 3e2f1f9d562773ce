export {}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** The saved pictures of the start-up ad, and the page that a tap opens */
    adList: { pic_list: string[]; url: string }
    /** The push message that opened the app */
    payload: { sub_type: number; list?: (string | number)[] } | null
    /** The page of a link from outside, which opens after the login; '' for none */
    h5Url: string
    /** 1 when the last run offered the feed of what the user follows */
    is_focus_list: { is_focus_list: number }
    /** How many times the app has been started */
    isFirstOpenApp: number
    /** The user has accepted the agreement on the login screen. */
    isAgreement: boolean
    /** The agreement needn't be shown at the start any more. */
    isAgreementFirst: boolean
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The goods page skips its next reload. */
    isNoNeedRefreshShopDetail: boolean
  }
}

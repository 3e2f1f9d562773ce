export {}

declare module '@/kit/io/storage' {
  /** The recent searches of the entries, the newest first */
  interface StoredValues {
    nearSearch: string[]
    nearSearchOfMall: string[]
    nearSearchOfOnlineApp: string[]
    nearSearchOfExtendMall: string[]
    nearSearchOfExtendGoods2nd: string[]
  }
}

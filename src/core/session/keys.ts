import type { DistributorShare } from './records'
import type { StoredUsers } from './storedUser'

declare module '@/kit/io/storage' {
  interface StoredValues {
    userInfo: StoredUsers
    /** The server has heard of this installation's first start. */
    isFirstSet: boolean
    /** 'true' from a visitor's registration until a distributor has been credited with it, then '' */
    newVisitorLogin: string
    /** The WeChat identity of a user who chose not to log in with it */
    wxh5loginskip: { nikename: string; headImgUrl: string }
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The share that brought a visitor here. Its distributor is credited if the visitor registers. */
    distributorShare: DistributorShare
    /** Set while a guest who tapped a tool is on the way to register; '' once that is counted or given up */
    isClickTools: true | ''
  }
}

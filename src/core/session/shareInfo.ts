/** The share that opened the app. */
export interface ShareInfo {
  info: { route?: string; id?: string; partitionId?: string; type: number } | null
  /** Whether it has been reported */
  is_used: boolean
  path: string | null
  /** The query of the path with its "?" */
  param: string | null
}

let shareInfo: ShareInfo = { info: null, is_used: false, path: null, param: null }

export function setShareInfo(share: ShareInfo) {
  shareInfo = share
}

export const getShareInfo = () => shareInfo

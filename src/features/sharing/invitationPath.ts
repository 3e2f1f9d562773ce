import type { ValueOf } from '@/core/base/enumeration'
import { userInfo } from '@/core/session/userInfo'
import { ePosterType } from './enums'

export interface Invitation {
  type: ValueOf<Omit<typeof ePosterType, 'article'>>
  /** Of an invitation to friends: the activity, and who invites */
  posterItemId?: string
  posterUid?: string
  posterName?: string
}

/** Where an invitation leads, as a link and as the code on its poster. */
export function getSharePath({ type, posterItemId = '', posterUid = '', posterName = '' }: Invitation): string {
  if (type === ePosterType.invite) {
    const name = encodeURIComponent(posterName).replaceAll('*', '_')
    const uid = encodeURIComponent(posterUid)
    return `/pages/operation/invitation-download?activityId=${posterItemId}&uid=${uid}&name=${name}&home=1`
  }
  const page = type === ePosterType.temporary ? '/mine/temporary/exclusive' : '/mine/distributor/apply/apply'
  return `${page}?userId=${encodeURIComponent(userInfo.getUid ?? '')}&share=1`
}

import type { ValueOf } from '@/core/app/enumeration'
import { getCdnImageFullUrl } from '@/core/format/pictures'
import type { PosterLayout } from '@/core/share/posterLayout'
import { getH5PageFullUrl, getShortUrl, reqShortUrl } from '@/core/share/shareLinks'
import { getImageRoute } from '@/core/tables/dataMgr'
import { getUserInfo } from '@/core/user/accountClient'
import { userInfo } from '@/core/user/userConfig'
import { ePosterType } from '../enums'
import { BLACK, goodsLayout, inviteLayout, recruitLayout, WHITE } from './layouts'
import type { PosterDetail } from './records'

export interface PosterOrder {
  type: ValueOf<Omit<typeof ePosterType, 'article'>>
  /** Of a goods poster */
  detail?: PosterDetail
  /** Of an invitation: the activity, and who invites */
  posterItemId?: string
  posterUid?: string
  posterName?: string
}

/** Gathers what a poster of that kind shows, for the poster service. */
export async function layoutOf(order: PosterOrder): Promise<PosterLayout> {
  if (order.type === ePosterType.good) {
    if (!order.detail?.goods) throw new Error('A goods poster needs a goods')
    const { webPageUrl, goods } = order.detail
    return goodsLayout(await getImageRoute('white'), webPageUrl, goods, await getImageRoute('logo'))
  }

  const inviter = (await getUserInfo()) ?? {}
  const url = getH5PageFullUrl(getSharePath(order))
  await reqShortUrl(url)
  const link = getShortUrl(url) ?? url
  switch (order.type) {
    case ePosterType.invite:
      return inviteLayout(await getImageRoute('yaoqingposter'), link, inviter)
    case ePosterType.distributor:
      return recruitLayout(await getImageRoute('fenxiaoposter'), link, inviter, BLACK)
    case ePosterType.temporary:
      return recruitLayout(await getCdnImageFullUrl('/bigposter/free_invite_poster.jpg'), link, inviter, WHITE)
  }
}

/** Where the code of an invitation leads. */
function getSharePath({ type, posterItemId = '', posterUid = '', posterName = '' }: PosterOrder): string {
  if (type === ePosterType.invite) {
    const name = encodeURIComponent(posterName).replaceAll('*', '_')
    const uid = encodeURIComponent(posterUid)
    return `/pages/operation/invitation-download?activityId=${posterItemId}&uid=${uid}&name=${name}&home=1`
  }
  const page = type === ePosterType.temporary ? '/mine/temporary/exclusive' : '/mine/distributor/apply/apply'
  return `${page}?userId=${encodeURIComponent(userInfo.getUid ?? '')}&share=1`
}

/*
 * Gathers the background, link and names for one kind of poster and passes them to the matching
 * layout. A goods poster takes its contents and link from the order as they are. The other kinds
 * credit the current user and carry a share link that is shortened where possible.
 */
import { getH5PageFullUrl } from '@/core/server/config'
import { getCdnImageFullUrl } from '@/core/server/pictures'
import type { PosterLayout } from '@/core/share/posterLayout'
import { getShortUrl, reqShortUrl } from '@/core/share/shareLinks'
import { getImageRoute } from '@/core/tables/dataMgr'
import { getUserInfo } from '@/core/user/accountClient'
import { ePosterType } from '../enums'
import { getSharePath, type Invitation } from '../invitationPath'
import { BLACK, goodsLayout, inviteLayout, recruitLayout, WHITE } from './layouts'
import type { PosterDetail } from './records'

export interface PosterOrder extends Invitation {
  /** Of a goods poster */
  detail?: PosterDetail
}

/** Gathers what a poster of that kind shows, for the poster service. */
export async function layoutOf(order: PosterOrder): Promise<PosterLayout> {
  if (order.type === ePosterType.good) {
    // The type allows a goods order without its detail, so this is checked before anything is
    // fetched.
    if (!order.detail?.goods) throw new Error('A goods poster needs a goods')
    const { webPageUrl, goods } = order.detail
    return goodsLayout(await getImageRoute('white'), webPageUrl, goods, await getImageRoute('logo'))
  }

  // Without a profile the name is undefined, and the layouts write an empty one.
  const inviter = (await getUserInfo()) ?? {}
  const url = getH5PageFullUrl(getSharePath(order))
  // The request has to finish before getShortUrl can find its result. If there is none, the code
  // carries the long link.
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

import { sendReport } from '@/core/client/requests'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { setInfoFromArticle, vistorShare } from '@/core/share/shareLinks'
import { creditDistributor } from '@/core/user/loginMgr'
import { text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { QueryOf } from '@/kit/pages'
import type { Visit } from '../visit'

/** Tells the server when the page was opened by a shared link, and whose link it was. */
export function reportShareEntry(visit: Visit, query: QueryOf<'/mall-sub-pack/mall-product-detail'>) {
  const { productId, share_uid } = visit
  const { share, url_share_user_id: sharer = '' } = query
  if (share !== undefined) setInfoFromArticle(productId, share_uid || sharer, share_uid && productId)
  if (visit.openFromShare && share_uid && productId && !checkUserAuth(USER_AUTH.AUTH_PHONE)) rememberDistributor(visit)
  if (share === '1')
    sendReport('cmdMarketShareView', { item_id: productId, page_id: '', page_type: 0, share_uid: sharer })
  vistorShare(query)
}

/** The distributor is credited with a visitor who is new, and again if the visitor goes on to register. */
function rememberDistributor({ productId, page_id, share_uid }: Visit) {
  const share = { itemId: productId, pageId: page_id, shareUid: share_uid }
  commitTemporaryConfig('distributorShare', share)
  if (!readStorage('newVisitorLogin', text)) return
  writeStorage('newVisitorLogin', '')
  void creditDistributor(share)
}

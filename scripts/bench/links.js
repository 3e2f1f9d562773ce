import { load, openPhone, SLOW_PHONE } from './sites.js'
import { ARTICLE, GOODS } from './taps.js'

/** Links as the app shares them, and what has to show */
export const SHARED = {
  article: { path: '/pages/index/news/news?id=t1008&share=1&url_share_user_id=10003', shown: ARTICLE.shown },
  goods: {
    path: '/mall-sub-pack/mall-product-detail?productId=2001&share=1&url_share_user_id=10003',
    shown: GOODS.shown,
  },
}

const BYTES_PER_MBIT = 1_000_000 / 8
const MOBILE = {
  offline: false,
  latency: 150,
  downloadThroughput: 4 * BYTES_PER_MBIT,
  uploadThroughput: 4 * BYTES_PER_MBIT,
}

/** The milliseconds until a visitor who has never been here sees the shared page, on a slow phone and a mobile network. */
export async function measureLink(browser, { origin }, { path, shown }) {
  const { page, devtools, close } = await openPhone(browser, origin, SLOW_PHONE)
  await devtools.send('Network.emulateNetworkConditions', MOBILE)
  const { time } = await load(page, origin + path, shown)
  await close()
  return { time }
}

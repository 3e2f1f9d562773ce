/*
 * Checks four sharing routes. Both poster pages are opened with nothing chosen and must say so;
 * the others are opened as a visitor.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/extend-goods/extend-poster': { shows: '还没有选择要推广的商品' },
  '/mall-sub-pack/extend-goods/new-poster': { shows: '还没有选择要推广的内容' },
  '/pages/operation/invitation-download': { query: 'uid=10003&name=Ann&home=1', as: 'visitor', shows: 'Ann邀请您' },
  '/pages/guest/cdkey-statistics': { query: 'type=1&sign=demo-1', as: 'visitor', shows: '128' },
})

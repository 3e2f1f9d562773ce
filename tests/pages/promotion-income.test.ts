/*
 * Checks the cash and gold details, both expecting the same person.
 */
import { checkPages } from '../support/checkPages.ts'

const as = '13800000003'

await checkPages({
  '/mine/distributor/cash/cash-detail': { as, shows: '萌萌妈妈' },
  '/mine/distributor/gold/gold-detail': { as, shows: '萌萌妈妈' },
})

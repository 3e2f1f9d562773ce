import { eApplyStatus, type SettlementApply } from '../../../src/features/promotion/claims/records.ts'
import { MAIN_DISTRIBUTOR } from '../../distributor/people.ts'
import { DAY, now } from '../../frame/clock.ts'
import { DAYS_SINCE_PASSED_CLAIM } from '../ledger/seed.ts'

export interface Claim extends SettlementApply {
  uid: string
  /** The rows of the ledger that it claims */
  incomeIds: string[]
  pic_list: string[]
  workIds: string[]
}

export const REFUSAL_REASON = '图片凭证不清晰，看不到推广时间，请重新上传'

const daysAgo = (days: number) => Math.floor(now() / DAY - days) * DAY + 9260

/** The main distributor's latest claim, of whose refusal she hasn't heard yet */
export const seededRefusal = () => ({ ts: daysAgo(4), reason: REFUSAL_REASON })

/** The oldest first, with the amounts that the ledger gives. */
export function seededClaims(passedAmount: number, refusedAmount: number): Claim[] {
  const pic_list = ['护眼台灯', '读书', '书桌'].map((name) => `demo/article/${name}.svg`)
  const common = { uid: MAIN_DISTRIBUTOR, incomeIds: [], pic_list }
  const passed = { status: eApplyStatus.passed, ts: daysAgo(DAYS_SINCE_PASSED_CLAIM + 2), reason: '' }
  const refused = { status: eApplyStatus.refused, ...seededRefusal() }
  return [
    { ...common, ...passed, apply_id: '1', amount: passedAmount, workIds: [] },
    { ...common, ...refused, apply_id: '2', amount: refusedAmount, workIds: ['t1901', 't1902'] },
  ]
}

import { now } from '../../frame/clock.ts'
import { DAY } from '../ledger/records.ts'

/** The main distributor's latest claim, of whose refusal she hasn't heard yet */
export const seededRefusal = () => ({
  ts: Math.floor(now() / DAY - 4) * DAY + 9260,
  reason: '图片凭证不清晰，看不到推广时间，请重新上传',
})

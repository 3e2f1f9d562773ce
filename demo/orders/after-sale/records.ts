import type { SaleServiceClaim, SaleServiceDetail } from '../../../src/features/orders/after-sale/records.ts'

export interface ServiceRequest extends SaleServiceClaim {
  apply_id: string
  uid: string
  order_id: string
  /** The place of its line in the order */
  line: number
  /** An eAfterSaleStatus */
  status: number
  create_time: number
  change_times: number
  /** The postage that may be refunded with the line */
  refund_fee: number
  express_no: string
  list: SaleServiceDetail['list']
  rating?: { score: number; comment: string }
  /** When the shop takes its next step. A seeded request has none until somebody acts on it. */
  due?: number
}

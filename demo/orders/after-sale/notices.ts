/*
 * Leaves the notices that go with a stage of an after-sale request. A submitted request concerns
 * the seller behind the order, while approval, rejection and refund concern the buyer. Stages
 * without a branch here leave no notice.
 */
import { eAfterSaleType } from '../../../src/features/orders/after-sale/records.ts'
import { eNoticeOffer, eRefundAnswer } from '../../../src/features/people/notices/records.ts'
import { userById } from '../../account/users.ts'
import { leaveDistributionNotice, leaveSystemNotice, tellOfRefund, yuanText } from '../../people/notices/causes.ts'
import { sellerOf } from '../../promotion/ledger/earnings.ts'
import type { ServiceRequest } from './records.ts'
import { lineOf, type StageName } from './stages.ts'

/** The buyer hears what the shop decided, and her distributor that she asked. */
export function tellOfStage(request: ServiceRequest, stage: StageName) {
  const { uid, apply_id, type, line, refund_amount, list } = request
  const [order, { title }] = lineOf(request)
  const amount = yuanText(refund_amount)
  const seller = sellerOf(order)

  // A buyer who is her own seller gets no notice, nor does an order without a seller.
  if (stage === 'submitted' && seller && seller !== uid) {
    const offer = { type: eNoticeOffer.refund, result: eRefundAnswer.open, apply_id }
    leaveDistributionNotice(seller, ['fenxiao_notice_tips3', userById(uid)?.name ?? '', offer, title])
  } else if (stage === 'approved' && type === eAfterSaleType.refundOnly) {
    leaveSystemNotice(uid, ['my_shouhou_message6', title, amount, { apply_id }])
  } else if (stage === 'approved') {
    leaveSystemNotice(uid, ['my_shouhou_message1', title, amount, order.order_id, { apply_id }])
  } else if (stage === 'rejected' || stage === 'returnRejected') {
    // The reason is read from the second entry of the list; if there is none, the text is empty.
    const [, rejection] = list
    leaveSystemNotice(uid, ['my_shouhou_message2', title, rejection?.desc ?? '', { apply_id }])
  } else if (stage === 'refunded') {
    leaveSystemNotice(uid, ['my_shouhou_message3', title, amount, { apply_id }])
    // Passes the amount as a number, not as the formatted text.
    tellOfRefund(uid, order.order_id, { line, amount: refund_amount })
  }
}

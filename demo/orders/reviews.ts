/*
 * Takes a buyer's review of one order line, posts it as a comment on the goods and pays coins for
 * it. The checks and the moderation come first, so a refused review leaves order and purse as they
 * were. After that the line gets its comment id, the order's progress is worked out again and the
 * coins are paid.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { listOf, text } from '../../src/kit/check.ts'
import { fen } from '../checkout/pricing.ts'
import { parameters } from '../core/tables/parameters.ts'
import { fail, on } from '../frame/commands.ts'
import { addGoodsComment } from '../mall/comments.ts'
import { moderate } from '../publishing/writing.ts'
import { changePurse } from '../wallet/purse.ts'
import { ownOrder } from './commands.ts'
import type { OrderItem } from './records.ts'
import { isUnderRefund, progressByLines } from './steps/refunds.ts'

function coinsFor({ actual_price }: OrderItem, content: string, pic: string[]) {
  // The limit is kept in yuan and the price in fen. A line that cost exactly the limit still
  // counts as SMALL.
  const size = actual_price > fen(parameters.LARGE_ORDER_YUAN) ? 'LARGE' : 'SMALL'
  const forText = content ? parameters[`${size}_ORDER_TEXT_COINS`] : 0
  // Several pictures earn no more than one.
  return forText + (pic.length ? parameters[`${size}_ORDER_PICTURE_COINS`] : 0)
}

const REVIEW = { order_id: text, item_id: text, store_id: text, content: text, pic: listOf(text) }

on('shopCommentAdd', { auth: 1, posting: true, takes: REVIEW }, ({ data, user: { uid } }) => {
  const { item_id, store_id, pic } = data
  const content = data.content.trim()
  const order = ownOrder(uid, data.order_id)
  // One order can hold two SKUs of the same goods, so both ids must match.
  const item = order.items.find((line) => line.item_id === item_id && line.store_id === store_id)
  if (!item) fail(errorCode.ERR_ITEM_NOT_EXIST)
  // Tested before the progress, so that a repeat in a fully reviewed order is told that the line
  // has its review already.
  if (item.comment_id) fail(errorCode.ERR_ORDER_BEEN_COMMENT)
  if (isUnderRefund(item)) fail(errorCode.ERR_SHOP_COMMENT_REFUND_ITEM)
  if (order.progress !== eOrderProgress.toReview) fail(errorCode.ERR_ORDER_PROGRESS)
  const isTooLong = content.length > parameters.REVIEW_TEXT_MAX_LENGTH || pic.length > parameters.REVIEW_MAX_PICTURES
  // Text or pictures alone are enough, but not neither.
  if (isTooLong || (!content && !pic.length)) fail(errorCode.ERR_MSG_PARAM)
  moderate(content)

  // The id must be on the line before progressByLines looks at the lines, or the last review
  // wouldn't end the order.
  item.comment_id = addGoodsComment(item_id, uid, content, pic)
  order.progress = progressByLines(order)
  const gold = coinsFor(item, content, pic)
  changePurse(uid, 'gold', gold, `评价奖励（${order.order_id}）`)
  return { comment_id: item.comment_id, gold }
})

import { errorCode, tellRefusal } from '@/core/client/requests'
import { sensitiveWords } from '@/core/tables/texts'

const OUT_OF_DATE: number[] = [
  errorCode.ERR_ORDER_PROGRESS,
  errorCode.ERR_ORDER_PAY_OVERTIME,
  errorCode.ERR_ORDER_BEEN_COMMENT,
  errorCode.ERR_SHOP_COMMENT_REFUND_ITEM,
  errorCode.ERR_SHOP_RETURN_APPLY_SATUS,
  errorCode.ERR_SHOP_ITEM_NOT_RETURN,
  errorCode.ERR_SHOP_ITEM_RETURN_TIME_OVER,
  errorCode.ERR_SHOP_ITEM_APPLY_REPEAT,
]

/** The order or request has moved on since the screen loaded it, so a list or detail has to load again. */
export const isOutOfDate = (code: number) => OUT_OF_DATE.includes(code)

async function messageFor(code: number) {
  if (isOutOfDate(code)) return '状态已变化，请重新查看'
  if (code === errorCode.ERR_SHOP_ITEM_REFUND_AMOUNT_OVER) return '退款金额不正确'
  if (code === errorCode.ERR_WEIXIN_CONTENT_SECURITY) return sensitiveWords()
}

/** Says why the shop has refused something that the buyer did with an order or a request. */
export const tellShopRefusal = async (code: number) => tellRefusal(code, await messageFor(code))

import { requestBody } from '@/core/client/requests'
import { sumOf } from '@/core/format/numbers'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { eOrderProgress } from '@/features/orders'

/** The coins for reviewing every order that awaits it with text and pictures; nothing when the orders are not to be had. */
export async function estimateReviewCoins(): Promise<number | undefined> {
  const [orders, largeYuan, smallText, smallPictures, largeText, largePictures] = await Promise.all([
    requestBody('getShopOrders', { anchor: '', progress: eOrderProgress.toReview, page_size: 10_000 }),
    getParamValue(ParamEnum.LARGE_ORDER_YUAN),
    getParamValue(ParamEnum.SMALL_ORDER_TEXT_COINS),
    getParamValue(ParamEnum.SMALL_ORDER_PICTURE_COINS),
    getParamValue(ParamEnum.LARGE_ORDER_TEXT_COINS),
    getParamValue(ParamEnum.LARGE_ORDER_PICTURE_COINS),
  ])
  const coinsFor = (paid: number) => (paid >= largeYuan * 100 ? largeText + largePictures : smallText + smallPictures)
  return orders && sumOf(orders.list, ({ pay_money }) => coinsFor(pay_money))
}

import { sumOf } from '@/core/format/numbers'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum, type ParamId } from '@/core/tables/parameters'
import type { ShopOrder, ShopOrderItem } from '../records'

const FEN_FOR_A_COIN = 1000

/** A coin for each whole 10 yuan that the goods are worth */
export function purchaseGold({ reward_gift, items }: Pick<ShopOrder, 'reward_gift' | 'items'>) {
  const worth = sumOf(items, ({ price, num }) => price * num)
  return reward_gift ? 0 : Math.floor(worth / FEN_FOR_A_COIN)
}

export interface ReviewRates {
  /** In yuan: a line that cost more earns `large` */
  threshold: number
  small: number
  large: number
}

export const getReviewRates = async (): Promise<ReviewRates> => ({
  threshold: await getParamValue(ParamEnum.LARGE_ORDER_YUAN),
  small: await getParamValue(ParamEnum.SMALL_ORDER_REVIEW_COINS),
  large: await getParamValue(ParamEnum.LARGE_ORDER_REVIEW_COINS),
})

/** What the reviews still to be written would earn. A line under refund counts too. */
export const reviewGold = (lines: ShopOrderItem[], { threshold, small, large }: ReviewRates) =>
  sumOf(
    lines.filter(({ comment_id }) => !comment_id),
    ({ actual_price }) => (actual_price > threshold * 100 ? large : small),
  )

async function tier(side: string, textCoins: ParamId, pictureCoins: ParamId) {
  const [threshold, text, pictures] = await Promise.all([
    getParamValue(ParamEnum.LARGE_ORDER_YUAN),
    getParamValue(textCoins),
    getParamValue(pictureCoins),
  ])
  return {
    condition: `当您购买实际支付${threshold}元${side}的商品时获得金币数量`,
    rewards: [`图文并茂的评价：${text + pictures}金币`, `纯文字评价：${text}金币`, `纯图片评价：${pictures}金币`],
  }
}

/** What a review earns below and above the threshold, in words */
export const getGoldRules = () =>
  Promise.all([
    tier('以下', ParamEnum.SMALL_ORDER_TEXT_COINS, ParamEnum.SMALL_ORDER_PICTURE_COINS),
    tier('以上', ParamEnum.LARGE_ORDER_TEXT_COINS, ParamEnum.LARGE_ORDER_PICTURE_COINS),
  ])

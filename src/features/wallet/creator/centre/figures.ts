/*
 * Turns the creator centre's numbers into labelled texts: four counts, and one block of incomes
 * each for cash and gold. All of them pass through `figure`, which also words the rise. Cash
 * arrives in fen, so its sums go through `packYuanShow` and its rises are divided by 100, while
 * gold is shown as it comes.
 */
import { formatPrice } from '@/core/format/money'
import { getNumberType } from '@/core/format/numbers'
import { type CreatorCenterInfo, eCreatorIncome } from '../records'

export interface Figure {
  label: string
  text: string
  /** By how much it has risen; "" if it hasn't */
  rise: string
}

const figure = (label: string, text: string, rise: number) => ({ label, text, rise: rise > 0 ? String(rise) : '' })

/**
 * A missing sum gives an empty text, but 0 is still formatted as a price.
 */
const packYuanShow = (fen?: number) => (fen === undefined ? '' : formatPrice(fen))

export const countsOf = (info: CreatorCenterInfo): Figure[] => [
  figure('阅读数', getNumberType(info.pv), info.prompt_creator_pv),
  figure('被转发', getNumberType(info.repost_count), info.prompt_creator_share),
  figure('被收藏', getNumberType(info.collect_count), info.prompt_creator_collect),
  figure('获赞', getNumberType(info.like_count), info.prompt_creator_like),
]

/**
 * A cash rise of 250 fen reads "2.5". `hasBill` follows the sum of 30 days, not that of today, and
 * `hasNews` depends on the unseen rows, whatever the rises say.
 */
export const incomesOf = (info: CreatorCenterInfo) => [
  {
    type: eCreatorIncome.cash,
    name: '现金',
    picture: '/static/money.png',
    figures: [
      figure('今日现金收益', packYuanShow(info.today_income), info.prompt_creator_today_balance / 100),
      figure('近30日现金收益', packYuanShow(info.all_income), info.prompt_creator_total_balance / 100),
    ],
    hasBill: info.all_income > 0,
    hasNews: info.prompt_creator_balance_ts > 0,
  },
  {
    type: eCreatorIncome.gold,
    name: '金币',
    picture: '/static/gold.png',
    figures: [
      figure('今日金币收益', String(info.today_gold_income), info.prompt_creator_today_gold),
      figure('近30日金币收益', String(info.all_gold_income), info.prompt_creator_total_gold),
    ],
    hasBill: info.all_gold_income > 0,
    hasNews: info.prompt_creator_gold_ts > 0,
  },
]

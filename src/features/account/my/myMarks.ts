/*
 * Turns counts and amounts of the user into texts and corner marks for the my tab. No mark is
 * undefined, which lets a rise that is missing or 0 fall through ?? to the mark for something new.
 */
import { cornerMarkType, type Mark } from '@/components/marks/enums'
import { currency } from '@/core/format/money'
import { getNumberType } from '@/core/format/numbers'
import type { UserProfile } from '@/core/session/records'
import type { MyNews } from './useMyFigures'

/**
 * With the usual 99, 99 stays 99 and 100 becomes 99+.
 */
export const countMark = (count = 0, most = 99): Mark | undefined =>
  count > 0 ? { type: cornerMarkType.redDot, text: count > most ? `${most}+` : `${count}` } : undefined

/** Some kinds of notices are shown with their number; of the others the user only learns that there are some. */
export function notifyMark({ notifyNum, newNotifyNum, prompts }: MyNews): Mark | undefined {
  // The other kinds go first: beside counted ones they leave a dot without a number.
  if (newNotifyNum > 0) return { type: notifyNum > 0 ? cornerMarkType.redDot : cornerMarkType.new }
  // Without a notify_count from the heartbeat no number is shown, even if notices were counted.
  if (!prompts.notify_count || notifyNum === 0) return undefined
  return { type: cornerMarkType.redDot, text: getNumberType(notifyNum) }
}

const newMark = (count = 0): Mark | undefined => (count > 0 ? { type: cornerMarkType.new } : undefined)

const riseMark = (rise = 0, text: string): Mark | undefined =>
  rise > 0 ? { type: cornerMarkType.valueUp, text } : undefined

/**
 * A missing amount becomes NaN and ends as --, while a known 0 gives 0.00.
 */
const yuan = (fen = Number.NaN, dropsZeroDecimals = false) => currency(fen / 100, '', 2, dropsZeroDecimals)
const whole = (count?: number) => currency(count, '', 0)

/** The figures of the wallet, "--" for those that aren't known */
export function walletFigures(user: Partial<UserProfile>) {
  const { balance, my_balance, new_balance, count_coupon, my_coupon, gold, my_gold, new_gold } = user
  return {
    balance: {
      figure: yuan(balance) || '--',
      mark: riseMark(my_balance, yuan(my_balance, true)) ?? newMark(new_balance),
    },
    coupons: { figure: whole(count_coupon) || '--', mark: newMark(my_coupon) },
    gold: { figure: whole(gold) || '--', mark: riseMark(my_gold, whole(my_gold)) ?? newMark(new_gold) },
  }
}

/*
 * Loads one page of an activity's earnings and turns the server's records into lines of one common
 * shape. The award picks the request; coins and cash then share incomePage and differ in how an
 * amount is written, while friends get lines without an amount. The anchor in each reply is handed
 * on with the items for the caller to ask with again.
 */
import { requestBody } from '@/core/client/requests'
import { minuteTimestampToFormatString, showTimeInYear, toDate } from '@/core/format/time'
import { getTextById } from '@/core/tables/dataMgr'
import type { ListPage } from '@/core/use/lists/usePagedList'
import { REWARD_PICTURES } from '../activities'
import { eAward, eRewardType } from '../enums'
import type { ActivityRewardRecord, InviteRecord } from '../records'

export interface RewardLine {
  desc: string
  time: string
  isUnread?: boolean
  amount?: { text: string; picture?: string; unit: string }
  /** An invited friend who has neither bought nor cashed out yet */
  isPending?: boolean
}

/**
 * Undefined means that loading failed, as distinct from a page without items.
 */
type Page = ListPage<RewardLine> | undefined

const page_size = 10

/** A page of what an activity has brought in: coins, cash or friends, by `award`. */
export async function loadRewardLines(award: number, activity_id: string, anchor: string): Promise<Page> {
  const query = { activity_id, is_update: 1, anchor, page_size } as const
  switch (award) {
    case eAward.gold: {
      const body = await requestBody('cmdActivityGoldRecord', query)
      return body && incomePage(body, body.prompt_invite_gold_ts, inCoins)
    }
    case eAward.cash: {
      const body = await requestBody('cmdActivityBalanceRecord', query)
      return body && incomePage(body, body.prompt_invite_balance_ts, inYuan)
    }
    case eAward.invitations: {
      const body = await requestBody('cmdActivityInviteRecord', { anchor, page_size })
      // Promise.all keeps the server's order although each line waits for its text. A missing list
      // counts as no friends here, unlike in incomePage.
      return body && { items: await Promise.all((body.list ?? []).map(friendLine)), anchor: body.anchor }
    }
    default:
      return { items: [] }
  }
}

const inCoins = (coins: number) => ({ text: `+${coins}`, picture: REWARD_PICTURES[eRewardType.gold], unit: '金币' })
/**
 * 150 fen become "+1.5" and 200 become "+2".
 */
const inYuan = (fen: number) => ({ text: `+${fen / 100}`, picture: REWARD_PICTURES[eRewardType.rmb], unit: '元' })

function incomePage(
  { list, anchor }: { list?: ActivityRewardRecord[]; anchor: string },
  lastReadTime: number,
  amountOf: (value: number) => RewardLine['amount'],
): Page {
  // With a lastReadTime of 0 nothing is unread, and a line from exactly that moment counts as
  // read.
  const items = list?.map(({ desc, ts, value }) => ({
    desc,
    time: timeOf(ts),
    isUnread: lastReadTime > 0 && ts > lastReadTime,
    amount: amountOf(value),
  }))
  // Without a list the page is undefined, so the caller sees a failure and not an empty history.
  return items && { items, anchor }
}

/**
 * A create_time of 0 counts as missing, hence || and not ??. Either a cash-out or a confirmed type
 * is enough to end the pending state.
 */
const friendLine = async (friend: InviteRecord): Promise<RewardLine> => ({
  desc: await getTextById('activity_invite_record1', friend.name),
  time: timeOf(friend.create_time || friend.confirm_invite_ts),
  isPending: !friend.cashout_total_count && !friend.confirm_invite_type,
})

/**
 * The year is written only when it differs from the current one: "03-05 09:07" against "2023-03-05
 * 09:07".
 */
function timeOf(instant: number) {
  const isThisYear = toDate(instant).getFullYear() === new Date().getFullYear()
  return isThisYear ? showTimeInYear(instant) : minuteTimestampToFormatString(instant)
}

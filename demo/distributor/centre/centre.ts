/*
 * Answers the centre page with one flat object of figures, and records when a distributor has seen
 * them. The helpers turn ledgers and lists into totals plus prompt_ marks, most of which count
 * what is newer than the last look at a matching list. Looks are kept per list, so opening the
 * cash list leaves the marks of gold or team alone. Loading the centre is no look; only the second
 * command moves the one for 'centre'.
 */
import { DAY, now, startOfToday } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { yuanText } from '../../people/notices/causes.ts'
import { coinIncomesOf, coinsSince } from '../../promotion/ledger/coins.ts'
import { amountOf, incomesOf, salesOf, sumsOf } from '../../promotion/ledger/ledger.ts'
import { markPromotionsSeen, promotionFigures, promotionsOf } from '../../promotion/shares/promotions.ts'
import { customersOf } from '../bindings.ts'
import { lastLookAt, promptTime } from '../looks.ts'
import { requireMember, teamOf } from '../members.ts'
import { unreadNotices } from './notices.ts'
import { INVITE_ACTIVITY } from './programme.ts'

const countSince = (instant: number, people: { since: number }[]) =>
  people.filter(({ since }) => since > instant).length

/**
 * The prompt amount needs incomes that are both new and of today. The prompt time takes a new
 * income of an earlier day too, so it can be set when nothing new came today.
 */
function cashFigures(uid: string) {
  const incomes = incomesOf(uid)
  const todays = incomes.filter(({ ts }) => ts >= startOfToday())
  const isNew = ({ ts }: { ts: number }) => ts > lastLookAt(uid, 'cash')
  const [today, month] = [sumsOf(todays), sumsOf(incomes)]
  return {
    income: {
      today_sell: yuanText(today.total),
      today_to_sett_dis_income: yuanText(today.toSettle),
      month_sell: yuanText(month.total),
      month_to_sett_dis_income: yuanText(month.toSettle),
    },
    prompt_today_balance: yuanText(amountOf(todays.filter(isNew))),
    prompt_balance_ts: incomes.find(isNew)?.ts ?? 0,
  }
}

/**
 * The prompt starts at midnight or one second after the last look, whichever is later: midnight at
 * 1000 and a look at 1500 give 1501, a look at 900 gives 1000.
 */
function goldFigures(uid: string) {
  const lastLook = lastLookAt(uid, 'gold')
  return {
    today_gold_income: coinsSince(uid, startOfToday()),
    thirty_days_gold_income: coinsSince(uid, now() - 30 * DAY),
    prompt_today_gold: coinsSince(uid, Math.max(startOfToday(), lastLook + 1)),
    prompt_gold_ts: coinIncomesOf(uid).find(({ ts }) => ts > lastLook)?.ts ?? 0,
  }
}

function activityFigures(uid: string) {
  const { views, newUsers, viewsRise, hasRisen } = promotionFigures(uid)
  const won = promotionsOf(uid).flatMap(({ visitors }) => visitors.filter(({ isWon }) => isWon))
  const [sales, lastLook] = [salesOf(uid), lastLookAt(uid, 'centre')]
  return {
    view_num: views,
    new_num: newUsers,
    order_num: sales.length,
    prompt_views: viewsRise,
    prompt_news: countSince(lastLook, won),
    prompt_orders: sales.filter(({ pay_time }) => pay_time > lastLook).length,
    prompt_share: Number(hasRisen),
  }
}

on('cmdMarketCenter', {}, ({ user }) => {
  const { uid } = requireMember(user)
  const [customers, team] = [customersOf(uid), teamOf(uid)]
  return {
    name: user.name,
    icon: user.portrait,
    ...activityFigures(uid),
    ...cashFigures(uid),
    ...goldFigures(uid),
    customer_num: customers.length,
    distributor_num: team.length,
    prompt_customers: countSince(lastLookAt(uid, 'customers'), customers),
    prompt_distributor: countSince(lastLookAt(uid, 'team'), team),
    notice_list: unreadNotices(uid),
    ...INVITE_ACTIVITY,
  }
})

// Both steps are needed: the new look clears prompt_news and prompt_orders, while prompt_views and
// prompt_share follow the promotions' own seen state.
on('cmdPromptDistributorShare', {}, ({ user }) => {
  const { uid } = requireMember(user)
  promptTime(uid, 'centre', true)
  markPromotionsSeen(uid)
})

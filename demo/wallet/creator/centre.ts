/*
 * Serves the creator's centre, her level page and the list of her works. What she has seen is kept
 * per user in `seenBy`, and the centre shows the difference between that and the present state as
 * marks. Opening the centre clears only the introduction: the level page brings the seen level up
 * to date and the list of works the seen counts. Marks on income depend on the last look at each
 * bill instead.
 */
import { sum } from '../../../src/core/format/numbers.ts'
import { eCreatorIncome } from '../../../src/features/wallet/creator/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import { lastLookAt } from '../../distributor/looks.ts'
import { on } from '../../frame/commands.ts'
import { numberedPage } from '../../frame/paging.ts'
import { keptByUser } from '../../frame/store.ts'
import { collectsOf, countOf } from '../../people/social.ts'
import { promotionsOfPage } from '../../promotion/shares/promotions.ts'
import { readsOf } from '../../reading/reads.ts'
import { forwardsOf } from './forwards.ts'
import { billName, gainsOf, sumsOfGains } from './incomes.ts'
import { EXPERIENCE, multiplierOf, standingOf } from './levels.ts'
import { MAIN_CREATOR, TOP_CREATOR } from './seeds.ts'
import { type Work, worksOf } from './works.ts'

/**
 * Deleted works drop out of the counts and the list, while worksOf still returns them and their
 * gains stay in the sums of the centre.
 */
const shownWorks = (uid: string) => worksOf(uid).filter(({ isDeleted }) => !isDeleted)

/** A seeded work begins with counts in proportion to its likes. A distributor's share of a goods on it is a forward too. */
function countsOf(uid: string) {
  const total = (count: (work: Work) => number) => sum(shownWorks(uid).map(count))
  return {
    pv: total(({ _id, seededFame }) => readsOf(_id, seededFame)),
    repost_count: total(({ _id, likes }) => Math.floor(likes / 4) + promotionsOfPage(_id).length + forwardsOf(_id)),
    collect_count: total(({ _id: id, likes }) => collectsOf({ id, likes })),
    like_count: total(({ _id, likes }) => likes + countOf('likes', _id)),
  }
}

/** What a creator has seen: the introduction, her level on its page, and the counts in the list of her works. */
const seenBy = keptByUser('creatorLooks', (uid) => {
  const [counts, { level }] = [countsOf(uid), standingOf(uid)]
  // For others the first snapshot equals the present state, so nothing is marked as risen. The
  // main creator starts one level, 86 reads and 5 likes behind, so that her centre has marks from
  // the beginning.
  if (uid !== MAIN_CREATOR) return { introduction: uid === TOP_CREATOR, level, counts }
  return {
    introduction: false,
    level: level - 1,
    counts: { ...counts, pv: counts.pv - 86, like_count: counts.like_count - 5 },
  }
})

function incomeOf(uid: string, type: number) {
  const gains = gainsOf(uid, type)
  // Gains come newest first, so the first unseen one has the latest time. With nothing unseen the
  // time is 0.
  const unseen = gains.filter(({ ts }) => ts > lastLookAt(uid, billName(type)))
  return { ...sumsOfGains(gains), rise: sumsOfGains(unseen), unseenAt: unseen[0]?.ts ?? 0 }
}

on('getMyCreatorCentor', { auth: 2 }, ({ user: { uid, name, portrait } }) => {
  const [standing, counts, seen] = [standingOf(uid), countsOf(uid), seenBy(uid)]
  const [cash, gold] = [incomeOf(uid, eCreatorIncome.cash), incomeOf(uid, eCreatorIncome.gold)]
  // Counts can fall, for instance when a work is deleted: 80 now against 100 seen gives 0, not
  // -20.
  const riseOf = (count: keyof typeof counts) => Math.max(0, counts[count] - seen.counts[count])
  // Read before the next line sets the flag, or even the first opening would answer 1. Here 0
  // stands for the first opening.
  const first_open = seen.introduction ? 1 : 0
  seen.introduction = true
  return {
    ...{ name, icon: portrait, ...standing, ...counts },
    first_open,
    today_income: cash.today_income,
    all_income: cash.all_income,
    today_gold_income: gold.today_income,
    all_gold_income: gold.all_income,
    prompt_creator_levle: Number(standing.level > seen.level),
    prompt_creator_pv: riseOf('pv'),
    prompt_creator_share: riseOf('repost_count'),
    prompt_creator_collect: riseOf('collect_count'),
    prompt_creator_like: riseOf('like_count'),
    prompt_creator_today_balance: cash.rise.today_income,
    prompt_creator_total_balance: cash.rise.all_income,
    prompt_creator_balance_ts: cash.unseenAt,
    prompt_creator_today_gold: gold.rise.today_income,
    prompt_creator_total_gold: gold.rise.all_income,
    prompt_creator_gold_ts: gold.unseenAt,
  }
})

on('getCreatorReferBill', { auth: 2 }, ({ user: { uid, portrait } }) => {
  const standing = standingOf(uid)
  // Clears the level mark: the centre compares the standing with this value.
  seenBy(uid).level = standing.level
  const exp_list = [
    { text: '发布一篇推广作品', exp: EXPERIENCE.work },
    { text: '有人通过作品购买商品', exp: EXPERIENCE.sale },
    { text: '好友打开分享的作品', exp: EXPERIENCE.visit },
  ]
  // The multiplier of the level above hers: at level 3 it is (9 + 4) / 10 = 1.3.
  return { ...standing, icon: portrait, next_level_add: multiplierOf(standing.level + 1), exp_list }
})

const takes = { sort: text, sort_value: number, limit: number, anchor: text, income_type: number }

on('getCreatorWorkList', { auth: 2, takes }, ({ data, user: { uid } }) => {
  // Clears the marks on reads, forwards, collections and likes, whichever sort or page was asked
  // for.
  seenBy(uid).counts = countsOf(uid)
  const gains = gainsOf(uid, data.income_type)
  const rows = shownWorks(uid).map((work) => {
    // The first four are taken out so that they don't reach the answer; only `seededFame` is used
    // again, for the reads.
    const { by, likes, seededFame, isDeleted, ...row } = work
    return {
      ...row,
      pv: readsOf(work._id, seededFame),
      ...sumsOfGains(gains.filter(({ workId }) => workId === work._id)),
    }
  })
  const key = data.sort === 'today' ? 'today_income' : data.sort === 'all' ? 'all_income' : 'ts'
  // Largest first. Equal values, such as many works with no income today, are ordered by the
  // 30-day income and then by time. A nonzero sort_value turns the whole order round, ties
  // included.
  rows.sort((one, other) => other[key] - one[key] || other.all_income - one.all_income || other.ts - one.ts)
  return numberedPage(data.sort_value ? rows.reverse() : rows, data.anchor, data.limit)
})

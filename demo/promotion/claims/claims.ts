/*
 * Lets a distributor claim the income that is due, and lets a switch decide that claim. A claim
 * stores the ids of its incomes, and while it is under review those incomes no longer count as
 * claimable. Passing it pays them out; refusing it releases them, since just an open claim holds
 * anything back. The commands share one stored list of claims, whose order gives both the ids and
 * the order of display. The ledger remains the source of the amounts, which are worked out anew at
 * each request.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eApplyStatus } from '../../../src/features/promotion/claims/records.ts'
import { eIncomeStatus, eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { listOf, number, shaped, text } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { tellOfClaim } from '../../distributor/centre/notices.ts'
import { article } from '../../distributor/centre/programme.ts'
import { isBanned, requireMember } from '../../distributor/members.ts'
import { MAIN_DISTRIBUTOR } from '../../distributor/people.ts'
import { now } from '../../frame/clock.ts'
import { beforeEachCommand, fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { kept } from '../../frame/store.ts'
import { isUploaded } from '../../frame/uploads.ts'
import { readsOf } from '../../reading/reads.ts'
import { type Thread, threadInfo, threads } from '../../reading/threads.ts'
import { amountOf, incomesOf, waitsForNextMonth } from '../ledger/ledger.ts'
import { payOut } from '../ledger/settlement.ts'
import { type Claim, REFUSAL_REASON, seededClaims } from './seeds.ts'

/**
 * Sent to the client with the amount and checked again when a claim arrives, so both sides go by
 * the same numbers.
 */
const LIMITS = { upload_pic_min_num: 3, upload_pic_max_num: 5, max_select_content_num: 5 }
const RULES_OF_PROOF = article(
  '# 图片凭证',
  '请上传您指导直属分销员或推广商品的截图，如聊天记录、朋友圈，截图中须能看到时间。',
  '# 内容凭证',
  '可选择您在这些订单期间发表的作品。内容凭证不是必须的，但有助于通过审核。',
)

/**
 * Income still waiting for the next month is left out here and reported apart as last_amount.
 */
const dueIncomes = (uid: string) =>
  incomesOf(uid).filter((income) => income.status === eIncomeStatus.examine && !waitsForNextMonth(income))

/**
 * The sample claims get their sums from the ledger: the service bonuses already paid, and what is
 * due now.
 */
const claims = kept('claims', () => {
  const paid = incomesOf(MAIN_DISTRIBUTOR).filter(({ type, paidAt }) => type === eIncomeType.serviceBonus && paidAt)
  return seededClaims(amountOf(paid), amountOf(dueIncomes(MAIN_DISTRIBUTOR)))
})

// It is seeded before a command can change the ledger, from which its amounts come.
beforeEachCommand(claims)

const claimsOf = (uid: string) => claims().filter((claim) => claim.uid === uid)
/**
 * One result is enough, because a second claim is refused while the first is open.
 */
const openClaimOf = (uid: string) => claimsOf(uid).find(({ status }) => status === eApplyStatus.underReview)
/**
 * Without an open claim the optional chain gives undefined, and all due incomes pass.
 */
const claimable = (uid: string) => dueIncomes(uid).filter(({ id }) => !openClaimOf(uid)?.incomeIds.includes(id))

/** A user's threads, answers and diaries from the time of the orders that can be claimed, the newest first. */
function proofsOf(uid: string) {
  const times = claimable(uid).map(({ ts }) => ts)
  // Nothing claimable gives the period 0 to 0, which also spares Math.min an empty list, for which
  // it would return Infinity. Times of 100, 300 and 200 give 100 to 300, both ends included.
  const [begin_ts, end_ts] = times.length ? [Math.min(...times), Math.max(...times)] : [0, 0]
  const works = threads()
    .filter(({ id, by, deleted }) => by === uid && !deleted && /^[tsd]/.test(id))
    .filter(({ timestamp }) => timestamp >= begin_ts && timestamp <= end_ts)
  // The filters have made a new array, so sorting it leaves the stored threads in their order.
  return { begin_ts, end_ts, works: works.sort((one, other) => other.timestamp - one.timestamp) }
}

const entryOf = (work: Thread, viewer: User) => ({ ...threadInfo(work, viewer), pv: readsOf(work.id, work.likes) })
/**
 * Picks the fields that a list may show; the owner, the income ids and the proofs stay behind.
 */
const rowOf = ({ apply_id, ts, amount, status, reason }: Claim) => ({ apply_id, ts, amount, status, reason })

on('shopIncomeApplyAmount', {}, ({ user }) => {
  const { uid } = requireMember(user)
  const last_amount = amountOf(incomesOf(uid).filter(waitsForNextMonth))
  return { apply_amount: amountOf(claimable(uid)), last_amount, ...LIMITS, cert_readme: RULES_OF_PROOF }
})

const CLAIM = { apply_amount: number, pic_list: listOf(text), article_list: listOf(shaped({ id: text, type: number })) }

// The checks run from the person to the claim to its proofs, and the first that fails decides the
// code. Nothing is stored until all have passed, which relies on fail not returning.
on('shopIncomApplySend', { takes: CLAIM }, ({ data: { apply_amount, pic_list, article_list }, user }) => {
  const { uid } = requireMember(user)
  if (isBanned(uid)) fail(errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN)
  if (openClaimOf(uid)) fail(errorCode.ERR_HAD_APPLY_CASH)
  // Read once, so that the amount and the stored ids describe the same incomes.
  const incomes = claimable(uid)
  const amount = amountOf(incomes)
  // The client must send the sum it was shown. If the ledger has changed since then, the claim is
  // refused instead of being filed for another amount.
  if (apply_amount !== amount) fail(errorCode.ERR_DISTRIBUTOR_INCOME_APPLY_AMOUNT)
  // Reached with 0 when the client also sent 0, so an empty claim gets its own code.
  if (!amount) fail(errorCode.ERR_NOT_APPLY_CASH)

  const workIds = article_list.map(({ id }) => id)
  // Works count just if they are the user's own, not deleted and from the period of the orders.
  const ownIds = proofsOf(uid).works.map(({ id }) => id)
  const areSoundPictures =
    pic_list.length >= LIMITS.upload_pic_min_num &&
    pic_list.length <= LIMITS.upload_pic_max_num &&
    pic_list.every(isUploaded)
  // Works are optional: an empty list passes, as every holds for no entries.
  const areSoundWorks = workIds.length <= LIMITS.max_select_content_num && workIds.every((id) => ownIds.includes(id))
  if (!areSoundPictures || !areSoundWorks) fail(errorCode.ERR_MSG_PARAM)

  // The length can serve as a number because claims are added here and not removed.
  const apply_id = String(claims().length + 1)
  const row = { apply_id, ts: now(), amount, status: eApplyStatus.underReview, reason: '' }
  // From this push on the incomes are held, as claimable finds their ids in the open claim.
  claims().push({ ...row, uid, incomeIds: incomes.map(({ id }) => id), pic_list, workIds })
  console.info(`[demo] A claim: /demo/claim?id=${apply_id}&to=passed|refused`)
})

const PAGING = { anchor: text, page_size: number }

on('shopIncomApplyList', { takes: PAGING }, ({ data, user }) => {
  // Claims are stored oldest first. Reversing is done on the filtered copy, so the stored order,
  // on which the ids rest, is kept.
  const { entries, anchor } = pageOf(claimsOf(requireMember(user).uid).reverse(), data.anchor, data.page_size)
  return { list: entries.map(rowOf), anchor }
})

on('shopIncomApplyDetail', { takes: { apply_id: text } }, ({ data, user }) => {
  const own = claimsOf(requireMember(user).uid)
  // The search covers the user's own claims, so a foreign id ends like an unknown one.
  const claim = own.find(({ apply_id }) => apply_id === data.apply_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // A work that can no longer be found adds an empty list and so drops out, instead of breaking
  // the whole answer.
  const works = claim.workIds.flatMap((workId) => threads().find(({ id }) => id === workId) ?? [])
  return { ...rowOf(claim), pic_list: claim.pic_list, article_list: works.map((work) => entryOf(work, user)) }
})

on('shopIncomApplyArticle', { takes: PAGING }, ({ data, user }) => {
  // What remains after works is begin_ts and end_ts, which go into the answer so that the client
  // can show the period.
  const { works, ...period } = proofsOf(requireMember(user).uid)
  const { entries, anchor } = pageOf(works, data.anchor, data.page_size)
  return { list: entries.map((work) => entryOf(work, user)), anchor, ...period }
})

/** What the switch /demo/claim does. Answers false unless the claim is under review and the outcome known. */
export function decideClaim(id: string, outcome: string): boolean {
  const claim = claims().find(({ apply_id }) => apply_id === id)
  // An unknown id gives an undefined status and ends here too. The test of the outcome also
  // narrows it to the two names that serve as keys of eApplyStatus below.
  if (claim?.status !== eApplyStatus.underReview || (outcome !== 'passed' && outcome !== 'refused')) return false
  claim.status = eApplyStatus[outcome]
  // The reason is set for a refusal alone. A passed claim pays exactly the incomes it stored, not
  // those that fell due after it was filed.
  if (outcome === 'refused') claim.reason = REFUSAL_REASON
  else for (const income of incomesOf(claim.uid)) if (claim.incomeIds.includes(income.id)) payOut(income)
  // The notice comes after the status and the reason are set, since it is handed the claim itself.
  tellOfClaim(claim.uid, outcome, claim)
  return true
}

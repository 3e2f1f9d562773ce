/*
 * Runs the after-sale form from query to success screen. The query decides whether the draft is
 * built from an order's offer or from a stored request. The screen edits that draft in place;
 * `submit` checks it, turns it into a claim and sends it one at a time. Success replaces the form
 * with the success screen, and a refusal that shows the request was already dealt with leads to
 * the centre. After other refusals the draft stays for another try.
 */
import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, sendRequest } from '@/core/client/requests'
import { USER_AUTH } from '@/core/session/userAuth'
import { askBeforeLeaving } from '@/core/use/askBeforeLeaving'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { push, type QueryOf, replace } from '@/kit/pages'
import { tellShopRefusal } from '../../refusals'
import { loadOffer, loadRequest } from '../client'
import { eCentreTab, eSubmission, leaveForCentre } from '../entry'
import { idsInQuery } from '../queryList'
import { eAfterSaleType, eGoodsStatus, type SaleServiceClaim, type SaleServiceItem } from '../records'
import { GOODS_STATUSES, reasonsFor, textOf } from './choices'
import { fenAsked, limitOfLines, limitOfRequest, linesNamed, type RefundLimit, shortYuan } from './refund'

type Query = QueryOf<'/packageTools/afterSale/after-application'>

/** A choice that hasn't been made is 0. */
interface Draft extends Omit<SaleServiceClaim, 'refund_amount' | 'reason_other'> {
  /** In yuan, as typed */
  amount: string
  /**
   * Travels with the draft because the amount is capped once more when the claim is made.
   */
  limit: RefundLimit
  /** None when a request is changed */
  lines: SaleServiceItem[]
}

const { refundOnly, refundAndReturn } = eAfterSaleType

/**
 * Anything but the value for a return, even a missing type, counts as a refund without return.
 */
export const typeInQuery = (query: Query) => (Number(query.type) === refundAndReturn ? refundAndReturn : refundOnly)

async function newDraft(query: Query): Promise<Draft | typeof MISSING | undefined> {
  const offer = await loadOffer(query.orderId ?? '')
  // Undefined (not loaded) and MISSING (nothing to apply for) are passed on as they are, since the
  // record treats them differently.
  if (!offer || offer === MISSING) return offer
  const lines = linesNamed(offer.items, idsInQuery(query.idList), idsInQuery(query.storeList))
  if (!lines.length) return MISSING
  const limit = limitOfLines(offer, lines)
  const unsaid = { goods_status: 0, reason: 0, desc: '', pics: [] }
  // The amount starts at the most that can be asked: a line of 3000 + 500 fen without postage
  // gives "35".
  return { ...unsaid, type: typeInQuery(query), phone: offer.phone, amount: shortYuan(limit.most), limit, lines }
}

async function storedDraft(applyId: string): Promise<Draft | typeof MISSING | undefined> {
  const request = await loadRequest(applyId)
  if (!request || request === MISSING) return request
  // The lines stay empty because a change is sent with the id of its request, not with items.
  return { ...request, amount: shortYuan(request.refund_amount), limit: limitOfRequest(request), lines: [] }
}

/**
 * Returns the first problem only, in the order of the checks. The goods status matters just for a
 * refund without return, as `claimOf` sets it to received otherwise.
 */
function problemOf({ type, goods_status, reason, desc }: Draft) {
  if (type === refundOnly && !textOf(GOODS_STATUSES, goods_status)) return '请选择收货状态'
  if (!textOf(reasonsFor(type), reason)) return '请选择申请原因'
  if (!desc.trim()) return '请填写申请说明'
}

/**
 * Picks the fields one by one, so the draft's own `amount`, `limit` and `lines` don't reach the
 * server. A typed "99" under a limit of 3500 is sent as 3500 fen.
 */
const claimOf = ({ type, goods_status, reason, amount, limit, desc, pics, phone }: Draft): SaleServiceClaim => ({
  type,
  goods_status: type === refundOnly ? goods_status : eGoodsStatus.received,
  reason,
  reason_other: '',
  refund_amount: fenAsked(amount, limit),
  desc,
  pics,
  phone,
})

/**
 * `type` is one of `eSubmission` here, not the type of the request.
 */
const showSuccess = (type: number, ids: string[]) =>
  replace('/packageTools/afterSale/submit-success', { type, applyList: JSON.stringify(ids) })

/** So the shop refuses every further try once it has obeyed an earlier one. */
const IS_DONE: number[] = [errorCode.ERR_SHOP_RETURN_APPLY_SATUS, errorCode.ERR_SHOP_ITEM_APPLY_REPEAT]

async function showRefusal(code: number) {
  await tellShopRefusal(code)
  // With these two codes another try can't succeed, so the form gives way to the centre.
  if (IS_DONE.includes(code)) await leaveForCentre(eCentreTab.underWay)
}

const claimFor = (order_id: string, draft: Draft) => {
  const item_array = draft.lines.map(({ id, store }) => ({ item_id: id, store_id: store }))
  return { order_id, item_array, ...claimOf(draft) }
}

/** A request can be changed once; it may also be the shop that has moved it on. */
async function findChange(apply_id: string, { reason, refund_amount, desc }: SaleServiceClaim) {
  const request = await loadRequest(apply_id)
  if (!request || request === MISSING) return
  // The stored request counts as changed when these three fields match what was sent. The empty
  // object then stands for the reply's body; undefined means that no change could be confirmed.
  const isChanged = request.reason === reason && request.refund_amount === refund_amount && request.desc === desc
  return isChanged ? {} : undefined
}

async function modifySale(apply_id: string, draft: Draft) {
  const claim = claimOf(draft)
  // The lookup compares with the very claim that is sent, so later edits of the draft can't
  // disturb it.
  const once = { codes: [errorCode.ERR_SHOP_RETURN_APPLY_SATUS], findOutcome: () => findChange(apply_id, claim) }
  const reply = await sendOnce('cmdShopSaleServiceApplyModify', { apply_id, ...claim }, once)
  await (checkRsp(reply) ? showSuccess(eSubmission.changed, [apply_id]) : showRefusal(reply.retcode))
}

/** The form of a new request, or of the change of one, as the query says. */
export function useApplication(query: Query) {
  const { orderId = '', applyId = '' } = query
  const isModification = query.isModification === '1'
  const draft = useRecord(() => (isModification ? storedDraft(applyId) : newDraft(query)), {
    needs: USER_AUTH.REGISTED,
    isForm: true,
  })
  askBeforeLeaving(keepTyped('application', () => draft.value))

  /** Each type has reasons of its own, so the reason is asked for again. */
  function changeType(type: number) {
    // Picking the same type again keeps the reason. The rest of what was filled in survives a
    // change of type.
    if (draft.value && draft.value.type !== type) Object.assign(draft.value, { type, reason: 0 })
  }

  const outcomeOf = useOutcomeWarning({
    title: '申请可能已提交',
    advice: '请先查看售后申请，避免重复提交。',
    confirmText: '查看申请',
    open: () => push('/packageTools/afterSale/after-sale', { type: eCentreTab.underWay }),
  })

  async function submitSale(filled: Draft) {
    // A new request has no id yet to look it up by, unlike a change, so this path relies on the
    // warning about an uncertain outcome.
    const reply = await outcomeOf(sendRequest('cmdShopSaleServiceApply', claimFor(orderId, filled)))
    // Without a reply nothing is known to have been made, so neither success nor refusal is shown.
    if (!reply) return
    await (checkRsp(reply) ? showSuccess(eSubmission.made, reply.body.apply_id_list) : showRefusal(reply.retcode))
  }

  // One guard covers both ways of sending, so a double tap on submit sends a single command.
  const send = oneAtATime((filled: Draft) => (isModification ? modifySale(applyId, filled) : submitSale(filled)))

  async function submit() {
    if (!draft.value) return
    // Checked before `send`, so an incomplete form costs a toast and no request.
    const problem = problemOf(draft.value)
    if (problem) toast({ title: problem })
    else await send(draft.value)
  }

  return { draft, isModification, changeType, submit }
}

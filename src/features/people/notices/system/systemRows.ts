/*
 * Works out what a row of the system notices shows and does: its text segments, an after-sale
 * label, the page behind the whole row, and its buttons. These all read records or ids from fixed
 * places in `parame_list`, which differ by key. Answering a refund writes the result into the
 * notice's own record, so a later `controlsOf` on the same object shows the answer that was given.
 */
import { submitOnce } from '@/core/client/once'
import { errorCode } from '@/core/client/requests'
import { goArticleDetail } from '@/core/content/threads/openThread'
import type { BodyOf } from '@/core/server/contract'
import type { TextId } from '@/core/tables/textIds'
import { oneAtATime } from '@/core/use/oneAtATime'
import { push } from '@/kit/pages'
import { eNoticeOffer, eRefundAnswer, type NoticeDetail, type SystemNotice } from '../records'
import { getSystemNoticeContent } from './systemNoticeMgr'

/**
 * The rows keep the order of the notices. If the text of one of them fails, the whole promise
 * fails.
 */
export const withSegments = (notices: SystemNotice[]) =>
  Promise.all(notices.map(async (notice) => ({ ...notice, segments: await getSystemNoticeContent(notice) })))

/** The record at that place of `parame_list`, where the key has the place 0 */
function detailAt({ parame_list }: SystemNotice, place: number): NoticeDetail | undefined {
  const value = parame_list?.[place]
  // The same place may hold a string or a number in another notice; those count as no record.
  return typeof value === 'object' ? value : undefined
}

/**
 * Where the record with the `apply_id` stands depends on the key, so a new after-sale key needs
 * its own place here as well as its label.
 */
const AFTER_SALE: Partial<Record<TextId, { label: string; detailPlace: number }>> = {
  my_shouhou_message1: { label: '审核通过', detailPlace: 4 },
  my_shouhou_message2: { label: '审核拒绝', detailPlace: 3 },
  my_shouhou_message3: { label: '退款成功', detailPlace: 3 },
  my_shouhou_message6: { label: '审核通过', detailPlace: 3 },
}

export function afterSaleText(notice: SystemNotice) {
  const key = notice.parame_list?.[0]
  // This key also carries offers that are no refund, so the key alone does not decide.
  if (key === 'fenxiao_notice_tips3' && refundOf(notice)) return '客户发起退款'
  return key && AFTER_SALE[key]?.label
}

/** Opens what a system notice as a whole leads to; nothing for a notice that leads nowhere. */
export function wayOf(notice: SystemNotice): (() => void) | undefined {
  // The user id is at place 2 and the thread id at place 4; the gaps skip places 1 and 3. They
  // mean this for the keys tested below, not for notices in general.
  const [key, , userId, , threadId] = notice.parame_list ?? []
  if (key === 'fenxiao_message_invite' && detailAt(notice, 3)?.type === eNoticeOffer.invitation)
    return () => push('/mine/distributor/apply/apply', { userId: String(userId) })
  if (key === 'comment_vote_notice' && threadId) return () => goArticleDetail(String(threadId))

  const afterSale = key && AFTER_SALE[key]
  // Without an `apply_id` the row leads nowhere, even if it has an after-sale label.
  const applyId = afterSale && detailAt(notice, afterSale.detailPlace)?.apply_id
  if (applyId) return () => push('/packageTools/afterSale/after-sale-detail', { applyId })
}

function refundOf(notice: SystemNotice) {
  const detail = detailAt(notice, 2)
  return detail?.type === eNoticeOffer.refund ? detail : undefined
}

const goToDispose = oneAtATime(async (refund: NoticeDetail, result: number) => {
  const answer = { apply_id: refund.apply_id ?? '', result }
  // The record changes only after the submission has succeeded. Setting it earlier would take both
  // buttons away although the server had refused the answer.
  if (await submitOnce('cmdEditShopApplyNotifyResult', answer, { codes: [errorCode.ERR_MSG_PARAM] }))
    refund.result = result
})

interface Control {
  text: string
  /** The answer that was given has none. */
  act?(): unknown
}

const REFUND_ANSWERS = [
  { text: '同意', result: eRefundAnswer.agreed },
  { text: '拒绝', result: eRefundAnswer.refused },
]
const APPLY: Control = { text: '去申请', act: () => push('/mine/distributor/distributor-common') }
const CENTRE: Control = { text: '去查看', act: () => push('/mine/distributor/distributor') }

/** The buttons of a distribution notice. Those that hang on the user's state wait until it is known. */
export function controlsOf(notice: SystemNotice, state?: BodyOf<'checkIsDistrobitor'>): Control[] {
  const refund = refundOf(notice)
  // A `result` of 0 or none means unanswered. Otherwise the matching answer alone remains, as text
  // without an action.
  if (refund?.result) return REFUND_ANSWERS.flatMap(({ text, result }) => (result === refund.result ? { text } : []))
  if (refund) return REFUND_ANSWERS.map(({ text, result }) => ({ text, act: () => goToDispose(refund, result) }))

  const offer = detailAt(notice, 2)?.type
  // `String` lets records, numbers and a missing value pass through `startsWith` without throwing;
  // an undefined value becomes 'undefined' and does not match.
  if (offer === eNoticeOffer.centre || String(notice.parame_list?.[2]).startsWith('Y')) return [CENTRE]
  const mayApply = offer === eNoticeOffer.rejoin || (offer === eNoticeOffer.qualified && state?.can_up_dis === 1)
  // While the state is unknown `is_dis` is undefined, not 0, so no button appears. A `rejoin`
  // offer needs just this check, a `qualified` one also needs `can_up_dis` to be 1.
  return mayApply && state?.is_dis === 0 ? [APPLY] : []
}

/*
 * Serves the notice boxes, one command for each kind. Most of the work is shared: a page of
 * notices is cut, each becomes a row in the form its command needs, and the paging fields are
 * added under that command's own list name. Invitations and shop chat go their own way, because
 * reading them is marked differently. One command also writes into a notice: the distributor's
 * answer to a refund.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { eNoticeOffer, eRefundAnswer } from '../../../src/features/people/notices/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { goodsById } from '../../mall/goods.ts'
import { orderInfo, ownOrder } from '../../orders/commands.ts'
import { type Kind, lookInto, markRead, type Notice, noticesOf } from './store.ts'
import { answerNotice, briefOf, collectNotice, inviteNotice, likeNotice, replyNotice } from './views.ts'

const BOX = { auth: 1, takes: { anchor: text } } as const

/** A page of a box. The first marks the box as read. */
function boxPage<Of extends Kind, Row>(
  { data, user }: { data: { anchor: string }; user: User },
  kind: Of,
  rowOf: (notice: Notice<Of>, viewer: User) => Row,
) {
  const { entries, anchor } = pageOf(noticesOf(user.uid, kind), data.anchor)
  // The rows are made before `lookInto` can mark anything as read.
  const rows = entries.map((notice) => rowOf(notice, user))
  // An empty anchor means the first page, so only that one passes true.
  return [rows, { anchor, last_time: lookInto(user.uid, kind, !data.anchor) }] as const
}

on('getNotifyReply', BOX, (call) => {
  const [reply_list, paging] = boxPage(call, eNewsType.newReply, replyNotice)
  return { reply_list, ...paging }
})

on('getNotifyLike', BOX, (call) => {
  const [likes_list, paging] = boxPage(call, eNewsType.newLikes, likeNotice)
  return { likes_list, ...paging }
})

on('getNotifyFocus', BOX, (call) => {
  const [focus_list, paging] = boxPage(call, eNewsType.newFans, ({ facts, time }) => ({
    ...briefOf(facts.by),
    timestamp: time,
  }))
  return { focus_list, ...paging }
})

on('getNotifyCollect', BOX, (call) => {
  const [list, paging] = boxPage(call, eNewsType.collection, collectNotice)
  return { list, ...paging }
})

on('getNotifyAsk', BOX, (call) => {
  const [list, paging] = boxPage(call, eNewsType.newAnswer, answerNotice)
  return { list, ...paging }
})

// Doesn't go through `boxPage`, so opening the list marks nothing as read. That takes
// `setAllInvitedRead`, or an answer to the invitation.
on('getNotifyInvite', BOX, ({ data, user }) => {
  const { entries, anchor } = pageOf(noticesOf(user.uid, eNewsType.inviteAnswer), data.anchor)
  return { invite_list: entries.map((notice) => inviteNotice(notice, user)), anchor }
})

on('setAllInvitedRead', { auth: 1 }, ({ user }) => markRead(user.uid, eNewsType.inviteAnswer))

on('getNotifyShopchat', BOX, ({ user }) => markRead(user.uid, eNewsType.shopChat))

/**
 * `use_way` is a list as JSON text. Missing goods and goods without the field count like an empty
 * list.
 */
const hasUsage = (goodsId: string) => (goodsById(goodsId)?.use_way ?? '[]') !== '[]'

/** The notice of a refund holds only the refunded line, and its `total` is what came back. */
function orderNotice({ facts: { order_id, param1, refund }, time }: Notice<typeof eNewsType.order>, buyer: User) {
  // The order is looked up on each request, so an old notice shows the order as it stands now.
  const order = orderInfo(ownOrder(buyer.uid, order_id))
  const lines = refund ? order.items.slice(refund.line, refund.line + 1) : order.items
  const items = lines.map((item) => ({ ...item, is_use_way: Number(hasUsage(item.item_id)) }))
  // With `??` a refund of 0 is shown as 0 and doesn't fall back to the order's total.
  return { ...order, items, total: refund?.amount ?? order.total, param1, time }
}

on('getNotifyOrder', BOX, (call) => {
  const [list, paging] = boxPage(call, eNewsType.order, orderNotice)
  return { list, ...paging }
})

// The notice's time is kept outside its facts, so it is added here as `ts`.
on('cmdGetNotifyIncome', BOX, (call) => {
  const [notify_list, paging] = boxPage(call, eNewsType.earnings, ({ facts, time }) => ({ ...facts, ts: time }))
  return { notify_list, ...paging }
})

// Both kinds send their facts as they are and differ only in name and box.
for (const [name, kind] of [
  ['getNotifyListByType', eNewsType.systemNotice],
  ['cmdgetNotifyDistributor', eNewsType.distribution],
] as const) {
  on(name, BOX, (call) => {
    const [notify_list, paging] = boxPage(call, kind, ({ facts, time }) => ({ ...facts, timestamp: time }))
    return { notify_list, ...paging }
  })
}

/** The answer is advice to the shop, and moves no request on. */
on('cmdEditShopApplyNotifyResult', { auth: 1, takes: { apply_id: text, result: number } }, ({ data, user }) => {
  // The details of an offer are the third entry of `parame_list`. Notices without such a list, or
  // with plain text or a number there, drop out before the search.
  const refund = noticesOf(user.uid, eNewsType.distribution)
    .map(({ facts }) => facts.parame_list?.[2])
    .filter((detail) => typeof detail === 'object')
    .find(({ type, apply_id }) => type === eNoticeOffer.refund && apply_id === data.apply_id)
  // Only the user's own notices are searched, so an `apply_id` from somebody else's box ends here.
  // The lines below count on `fail` not returning.
  if (!refund) fail(errorCode.ERR_NOT_MY_THING)
  const isAnswer = data.result === eRefundAnswer.agreed || data.result === eRefundAnswer.refused
  // An answer can be given once: after agreed or refused the result is no longer open, and a
  // second try fails.
  if (!isAnswer || refund.result !== eRefundAnswer.open) fail(errorCode.ERR_MSG_PARAM)
  // Written into the notice's own details, so there is no separate record of the answer here.
  refund.result = data.result
})

/*
 * Answers the app's regular poll with everything that its badges show: unread notices, hints and
 * the counts of open orders. The figures are gathered afresh from the notice, chat, order and
 * distributor modules for the user who asks, and the reply also tells how long to wait until the
 * next beat.
 */
import { eNewsType } from '../../src/core/user/enums.ts'
import { onOff, optional } from '../../src/kit/check.ts'
import { hasActivityNews } from '../activities/activities.ts'
import { isDistributor } from '../distributor/members.ts'
import { on } from '../frame/commands.ts'
import { unreadByStaff } from '../orders/chat/conversations.ts'
import { orderCounts } from '../orders/commands.ts'
import { type Kind, promptsOf, unread } from '../people/notices/store.ts'

const SECONDS_BETWEEN_BEATS = 60

/** An app in the background says so with `hide`; it gets the same reply. */
on('heartBeat', { takes: { hide: optional(onOff) } }, ({ user }) => {
  const unreadOf = (kind: Kind) => unread(user.uid, kind)
  const orders = orderCounts(user.uid)
  // The place of promptsOf matters: it overrides the prompts above it and is overridden by the
  // fields below it. Moving the spread would change which value wins for a name that both have.
  return {
    cooldown: SECONDS_BETWEEN_BEATS,
    notify_count: unread(user.uid),
    prompt_my: Number(unread(user.uid) > 0),
    prompt_index: 0,
    prompt_select: 0,
    prompt_compare: 0,
    prompt_children: Number(user.level > 0 && user.children.length === 0),
    prompt_activity: Number(hasActivityNews(user)),
    ...promptsOf(user.uid),
    prompt_ask: unreadOf(eNewsType.inviteAnswer),
    prompt_chat: user.role === 'staff' ? unreadByStaff() : unreadOf(eNewsType.shopChat),
    prompt_distributor: Number(isDistributor(user.uid) && unreadOf(eNewsType.distribution) > 0),
    prompt_return_pending: orders.afterSale,
    to_pay: orders.unpaid,
    to_receive: orders.sent,
    to_comment: orders.unreviewed,
  }
})

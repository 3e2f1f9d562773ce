/*
 * Fills the boxes with a past before a command runs. The passes for community, shop and messages
 * tell of each event under `asOf`, so that a notice bears the time of its event instead of the
 * present. `leaveNotice` sorts by time, so the passes may leave notices in any order. Marking as
 * read has to come last, since it keeps the newest few of a box unread and can only count notices
 * that are already there.
 */
import { eNewsType } from '../../../src/core/user/enums.ts'
import { eAfterSaleStatus } from '../../../src/features/orders/after-sale/records.ts'
import { eDeliveryStatus } from '../../../src/features/orders/records.ts'
import { eIncomeStatus } from '../../../src/features/promotion/income/records.ts'
import { allUsers, isCast } from '../../account/users.ts'
import { invitedTo } from '../../answers/questions/invitations.ts'
import { repliesUnder } from '../../answers/replies/store.ts'
import { MAIN_DISTRIBUTOR } from '../../distributor/people.ts'
import { asOf, DAY, HOUR, now } from '../../frame/clock.ts'
import { beforeEachCommand } from '../../frame/commands.ts'
import { kept } from '../../frame/store.ts'
import { tellOfStage } from '../../orders/after-sale/notices.ts'
import { requestsOf } from '../../orders/after-sale/requests.ts'
import type { StageName } from '../../orders/after-sale/stages.ts'
import { conversationOf } from '../../orders/chat/conversations.ts'
import { ordersOf } from '../../orders/orders.ts'
import { incomesOf, rewardsOf, tellOwner } from '../../promotion/ledger/ledger.ts'
import { floorsOf } from '../../reading/floors.ts'
import { questionOf, threads } from '../../reading/threads.ts'
import { ADMIRED } from '../favourites.ts'
import { fansOf } from '../social.ts'
import * as causes from './causes.ts'
import * as past from './pastMessages.ts'
import { type Kind, leaveNotice, noticesOf } from './store.ts'
import { innermost, subjectOf } from './subjects.ts'

// The notices that the demo's other seeds would have caused, and some that only the back office sends.

const PARENT = '10001'
const CONTENT_NOTICE = 2

/**
 * `leaveNotice` stamps a notice with `now()`, so `tell` has to run inside `asOf` to land in the
 * past.
 */
const ago = (seconds: number, tell: () => void) => asOf(now() - seconds, tell)

/** One notice for each entry, the first the newest, at growing distances. */
function spread<Entry>(entries: Entry[], step: number, tell: (entry: Entry, place: number) => void) {
  // The power makes the gaps grow: at a step of 20 minutes the first three entries lie 20, 61 and
  // 116 minutes back.
  for (const [place, entry] of entries.entries()) ago(Math.round(step * (place + 1) ** 1.6), () => tell(entry, place))
}

// biome-ignore format: a table
const LIKED = ['t1001', 's1103', 'c-t1001-1', 'r-c-t1001-11-1', 'd1104', 't1953', 't1020', 'c-f1005-0', 'r-s1630-1', 't1001', 't1101', 'd1105', 't1001']
/**
 * The uids run from 10008 to 10022. As 4 and 15 share no factor, 15 places in a row give 15
 * different users: place 4 gives 16 % 15 = 1, so 10009. The three likes of `t1001` thus come from
 * three people.
 */
const admirer = (place: number) => String(10008 + ((place * 4) % 15))

function seedReplies() {
  const floors = threads()
    .filter(({ id }) => ['t1020', 't1101', 'd1104'].includes(id))
    .flatMap((thread) => floorsOf(thread).slice(-4))
  // Floors and replies can share one list of ids, because `subjectOf` tells them apart by their
  // first letter.
  const ids = [...floors.map(({ commentId }) => commentId), ...repliesUnder('s1103').map(({ replyId }) => replyId)]
  for (const id of ids) {
    const subject = subjectOf(id)
    // A reply that answers somebody else's reply isn't news for the parent.
    if (!subject || (subject.answered && subject.answered.by !== PARENT)) continue
    const { by, timestamp } = innermost(subject)
    asOf(timestamp, () => causes.tellOfReply(PARENT, { by, id }))
  }
}

function seedCommunity() {
  seedReplies()
  spread(LIKED, HOUR / 3, (id, place) => causes.tellOfLike(PARENT, { by: admirer(place), id }))
  spread(ADMIRED, 5 * HOUR, (act) => causes.tellOfCollect(PARENT, act))
  // `spread` takes the first entry as the newest, so the last fan in the list gets the newest
  // notice.
  spread(fansOf(PARENT).reverse(), 3 * HOUR, ({ uid }) => causes.tellOfFan(PARENT, uid))
  for (const thread of threads()) {
    const { id, by, timestamp } = thread
    // Only an answer has a question, so other threads fail this test.
    if (questionOf(thread)?.by === PARENT) asOf(timestamp, () => causes.tellOfAnswer(PARENT, { by, id }))
    // The minute puts the invitation after the question it is about.
    if (invitedTo(id).has(PARENT)) asOf(timestamp + 60, () => causes.tellOfInvitation(PARENT, { by, id }))
  }
}

/**
 * A status without an entry here, such as one added later, leaves no notice.
 */
const STAGES: Partial<Record<number, StageName>> = {
  [eAfterSaleStatus.submitted]: 'submitted',
  [eAfterSaleStatus.approved]: 'approved',
  [eAfterSaleStatus.rejected]: 'rejected',
  [eAfterSaleStatus.toRate]: 'refunded',
}

function seedShop() {
  for (const { order_id, send_time, track } of ordersOf(PARENT)) {
    if (send_time) asOf(send_time, () => causes.tellOfOrder(PARENT, order_id, 'shipped'))
    if (track[0]?.state === eDeliveryStatus.delivering)
      asOf(track[0].ts, () => causes.tellOfOrder(PARENT, order_id, 'delivering'))
  }
  for (const request of requestsOf(PARENT)) {
    const stage = STAGES[request.status]
    // An entry dated ahead of the present counts as now, so that no notice comes from the future.
    if (stage) asOf(Math.min(request.list[0]?.ts ?? 0, now()), () => tellOfStage(request, stage))
  }
  for (const { id, ts, is_edit } of conversationOf(PARENT).messages)
    if (is_edit) asOf(ts, () => causes.tellOfStaffMessage(PARENT, id))
  // An income that isn't paid yet has no `paidAt` to go by and is told at its own `ts`.
  for (const income of [...rewardsOf(PARENT), ...incomesOf(MAIN_DISTRIBUTOR)])
    if (income.status !== eIncomeStatus.refuned) asOf(income.paidAt || income.ts, () => tellOwner(income))
  spread(past.pastRewards, DAY / 2, (reward) => causes.tellOfIncome(PARENT, reward))
}

function seedMessages() {
  const write = (uid: string, kind: typeof eNewsType.systemNotice | typeof eNewsType.distribution, content: string) =>
    leaveNotice(uid, kind, { sub_type: CONTENT_NOTICE, content })
  // At 150 days the welcome stays below the 23 keyed notices, the oldest of which lies about 101
  // days back.
  for (const { uid } of allUsers())
    if (isCast(uid)) ago(150 * DAY, () => write(uid, eNewsType.systemNotice, past.WELCOME))
  ago(HOUR / 12, () => write(PARENT, eNewsType.systemNotice, past.RECOMMENDED))
  ago(2 * HOUR, () => write(MAIN_DISTRIBUTOR, eNewsType.distribution, past.MONTH_OF_SALES))
  // `now()` is read inside `tell`, where it is the notice's time; read outside, it would date the
  // parameters from the present.
  spread(past.pastKeyedNotices, 16 * HOUR, (keyed) => causes.leaveSystemNotice(PARENT, keyed(now())))
  spread(past.pastDistributionNotices, 9 * DAY, (keyed) =>
    causes.leaveDistributionNotice(MAIN_DISTRIBUTOR, keyed(now())),
  )
}

/**
 * The count is how many of the newest stay unread: 0 marks the whole box as read, while a box that
 * isn't listed stays unread.
 */
const UNREAD: [uid: string, kind: Kind, count: number][] = [
  [PARENT, eNewsType.newReply, 2],
  [PARENT, eNewsType.newFans, 1],
  [PARENT, eNewsType.newLikes, 5],
  [PARENT, eNewsType.collection, 1],
  [PARENT, eNewsType.systemNotice, 1],
  [PARENT, eNewsType.inviteAnswer, 1],
  [PARENT, eNewsType.newAnswer, 1],
  [PARENT, eNewsType.order, 1],
  [PARENT, eNewsType.shopChat, 0],
  [PARENT, eNewsType.earnings, 1],
  [MAIN_DISTRIBUTOR, eNewsType.systemNotice, 0],
  [MAIN_DISTRIBUTOR, eNewsType.earnings, 3],
  [MAIN_DISTRIBUTOR, eNewsType.distribution, 1],
]

// They are seeded before a command can change what they are made from.
beforeEachCommand(
  kept('noticesAreSeeded', () => {
    seedCommunity()
    seedShop()
    seedMessages()
    // The list is filtered from the store but holds the same objects, so setting `isRead` on them
    // changes the stored notices.
    for (const [uid, kind, count] of UNREAD)
      for (const notice of noticesOf(uid, kind).slice(count)) notice.isRead = true
    return true
  }),
)

import { eNewsType } from '../../../src/core/user/enums.ts'
import {
  eOrderNotice,
  type IncomeNotice,
  KEYED_NOTICE,
  type KeyedParameters,
} from '../../../src/features/people/notices/records.ts'
import { type Act, leaveNotice, noticesOf, type Refund } from './store.ts'

// One function for each cause of a notice. Each takes first the uid of the user who is told.

const { newReply, newLikes, collection, inviteAnswer, newAnswer, newFans, systemNotice, distribution } = eNewsType

/** Nobody hears of their own act, nor of the same act twice. */
const tellOfAct =
  (kind: typeof newReply | typeof newLikes | typeof collection | typeof inviteAnswer | typeof newAnswer) =>
  (uid: string, act: Act) => {
    const isKnown = noticesOf(uid, kind).some(({ facts }) => facts.by === act.by && facts.id === act.id)
    if (act.by !== uid && !isKnown) leaveNotice(uid, kind, act)
  }

/** The id is that of the new floor, or of the new reply under a comment or an answer. */
export const tellOfReply = tellOfAct(newReply)
export const tellOfLike = tellOfAct(newLikes)
export const tellOfCollect = tellOfAct(collection)
/** The id is the question's. */
export const tellOfInvitation = tellOfAct(inviteAnswer)
/** The id is the answer's. */
export const tellOfAnswer = tellOfAct(newAnswer)

/** An invitation that was followed is no news any longer. */
export function settleInvitations(uid: string, questionId: string) {
  for (const notice of noticesOf(uid, inviteAnswer)) if (notice.facts.id === questionId) notice.isRead = true
}

export function tellOfFan(uid: string, by: string) {
  const isKnown = noticesOf(uid, newFans).some(({ facts }) => facts.by === by)
  if (by !== uid && !isKnown) leaveNotice(uid, newFans, { by })
}

export const tellOfOrder = (uid: string, order_id: string, step: 'shipped' | 'delivering') =>
  leaveNotice(uid, eNewsType.order, { order_id, param1: eOrderNotice[step] })

export const tellOfRefund = (uid: string, order_id: string, refund: Refund) =>
  leaveNotice(uid, eNewsType.order, { order_id, param1: eOrderNotice.refunded, refund })

export const tellOfStaffMessage = (uid: string, messageId: string) =>
  leaveNotice(uid, eNewsType.shopChat, { messageId })

export const tellOfIncome = (uid: string, income: Omit<IncomeNotice, 'ts'>) =>
  leaveNotice(uid, eNewsType.earnings, income)

export const leaveSystemNotice = (uid: string, parame_list: KeyedParameters) =>
  leaveNotice(uid, systemNotice, { sub_type: KEYED_NOTICE, parame_list })

export const leaveDistributionNotice = (uid: string, parame_list: KeyedParameters) =>
  leaveNotice(uid, distribution, { sub_type: KEYED_NOTICE, parame_list })

export const yuanText = (fen: number) => (fen / 100).toFixed(2)

/** All of a question's reward has gone to answerers, or its time has run out. */
export const tellOfRewardEnd = (uid: string, question: { id: string; title: string }, fen: number) =>
  leaveSystemNotice(uid, ['answer_comment_reward', question.id, fen, question.title])

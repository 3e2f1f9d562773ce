import { errorCode } from '../../../src/core/server/errorCode.ts'
import { DAY, now } from '../../frame/clock.ts'
import { fail } from '../../frame/commands.ts'
import { byTheClock } from '../../frame/dueSteps.ts'
import { kept } from '../../frame/store.ts'
import { tellOfRewardEnd } from '../../people/notices/causes.ts'
import { type Thread, threads } from '../../reading/threads.ts'
import { changePurse } from '../../wallet/purse.ts'
import { givenRewards } from '../data/answers.ts'

// A reward leaves the asker's balance with the question. All of it ends with answerers, or with the asker again.

const REWARD_PERIOD = 15 * DAY

/** Fen, by the id of the answer that got them, or of the question whose asker got them back */
const paidOut = kept('rewards', () => new Map(givenRewards))

export const isRewarded = (answerId: string) => paidOut().has(answerId)

export const rewardEnd = ({ timestamp }: Thread) => timestamp + REWARD_PERIOD

/** What an answer got stays given when the answer is deleted. */
export function rewardLeft({ id, more }: Thread): number {
  if (!more?.reward_money) return 0
  return threads()
    .filter((thread) => thread.id === id || thread.more?.ask_id === id)
    .reduce((left, thread) => left - (paidOut().get(thread.id) ?? 0), more.reward_money)
}

export const isRewardOpen = (question: Thread) => rewardLeft(question) > 0 && now() < rewardEnd(question)

const tellAsker = (question: Thread) => tellOfRewardEnd(question.by, question, question.more?.reward_money ?? 0)

export function giveReward(question: Thread, answer: Thread, fen: number) {
  if (!Number.isInteger(fen) || fen <= 0) fail(errorCode.ERR_PAYMENT_NEGATIVE)
  if (isRewarded(answer.id)) fail(errorCode.ERR_HAVE_REWARD)
  if (now() >= rewardEnd(question)) fail(errorCode.ERR_REWARD_OVER_DATE)
  if (fen > rewardLeft(question)) fail(errorCode.ERR_REWARD_NOT_ENOUGH)
  paidOut().set(answer.id, fen)
  changePurse(answer.by, 'balance', fen, '回答获得赏金')
  if (!rewardLeft(question)) tellAsker(question)
}

export function returnReward(question: Thread) {
  const left = rewardLeft(question)
  if (!left) return
  paidOut().set(question.id, left)
  changePurse(question.by, 'balance', left, '悬赏退回')
}

function expire(question: Thread) {
  returnReward(question)
  tellAsker(question)
}

byTheClock(() =>
  threads()
    .filter(rewardLeft)
    .map((question) => ({ at: rewardEnd(question), isDeadline: true, take: () => expire(question) })),
)

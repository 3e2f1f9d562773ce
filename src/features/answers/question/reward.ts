import { checkRsp, errorCode, sendRequest, tellRefusal } from '@/core/client/requests'
import { warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { readYuan } from '@/core/format/money'
import { minuteTimestampToFormatString } from '@/core/format/time'
import { userInfo } from '@/core/session/userInfo'
import { getTextById } from '@/core/tables/dataMgr'
import { toast } from '@/kit/overlays'
import type { AnswerInfo, QuestionInfo } from '../records'

/** When the reward ends: the part of the text that follows its first comma. */
export async function rewardEndText(reward_ts: number) {
  const text = await getTextById('answer_bonus_time', [minuteTimestampToFormatString(reward_ts)])
  return text.split('，')[1] ?? ''
}

/** Whether an answer shows a reward mark: all but its author see a won one, and the asker sees where to give. */
export function canSetReward(answer: AnswerInfo, question: QuestionInfo): boolean {
  const viewer = userInfo.getUid
  if (answer.author_info.uid === viewer) return false
  return Boolean(answer.is_reward || (question.can_set_reward && question.author_info.uid === viewer))
}

/** The typed yuan in fen, or 0 when that can't be given out of the `surplus` fen. */
export function amountToGive(typed: string, surplus: number): number {
  const fen = readYuan(typed) ?? 0
  return fen <= surplus ? fen : 0
}

/**
 * Gives that many fen to the answer. Both records then say so at once, and `reload` brings what the server knows of
 * them, also after a refusal: an earlier try may have been obeyed.
 */
export async function giveReward(answer: AnswerInfo, question: QuestionInfo, reward: number, reload: () => void) {
  const reply = await sendRequest('setAnswerReward', { answer_id: answer.answer_id, reward }).catch(
    warnOfUnknownOutcome({ title: '打赏可能已成功', open: reload }),
  )
  if (!reply) return
  if (checkRsp(reply)) {
    answer.is_reward = 1
    question.reward_result -= reward
    if (question.reward_result <= 0) question.can_set_reward = 0
    toast({ title: '打赏成功', duration: 500 })
  } else {
    await tellRefusal(reply.retcode, reply.retcode === errorCode.ERR_HAVE_REWARD ? '已经打赏过了' : '打赏失败')
  }
  reload()
}

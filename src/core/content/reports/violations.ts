import { submit } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'
import { getTextByLang, sensitiveWords } from '@/core/tables/texts'
import { toast } from '@/kit/overlays'
import { eOperationType } from '../enums'

/** Only the user's own words can be refused as inappropriate. */
const send = async (violation: DataOf<'reportViolation'>) =>
  submit('reportViolation', violation, violation.otherReason ? await sensitiveWords() : undefined)

/** Reports something for a reason of the table or in the user's own words, and answers whether that was accepted. */
export async function reportViolation(type: number, id: string, reason: number, otherReason = ''): Promise<boolean> {
  const body = await send({ type, id, operateType: eOperationType.report, operateSubType: reason, otherReason })
  if (body) toast({ title: '举报成功' })
  return Boolean(body)
}

const FEEDBACKS = {
  [eOperationType.dislike]: { operateType: eOperationType.dislike, thanks: 'forum_not_interested_feedback' },
  [eOperationType.disapprove]: { operateType: eOperationType.dislike, thanks: 'dislike_feedback' },
  [eOperationType.pullBlack]: { operateType: eOperationType.pullBlack, thanks: 'forum_block_successful' },
} as const

/** Tells the server what the user doesn't want to see, and thanks the user once it is accepted. */
export async function sendFeedback(feedback: keyof typeof FEEDBACKS, type: number, id: string) {
  const { operateType, thanks } = FEEDBACKS[feedback]
  const body = await send({ type, id, operateType, operateSubType: 0, otherReason: '' })
  if (body) toast({ title: await getTextByLang(thanks) })
}

/*
 * Turns an answer record into the common shape for likes, whose flag is a strict boolean.
 */
import { articleClass } from '@/core/content/enums'
import type { Likeable } from '@/core/content/people/likes'
import type { AnswerInfo } from './records'

export const likeOfAnswer = ({ answer_id, is_self_like, likes }: AnswerInfo): Likeable => ({
  id: answer_id,
  type: articleClass.answer,
  isOn: Boolean(is_self_like),
  count: likes,
})

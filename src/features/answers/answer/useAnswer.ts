import { watch, watchEffect } from 'vue'
import { shownLike } from '@/core/content/people/likes'
import { isMarked, isMarkKnown } from '@/core/content/people/marks'
import { getMyRelations } from '@/core/content/people/social'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { back, usePage } from '@/kit/pages'
import { postGetQuestionDetail, viewAnswer } from '../askClient'
import { likeOfAnswer } from '../likes'
import type { AnswerInfo, QuestionInfo } from '../records'
import { answerListBelow } from './ways'

export interface AnswerDetail {
  answer: AnswerInfo
  questionId: string
  question: QuestionInfo
  /** The user had collected it when it was loaded. */
  isCollected: boolean
  /** False while the server may still say that she has */
  isCollectionKnown: boolean
  /** The uids of those whom the user has blocked */
  blackList: string[]
}

/** The answer that the page was opened for, with its question. The page is left when either is gone. */
export function useAnswer(answerId: string) {
  const { options, active } = usePage('/community/faqs/answer-detail/answer-detail')

  // The user may have answered the question or followed the author before a later show.
  const record = useRecord<AnswerDetail>(load, { everyShow: true })

  async function load() {
    const answer = answerId ? await viewAnswer(answerId, true, Number(options.sortType)) : MISSING
    if (!answer || answer === MISSING) return answer
    const questionId = options.questionId || answer.ask_id
    const question = await postGetQuestionDetail(questionId)
    if (!question || question === MISSING) return question

    return {
      answer,
      questionId,
      question,
      isCollected: isMarked('collection', answerId),
      isCollectionKnown: isMarkKnown('collection', answerId),
      blackList: record.value?.blackList ?? [],
    }
  }

  /** The text doesn't wait for it. The replies, whose blocked authors are left out, are asked for later. */
  async function addRelations(detail: AnswerDetail) {
    const { collect_list, black_list = [] } = await getMyRelations()
    if (collect_list) detail.isCollected = collect_list.includes(answerId)
    detail.isCollectionKnown = true
    detail.blackList = black_list.map(({ uid }) => uid)
  }
  watch(
    () => record.value,
    (detail) => detail && addRelations(detail),
  )

  watch(
    () => record.state === 'missing' && active.value,
    (isGone) => isGone && back(),
  )
  watchEffect(() => active.value && record.value && updateOpener(record.value))

  return record
}

/** The entry of the list that opened the page shows what the user does here. */
function updateOpener({ answer, questionId }: AnswerDetail) {
  const { answer_id, contentHtml, replys, collects } = answer
  const { isOn, count: likes } = shownLike(likeOfAnswer(answer))
  const is_self_like = Number(isOn)

  const row = answerListBelow(questionId).find((one) => one.answer_id === answer_id)
  if (row) Object.assign(row, { contentHtml, replys, likes, collects, is_self_like })

  const entry = getTemporaryConfig('currSelectAnswers')
  if (entry?.id === answer_id) Object.assign(entry, { comments: replys, likes, is_self_like })
}

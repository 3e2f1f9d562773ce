import { isQuestionPage } from '@/core/content/threads/openThread'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { back, push, type QueryOf, replace, stack } from '@/kit/pages'

const QUESTION_PAGE = '/community/faqs/question-detail/question-detail'
export const ANSWER_PAGE = '/community/faqs/answer-detail/answer-detail'
export type AnswerQuery = QueryOf<typeof ANSWER_PAGE>

const isQuestionBelow = (questionId: string) => isQuestionPage(stack().at(-2), questionId)

/** The very rows of this question's page, where that lies right below */
export const answerListBelow = (questionId: string) =>
  (isQuestionBelow(questionId) && getTemporaryConfig('answerList')) || []

/**
 * Leads to the question; "see" is a tap on it, and no mode is the back arrow. With `isOther` the page stays under the
 * question and the arrow leads back. Without it the question takes its place, and with `isBack` that of its opener too.
 */
export function onViewAllAnswer(questionId: string, { isOther, isBack }: AnswerQuery, mode?: 'see') {
  if (!questionId || isQuestionBelow(questionId)) return back()
  const query = { questionId, lastPageRoute: ANSWER_PAGE }
  if (Number(isOther)) return mode === 'see' ? push(QUESTION_PAGE, query) : back()
  return replace(QUESTION_PAGE, query, Math.min(Number(isBack) ? 2 : 1, stack().length))
}

/** The next answer takes the page's place, and is left the same way. */
export const onNextAnswer = (answerId: string, questionId: string, { sortType, isOther, isBack }: AnswerQuery) =>
  replace(ANSWER_PAGE, { questionId, answerId, sortType, isOther, isBack })

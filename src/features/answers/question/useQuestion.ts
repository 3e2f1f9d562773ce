import { watch, watchEffect } from 'vue'
import { isQuestionPage } from '@/core/content/threads/openThread'
import { commitTemporaryConfig, take } from '@/core/session/temporaryConfig'
import { userInfo } from '@/core/session/userInfo'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { isVisitor } from '@/features/reading'
import { scrollToElement } from '@/kit/browser/measure'
import { toast } from '@/kit/overlays'
import { back, onBackPress, onShow, stack, usePage } from '@/kit/pages'
import { postGetQuestionDetail } from '../askClient'
import { useAnswerList } from './useAnswerList'

/** The question that the page was opened for and its answers, kept current with what is done on the pages over it */
export function useQuestion() {
  const { options, active } = usePage('/community/faqs/question-detail/question-detail')
  const { questionId = '', answerId } = options
  const question = useRecord(async () => (questionId ? postGetQuestionDetail(questionId) : MISSING))
  const answers = useAnswerList(questionId, answerId)

  watch(
    () => question.value && `${userInfo.getUid} ${isVisitor()}`,
    (reader) => reader && answers.list.refresh(),
  )
  watchEffect(() => active.value && commitTemporaryConfig('answerList', answers.list.items))

  // The user may have written or deleted an answer meanwhile. A new one shows even when the question can't be read again.
  onShow(async () => {
    const published = take('publishedAnswerId')
    if (!question.value) return
    const before = question.value.self_answer_id
    if (published) question.value.self_answer_id = published
    await question.refresh()
    const own = question.value?.self_answer_id
    if (own !== undefined && own !== before) await answers.refreshWith(own)
    if (published) scrollToElement('.answers') // where it stands first
  })

  /** Back leads past other pages of this question that lie right below. */
  function stepsBack() {
    const pages = stack().reverse()
    return Math.max(
      1,
      pages.findIndex((page) => !isQuestionPage(page, questionId)),
    )
  }

  const goBack = () => back(stepsBack())

  onBackPress(() => {
    const isTaken = stepsBack() > 1
    if (isTaken) void goBack()
    return isTaken
  })

  watch(
    () => question.state === 'missing' && active.value,
    async (isGone) => {
      if (!isGone) return
      await goBack()
      toast({ title: '问题已经被删除' })
    },
  )

  return { questionId, question, answers, goBack }
}

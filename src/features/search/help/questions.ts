import { ref } from 'vue'
import { requestBody, sendChange } from '@/core/client/requests'
import { commitTemporaryConfig, take } from '@/core/session/temporaryConfig'
import { useRecord } from '@/core/use/useRecord'
import { onShow, push } from '@/kit/pages'
import type { FaqItem } from './commands'

/** The frequent questions. A vote that was given on an answer's page comes back into them. */
export function useQuestions() {
  const questions = useRecord(async () => (await requestBody('getQuestionList', {}))?.question_list)

  onShow(() => {
    const vote = take('questionList')
    const voted = questions.value?.find(({ id }) => id === vote?.id)
    if (voted) Object.assign(voted, vote)
  })

  function open(question: FaqItem) {
    commitTemporaryConfig('feedback_item', { ...question })
    void push('/mine/help-feedback/feedbackDetail')
  }

  return { questions, open }
}

/** A vote shows at once, and stays when the server doesn't hear of it. It's noted in the question, for a reload. */
export function useVote(question: FaqItem) {
  const { id, like, dislike } = question
  const status = ref<'like' | 'unlike' | ''>(dislike ? 'unlike' : like ? 'like' : '')

  function vote(tapped: 'like' | 'unlike') {
    status.value = status.value === tapped ? '' : tapped
    const flag = (holds: boolean) => (holds ? 1 : 0)
    sendChange('questionLike', { id, is_like: flag(tapped === 'like'), state: flag(status.value !== '') })
    Object.assign(question, { like: flag(status.value === 'like'), dislike: flag(status.value === 'unlike') })
    commitTemporaryConfig('questionList', { id, like: question.like, dislike: question.dislike })
  }

  return { status, vote }
}

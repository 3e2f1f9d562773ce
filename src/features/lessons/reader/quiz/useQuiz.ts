/*
 * Holds the state of a quiz and moves it from step to step. A choice is confirmed by `nextTopic`,
 * which records a missed point and shows the feedback; `reSelection` then leads to the next
 * question, to the pause before the next test, or to the end. Missed points add up over the tests,
 * and the score is derived from them. Each step function checks the current step first, so a
 * repeated tap changes nothing.
 */
import { computed, reactive, ref } from 'vue'
import { submit } from '@/core/client/requests'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { MISSING } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { finishedTests, GRADE_TYPE, getFamEduTestGrade } from '../../courses'
import type { ItemOf, itemType } from '../../records'
import { scoreOf } from './score'

type Test = ItemOf<typeof itemType.test>

/** Leads through a course's tests from the one at `firstPlace` to the last, question by question. */
export function useQuiz(courseId: number, tests: Test[], firstPlace: number) {
  const step = ref<'question' | 'feedback' | 'betweenTests' | 'complete'>('question')
  const testPlace = ref(firstPlace)
  const questionPlace = ref(0)
  // Undefined until the user chooses; 0 is a valid place.
  const optionPlace = ref<number>()
  /** The points missed in this attempt */
  const errorTip = ref<string[]>([])
  /** Of the attempt before, if there was one */
  const lastTimeGrade = ref<number>()
  // `reactive` unwraps the refs, so values written to this object end up in the refs themselves.
  keepTyped('quiz', reactive({ step, testPlace, questionPlace, optionPlace, errorTip, lastTimeGrade }))

  const questions = computed(() => tests[testPlace.value]?.content_list.data ?? [])
  const question = computed(() => questions.value[questionPlace.value])
  // Place -1 stands for no choice and gives undefined.
  const option = computed(() => question.value?.answers_list[optionPlace.value ?? -1])
  const isRight = computed(() => option.value?.is_right === 1)
  const isLastQuestion = computed(() => questionPlace.value === questions.value.length - 1)
  const isAtEnd = computed(() => isLastQuestion.value && testPlace.value === tests.length - 1)
  // Divides by the questions of the current test only, so it is meaningful at the end, when that
  // is the last test.
  const score = computed(() => scoreOf(errorTip.value.length, questions.value.length))

  /** Whether there are answers that no score has counted yet */
  const isUnfinished = () =>
    step.value !== 'complete' && (testPlace.value > firstPlace || questionPlace.value > 0 || Boolean(option.value))

  function choiceAnswerTest(place: number) {
    if (checkUserAuthAndJump(USER_AUTH.REGISTED)) optionPlace.value = place
  }

  function nextTopic() {
    if (step.value !== 'question' || !checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    if (!question.value || !option.value) return toast({ title: '请选择一项', duration: 2000 })
    // Points are only added here, and the list is not cleared between tests, since the score
    // counts all of them.
    if (!isRight.value) errorTip.value.push(question.value.error_text)
    step.value = 'feedback'
  }

  function ask(place: number) {
    questionPlace.value = place
    // Without this the old choice would count as the answer to the new question.
    optionPlace.value = undefined
    step.value = 'question'
  }

  // The step stays at "feedback" while the grade loads, so a second tap gets this far;
  // `oneAtATime` keeps it from saving twice.
  const finish = oneAtATime(async () => {
    // Has to come before the new score is sent, or it could return that one as the last.
    const stored = await getFamEduTestGrade(courseId)
    lastTimeGrade.value = stored === MISSING ? undefined : stored
    step.value = 'complete'
    // Not awaited: the result is on screen already, and a failure only brings up the message.
    void submit('setFamRduTestGrade', { id: courseId, type: GRADE_TYPE, grade: score.value }, '保存失败，请重试')
    finishedTests.value++
  })

  /** Goes on from the feedback. */
  async function reSelection() {
    if (step.value !== 'feedback') return
    if (isAtEnd.value) return finish()
    if (!isLastQuestion.value) return ask(questionPlace.value + 1)
    // From here on `questions` are those of the next test, while `questionPlace` still has its old
    // value until `beginNextTest` sets it to 0.
    testPlace.value++
    step.value = 'betweenTests'
  }

  /** Repeats the last test only. */
  function againTest() {
    // `testPlace` stays at the last test, so the new score counts that test alone.
    errorTip.value = []
    ask(0)
  }

  return {
    step,
    testPlace,
    questionPlace,
    optionPlace,
    questions,
    question,
    option,
    isRight,
    isAtEnd,
    errorTip,
    score,
    lastTimeGrade,
    isUnfinished,
    choiceAnswerTest,
    nextTopic,
    reSelection,
    beginNextTest: () => ask(0),
    againTest,
  }
}

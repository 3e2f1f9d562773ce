/*
 * Plays whole quizzes against a fake server and checks the steps, the missed points and the scores
 * that are sent. The helper `answer` taps every button twice, so each test that uses it also
 * covers double taps.
 */
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { useQuiz } from './useQuiz'

const RIGHT = 0
const WRONG = 1
/**
 * The option at place 0 is the right one, which gives `RIGHT` and `WRONG` their values.
 */
const answers_list = [1, 0].map((is_right) => ({ text: '', explain: '', is_right }))
const testOf = (...points: string[]) => ({
  id: 1,
  type: 3,
  title: '',
  index: 1,
  content_list: { data: points.map((error_text) => ({ text: '', error_text, answers_list })) },
})

const openQuiz = (tests: ReturnType<typeof testOf>[]) => useOnPage(() => useQuiz(7, tests, 0))

async function answer(quiz: ReturnType<typeof useQuiz>, ...options: number[]) {
  for (const option of options) {
    quiz.choiceAnswerTest(option)
    quiz.nextTopic()
    // The second tap finds the step at "feedback" and must not record the missed point again.
    quiz.nextTopic()
    // Both calls start before either has ended, so at the last question they overlap while the old
    // grade is being loaded.
    await Promise.all([quiz.reSelection(), quiz.reSelection()])
  }
}

beforeEach(() => {
  actAs()
})

test('two tests answered wrongly throughout end with 0, also with double taps; a retake repeats the last', async () => {
  // A stored grade of -1 means that there was no attempt before.
  const server = fakeServer({ getFamEduTestGrade: { grade: -1 }, setFamRduTestGrade: {} })
  const quiz = openQuiz([testOf('a'), testOf('b', 'c')])
  await answer(quiz, WRONG)
  expect(quiz.step.value).toBe('betweenTests')
  quiz.beginNextTest()
  await answer(quiz, WRONG, WRONG)
  expect(quiz.step.value).toBe('complete')
  expect(quiz.errorTip.value).toEqual(['a', 'b', 'c'])
  expect(quiz.lastTimeGrade.value).toBeUndefined()

  // A grade of 0 is a real earlier score and must not be taken for a missing one.
  server.answer({ getFamEduTestGrade: { grade: 0 } })
  quiz.againTest()
  await answer(quiz, RIGHT, WRONG)
  expect(quiz.errorTip.value).toEqual(['c'])
  expect(quiz.lastTimeGrade.value).toBe(0)
  // Three points missed with two questions in the last test give 0; the retake misses one of two
  // and gives 50. Saving is not awaited by the quiz, hence the polling.
  await expect
    .poll(() => server.sent('setFamRduTestGrade'))
    .toEqual([0, 50].map((grade) => ({ id: 7, type: 1, grade })))
})

test('a question wants a choice of its own', async () => {
  const quiz = openQuiz([testOf('a', 'b')])
  await answer(quiz, RIGHT)
  // The choice made for the first question must be gone by the second.
  quiz.nextTopic()
  expect(quiz.step.value).toBe('question')
  expect(toastText()).toBe('请选择一项')
})

test('a score is shown although the last one is unknown and the new one is refused', async () => {
  fakeServer({ getFamEduTestGrade: offline, setFamRduTestGrade: refusal(errorCode.ERR_MSG_PARAM) })
  const quiz = openQuiz([testOf('a')])
  await answer(quiz, RIGHT)
  // Failing to load or to save a grade must not keep the result from the user.
  expect([quiz.step.value, quiz.score.value, quiz.lastTimeGrade.value]).toEqual(['complete', 100, undefined])
  await expect.poll(toastText).toBe('保存失败，请重试')
})

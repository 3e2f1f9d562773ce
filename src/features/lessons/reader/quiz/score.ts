import type { Verdict } from '../../records'

/** The wrong answers of all tests count, each as much as a question of the last one. */
export const scoreOf = (wrongAnswers: number, questionsOfLastTest: number) =>
  Math.max(0, Math.ceil(100 - (wrongAnswers * 100) / questionsOfLastTest))

/** The verdict for exactly this score, and the sentence that leads to the points missed. */
export function showResultMark(verdicts: Verdict[], score: number, hasMissedPoints: boolean, courseName: string) {
  const verdict = verdicts.filter(({ grade }) => Number(grade) === score).at(-1)?.desc ?? ''
  return hasMissedPoints ? `${verdict}关于家庭教育的“${courseName}”，您还没有做到以下几个要点：` : verdict
}

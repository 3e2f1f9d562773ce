/*
 * Checks the rounding and lower limit of the score, and how its verdict is put together.
 */
import { expect, test } from 'vitest'
import { scoreOf, showResultMark } from './score'

// Scores round up: 2 wrong of 3 leave 33.3, which gives 34. With 4 wrong of 2 the result would be
// -100 and is raised to 0.
test.each([
  [0, 4, 100],
  [1, 3, 67],
  [2, 3, 34],
  [3, 7, 58],
  [11, 11, 0],
  [4, 2, 0],
])('%i wrong with %i questions give %i', (wrong, questions, score) => {
  expect(scoreOf(wrong, questions)).toBe(score)
})

/**
 * Two entries share the grade 67, one of them as text; the later one wins. No entry has 34, so
 * that score gets the lead sentence alone.
 */
const verdicts = [
  { grade: 100, desc: '很好。' },
  { grade: 67, desc: '旧的。' },
  { grade: '67', desc: '不错。' },
]
const LEAD = '关于家庭教育的“睡觉”，您还没有做到以下几个要点：'

test.each([
  [100, '很好。'],
  [67, `不错。${LEAD}`],
  [34, LEAD],
])('the verdict for %i is "%s"', (score, verdict) => {
  expect(showResultMark(verdicts, score, score < 100, '睡觉')).toBe(verdict)
})

/*
 * Checks the stage on both sides of 1 September, where the school year turns, and at both ends of
 * the list.
 */
import { expect, test } from 'vitest'
import { stageOf } from './stages'

test.each([
  ['2020-08-31', '2026-09-01', '一年级'],
  ['2020-09-01', '2026-09-01', '幼儿园大班'],
  ['2020-08-31', '2026-08-31', '幼儿园大班'],
  ['2027-01-01', '2026-09-01', '未入园'],
  ['1995-01-01', '2026-09-01', '大学及以上'],
])('a child born on %s is on %s at the stage %s', (born, today, stage) => {
  expect(stageOf(new Date(`${born}T12:00`), new Date(`${today}T12:00`))).toBe(stage)
})

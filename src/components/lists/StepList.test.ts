/*
 * Reads the glyphs of each drawn step from its icon classes. The first step is marked as submitted
 * and the last as finish, so a single step carries both.
 */
import { expect, it } from 'vitest'
import { h, render } from 'vue'
import StepList from './StepList.vue'

const step = { desc: '' }
/**
 * State 3 gives a step the check glyph, and in the third case no step is left waiting.
 */
const signed = { desc: '', state: 3 }

it.each([
  [[step], ['submitted finish']],
  [
    [step, step],
    ['submitted', 'waiting finish'],
  ],
  [
    [step, signed, step, step, step],
    ['submitted', 'check', '', '', 'finish'],
  ],
])('marks the steps %j', (options, marks) => {
  const root = document.createElement('div')
  render(h(StepList, { options }), root)
  const glyphs = [...root.querySelectorAll('li')].map((li) =>
    [...li.querySelectorAll('.ks-icon')].map((icon) => icon.className.replace('ks-icon ks-icon-', '')).join(' '),
  )
  expect(glyphs).toEqual(marks)
})

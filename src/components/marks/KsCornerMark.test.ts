/*
 * Compares the text of a mark by type: a plain count is capped at 99+, type 2 puts an arrow before
 * an uncapped number and gives fractions two decimals, and `text` replaces the number in both.
 */
import { expect, it } from 'vitest'
import { h, render } from 'vue'
import KsCornerMark from './KsCornerMark.vue'

it.each([
  [{ num: 0 }, ''],
  [{ num: 2.5 }, '2.5'],
  [{ num: 99 }, '99'],
  [{ num: 100 }, '99+'],
  [{ num: 7, text: 120 }, '120'],
  [{ type: 2, num: 100 }, '↑100'],
  [{ type: 2, num: 2.5 }, '↑2.50'],
  [{ type: 2 }, '↑0'],
  [{ type: 2, num: 3, text: '新高' }, '↑新高'],
  [{ type: 3, num: 3, text: '新高' }, '↑'],
  [{ type: 5, num: 3 }, ''],
])('%j reads "%s"', (props, text) => {
  const root = document.createElement('div')
  render(h(KsCornerMark, props), root)
  expect(root.textContent).toBe(text)
})

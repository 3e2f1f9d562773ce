/*
 * Taps a tag under several values of `disabled`: only true and the string 'true' silence it, while
 * other strings such as 'yes' leave it active.
 */
import { expect, it, vi } from 'vitest'
import { h, render } from 'vue'
import KsTag from './KsTag.vue'

it.each([
  [true, 0],
  ['true', 0],
  ['false', 1],
  ['yes', 1],
  [undefined, 1],
])('disabled %j reports %i taps', (disabled, taps) => {
  const onClick = vi.fn()
  const root = document.createElement('div')
  render(h(KsTag, { text: '红色', disabled, onClick }), root)
  root.querySelector('button')?.click()
  expect(onClick).toHaveBeenCalledTimes(taps)
})

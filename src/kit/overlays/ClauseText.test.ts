/*
 * Mounts `ClauseText` with two texts that differ by one character and expects the class `long`
 * only for the longer.
 */
import { expect, test } from 'vitest'
import { createApp, h } from 'vue'
import ClauseText from './ClauseText.vue'

test.each([
  ['请前往Velmora作者后台编辑~ \n', false],
  ['请前往Velmora的作者后台编辑~ \n', true],
])('whether a line may end within %j: %s', (text, isLong) => {
  const root = document.createElement('div')
  createApp(() => h(ClauseText, { text })).mount(root)
  expect(root.querySelector('.long') !== null).toBe(isLong)
})

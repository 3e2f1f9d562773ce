/*
 * Reads texts through `useTexts` with a fake server behind it, and compares them with the demo
 * tables.
 */
import { expect, it } from 'vitest'
import { computed } from 'vue'
import { fakeServer } from '@/testing/fakeServer'
import { parameters } from '../../../demo/core/tables/parameters.ts'
import { texts } from '../../../demo/core/tables/texts.ts'
import { useTexts } from './useTexts'

it('is empty at first, then follows the table, with the parameters that a text needs', async () => {
  fakeServer()
  const shown = useTexts('goods_down', 'password_format')
  // Caches the empty text like a template would, and changes later only if the object is reactive.
  const drawn = computed(() => shown.goods_down)
  expect([drawn.value, shown.password_format]).toEqual(['', ''])

  await expect.poll(() => drawn.value).toBe(texts.goods_down)
  // Both limits must appear in the text, the minimum first.
  const { PASSWORD_MIN_LENGTH, PASSWORD_MAX_LENGTH } = parameters
  await expect.poll(() => shown.password_format).toMatch(new RegExp(`${PASSWORD_MIN_LENGTH}.+${PASSWORD_MAX_LENGTH}`))
})

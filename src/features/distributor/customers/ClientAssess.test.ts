/*
 * Checks that the assessment bar and its tick are worked out anew when the sales change on the
 * same object.
 */
import { expect, test } from 'vitest'
import { nextTick, reactive } from 'vue'
import { showOnPage } from '@/testing/onPage'
import ClientAssess from './ClientAssess.vue'

test('the bar and its tick follow the sales', async () => {
  // 30,000 of 60,000 makes 50 percent. The later 70,000 exceeds the target, and the bar stops at
  // 100.
  const assessObj = reactive({ assess_date_range: [0, 0], end_day: 3, sale_amount: 30_000, assess_amount: 60_000 })
  const { find } = showOnPage(ClientAssess, { assessObj })
  const shown = () => [find('[role=progressbar]')?.getAttribute('aria-valuenow'), !!find('[aria-label=已达标]')]
  expect(shown()).toEqual(['50', false])

  assessObj.sale_amount = 70_000
  await nextTick()
  expect(shown()).toEqual(['100', true])
})

/*
 * Shows the gift box on several pages at once, sends the event and takes the gift on one of them.
 * All must close together and only one navigation may follow.
 */
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { push } from '@/kit/pages'
import { showOnPage } from '@/testing/onPage'
import KsPeopleBox from './KsPeopleBox.vue'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

it('leads to the gift once, however many pages show it, and lives on when one of them closes', async () => {
  const [closed, first, second] = [KsPeopleBox, KsPeopleBox, KsPeopleBox].map((box) => showOnPage(box))
  // Closed before the event on purpose: a box that goes away must not take with it what the other
  // two need to hear it.
  closed!.close()
  sendEvent(eEventType.SHOW_ACTIVITY_GIFT)
  await nextTick()
  expect(second!.dialog()).toContain('恭喜你获得金币')
  first!.tap('去领取')
  await nextTick()
  expect([first!.dialog(), second!.dialog()]).toEqual(['', ''])
  expect(push).toHaveBeenCalledExactlyOnceWith('/packageTools/activity/activity', { stencil_id: 1 })
})

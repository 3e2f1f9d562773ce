/*
 * Mounts the head of the goods page under a fake clock and reads its countdown texts as the
 * seconds go by. The clock has to be faked before mounting, since the shelf time is reckoned from
 * Date.now() and both tests then move time forward by hand.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { ProductDetail } from '@/features/mall'
import { fakeServer, offline } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { testGoods, testShareCoupon } from '@/testing/testGoods'
import GoodsHead from './GoodsHead.vue'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function show(goods: Partial<ProductDetail>) {
  fakeServer({ myInfo: offline })
  const { find, close } = showOnPage(GoodsHead, { goods: testGoods(goods), shareUid: 'u1' })
  onTestFinished(close)
  // A missing element gives undefined, which is how the tests tell that a part is gone.
  return (selector: string) => find(selector)?.textContent?.replace(/\s/g, '')
}

test('the last three days on the shelf are counted by the second', async () => {
  const textOf = show({ booking_off_ts: Math.floor(Date.now() / 1000) + 3 * 86_400 })
  expect(textOf('.off-shelf')).toBe('3天后下架')
  // At exactly 3 days the text still counts days. 55 seconds later 259145 seconds are left: 71
  // hours, 59 minutes and 5 seconds, not padded to two digits.
  await vi.advanceTimersByTimeAsync(55_000)
  expect(textOf('.off-shelf')).toBe('71:59:5后下架')
})

test('a give-away shows without the name of its sharer, and gives way to the price when it ends', async () => {
  const textOf = show({ price_range: [6800, 9900], dis_coupon: testShareCoupon })
  await vi.advanceTimersByTimeAsync(59_000)
  expect(textOf('.band')).toBe('券后￥58.00￥68.00送你优惠距结束00:00:01')
  expect(textOf('.about .prices')).toBeUndefined()

  await vi.advanceTimersByTimeAsync(1000)
  expect(textOf('.band')).toBeUndefined()
  expect(textOf('.about .prices')).toBe('￥68.00-99.00')
})

/*
 * Runs the detail logic on a test page with a fake server and a fake clock. `open` loads one order
 * with the given changes and hands back the record, the page's show and hide, and the server's
 * log, so that a test can move time and then look at both the screen state and the requests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { usePage } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { testOrder } from '@/testing/testOrder'
import { actAs } from '@/testing/user'
import type { ShopOrder } from '../records'
import { useOrderDetail } from './useOrderDetail'

// Time must stand still between the steps, since the countdown is reckoned from the clock and
// exact seconds are compared.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 2, 5) }))
afterEach(() => void vi.useRealTimers())

async function open(changes: Partial<ShopOrder>) {
  actAs()
  const server = fakeServer({
    getShopOrderDetail: { list: [testOrder(changes)] },
    getLogisticsInfo: { status: '0', result: { list: [{ status: '正在派送' }, { status: '已揽件' }] } },
  })
  const detail = useOnPage(() => ({ ...useOrderDetail('o1'), page: usePage() }))
  // Moving the clock by nothing still lets pending promises and due timers run, so the order is
  // there when `open` returns.
  await vi.advanceTimersByTimeAsync(0)
  return { ...detail, server }
}

test('an unpaid order counts down and closes on the screen alone', async () => {
  const { order, secondsToPay, server } = await open({ progress: 0 })
  // One second of the 1800 is left, and the order must still be unpaid; the next second closes it.
  await vi.advanceTimersByTimeAsync(1799_000)
  expect([secondsToPay.value, order.value?.progress]).toEqual([1, 0])
  await vi.advanceTimersByTimeAsync(1000)
  expect(order.value?.progress).toBe(11)
  // The only request is the one that loaded the order.
  expect(server.arrived).toHaveLength(1)
})

test('the countdown rests while the page is hidden, and goes on from the clock', async () => {
  const { secondsToPay, page } = await open({ progress: 0 })
  expect(secondsToPay.value).toBe(1800)
  page.hide()
  await vi.advanceTimersByTimeAsync(600_000)
  // Hiding sets the closing time to 0, which stops the timers, while the last seen value stays on
  // show.
  expect([vi.getTimerCount(), secondsToPay.value]).toEqual([0, 1800])
  page.show()
  await vi.advanceTimersByTimeAsync(0)
  // 1800 - 600 = 1200: the hidden time is counted although no timer ran.
  expect(secondsToPay.value).toBe(1200)
})

test('a cancelled order is not closed again', async () => {
  const { order, setProgress } = await open({ progress: 0 })
  // Leaving the unpaid state must drop the closing timer, or it would overwrite 10 with 11 after
  // 1800 seconds.
  setProgress(10)
  await vi.advanceTimersByTimeAsync(2000_000)
  expect(order.value?.progress).toBe(10)
})

test('the newest line of a parcel is asked for once', async () => {
  const { order, parcel, server } = await open({ progress: 2, express_id: 'e1' })
  // The second answer has the same express id, so the watcher on it doesn't fire and no second
  // parcel request goes out.
  void order.refresh()
  await vi.advanceTimersByTimeAsync(0)
  expect(parcel.value?.result?.list[0]?.status).toBe('正在派送')
  expect(server.sent('getLogisticsInfo')).toEqual([{ order_id: 'o1' }])
})

/*
 * Runs `useHistory` on a page against a faked server and a faked clock, and reads the texts of the
 * steps as time is moved on.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useHistory } from './useHistory'

const AUDITING = '您的服务单已申请成功，待卖家审核中'
const audit = { status: 2, ts: 0 }

afterEach(() => vi.useRealTimers())

async function opened(audit_countdown: number) {
  vi.useFakeTimers()
  actAs()
  const server = fakeServer({ cmdShopSaleServiceApplyDetail: { status: 1, audit_countdown, list: [audit] } })
  const { steps } = useOnPage(() => useHistory('r1'))
  // Lets the first reply arrive but stays below a second, so the countdown has not ticked yet.
  await vi.advanceTimersByTimeAsync(100)
  return { server, texts: () => steps.value?.map(({ desc }) => desc) }
}

it('counts the audit down in days, hours, minutes and seconds', async () => {
  // 90061 seconds are one day with 3661 left, hence 01 and 01:01:01; two seconds less end in
  // 00:59.
  const { texts } = await opened(86_400 + 3600 + 60 + 1)
  expect(texts()).toEqual([`${AUDITING}，还剩01:01:01:01`])
  await vi.advanceTimersByTimeAsync(2000)
  expect(texts()).toEqual([`${AUDITING}，还剩01:01:00:59`])
})

it('fetches the result once when the time is up', async () => {
  const { server, texts } = await opened(3)
  server.answer({ cmdShopSaleServiceApplyDetail: { status: 2, list: [{ status: 3, ts: 0, desc: '同意' }, audit] } })
  await vi.advanceTimersByTimeAsync(10_000)
  // The two requests are the first load and the one fetch at zero. Status 2 stops the countdown,
  // so the audit step loses its time.
  expect([texts(), server.arrived.length]).toEqual([['同意', AUDITING], 2])
})

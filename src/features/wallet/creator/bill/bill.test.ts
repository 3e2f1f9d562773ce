/*
 * Runs the cash bill against a fake server to see which pages it asks for and what ends up in
 * `head`, then checks the texts that explain a row's state. Timers are fake, so each step moves
 * them on by 100 ms to let the requests finish.
 */
import { expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { stateContent } from './billTexts'
import { useCashBill } from './useBill'

it('opens on the page of its target, and takes its sum only from the list of all', async () => {
  vi.useFakeTimers()
  actAs()
  const server = fakeServer({
    // A target lands on page 2 with the ids 20 to 29; otherwise the anchor is the page, and ""
    // counts as 0. The sum 990 comes only with the filter -1, and `promot_ts` gives the page away:
    // 52 is page 2, 50 is page 0.
    getCreatorBill({ anchor, income_id, status_filter }) {
      const page = income_id ? 2 : Number(anchor)
      const list = Array.from({ length: 10 }, (_, place) => ({ _id: String(page * 10 + place), income_status: 1 }))
      return { list, anchor: String(page + 1), all_income: status_filter === -1 ? 990 : 0, promot_ts: 50 + page }
    },
  })
  const { head, tabs, open } = useOnPage(() => useCashBill('25'))
  await vi.advanceTimersByTimeAsync(100)
  expect(head.prompt_ts).toBe(52)

  void tabs[0]!.earlier.more()
  await vi.advanceTimersByTimeAsync(100)
  open(2)
  await vi.advanceTimersByTimeAsync(100)

  expect(server.sent('getCreatorBill')).toMatchObject([
    { status_filter: -1, anchor: '', income_id: '25', income_type: 0, day: 30, sort_value: 1, limit: 10 },
    { status_filter: 0, anchor: '1', income_id: '' },
    { status_filter: 0, anchor: '0', income_id: '' },
    { status_filter: 2, anchor: '', income_id: '' },
  ])
  // Pages 1 and 0 arrive after page 2, yet the ids must run from 0 to 29, so earlier rows have to
  // go in front.
  expect(tabs[0]!.list.items.map(({ _id }) => Number(_id))).toEqual([...Array(30).keys()])
  expect(head).toMatchObject({ allIncome: 990, prompt_ts: 50 })
})

it.each([
  [1, 1, /^此订单还未确认收货.*\n7天结算期内.*推广奖励。$/],
  [1, 2, /^此订单还未确认收货.*\n7天.*\n最晚到账时间：2024-03-05$/],
  [1, 3, /^买家已确认收货.*\n7天.*\n预计到账时间：2024-03-05$/],
  [3, 12, /^买家在结算期内退款/],
  [2, 3, /^$/],
])('explains the state %i at the progress %i', (income_status, progress, text) => {
  // Months count from 0, so this is noon on 5 March, turned from milliseconds into seconds.
  const finish_ts = new Date(2024, 2, 5, 12).getTime() / 1000
  expect(stateContent({ income_status, progress, finish_ts, settlement_day: 7, auto: 1 })).toMatch(text)
})

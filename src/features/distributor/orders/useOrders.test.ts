/*
 * Runs useOrders on a test page against a fake server, and judges it by the requests that arrive
 * and the tabs it shows. openOrders waits for the first page, so one request is already on record
 * when a test begins to change the filter.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useOrders } from './useOrders'

/**
 * Ten entries fill a page of useOrders, so the list stays ready to load another.
 */
const fullPage = { list: Array.from({ length: 10 }, () => ({})), anchor: '1' }

beforeEach(() => actAs())

async function openOrders(counts = {}) {
  const server = fakeServer({ cmdMyDistributorFilter: { ...fullPage, ...counts } })
  const screen = useOnPage(useOrders)
  await vi.waitFor(() => expect(screen.orders.state).toBe('more'))
  return { ...screen, server, lastSent: () => server.sent('cmdMyDistributorFilter').at(-1) }
}

test('later pages repeat the keyword of their first, and an empty box searches nothing', async () => {
  const { searchCenter, search, orders, chooseChip, server, lastSent } = await openOrders()
  searchCenter.value = '台灯'
  await search()
  searchCenter.value = ''
  // Sends nothing, as the box is empty. The keyword lives on in the filter, where the next page
  // finds it.
  await search()
  await orders.more()
  expect(server.sent('cmdMyDistributorFilter').slice(1)).toMatchObject([
    { key_word: '台灯', anchor: '' },
    { key_word: '台灯', anchor: '1' },
  ])

  // A chip starts the list anew and takes up the box as it stands, now empty, so the keyword goes.
  await chooseChip(1)
  expect(lastSent()).toMatchObject({ key_word: '', anchor: '' })
})

test('a chip keeps the last range, and a tab drops both', async () => {
  const { chooseRange, chooseChip, chooseStatus, lastSent } = await openOrders()
  await chooseRange([100, -1])
  expect(lastSent()).toMatchObject({ ts_type: 4, ts: [100, -1] })
  await chooseChip(2)
  expect(lastSent()).toMatchObject({ ts_type: 2, ts: [100, -1] })
  await chooseStatus(3)
  expect(lastSent()).toMatchObject({ status: 3, ts_type: -1, ts: [] })
})

test('a tab that has appeared stays, with its badge', async () => {
  const { tabs, chooseChip, server } = await openOrders({ count_settle: 0, count_finish: 0, count_error: 12 })
  // The 0 for count_error doesn't replace the 12 kept from the first page, while count_finish
  // rises above 0 and brings in its tab.
  server.answer({ cmdMyDistributorFilter: { ...fullPage, count_settle: 0, count_finish: 1, count_error: 0 } })
  await chooseChip(1)
  expect(tabs.value).toMatchObject([{ name: '全部订单' }, { name: '已结算' }, { name: '异常订单', badge: 12 }])
})

test('another user finds all of her own orders, under her own tabs', async () => {
  const { tabs, orders, chooseStatus, server, lastSent } = await openOrders({ count_error: 12 })
  await chooseStatus(3)
  // This answer has no counts, so tabs of the former user would still show if they had not been
  // reset.
  server.answer({ cmdMyDistributorFilter: fullPage })
  actAs(undefined, 'other')
  await vi.waitFor(() => expect(orders.state).toBe('more'))
  expect(lastSent()).toMatchObject({ status: -1, anchor: '' })
  expect(tabs.value).toMatchObject([{ name: '全部订单' }])
})

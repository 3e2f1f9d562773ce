/*
 * Opens the order list on a test page against a fake server and checks which orders are requested,
 * how the tabs are counted and how paging behaves across tabs. `open` waits until the first load
 * is over.
 */
import { expect, test, vi } from 'vitest'
import { type Answers, fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useMyOrders } from './useMyOrders'

async function open(tabId?: string, answers: Answers = {}) {
  actAs()
  const server = fakeServer({
    getShopOrderNum: {
      list: [
        { progress: 2, num: 3 },
        { progress: 10, num: 5 },
      ],
    },
    // Progress 3 gets full pages of 10 and any other a single order, so only that tab has more to
    // load.
    getShopOrders: ({ progress, anchor }) => ({
      list: Array.from({ length: progress === 3 ? 10 : 1 }, (_, place) => ({ order_id: `${anchor}${place}` })),
      anchor: 'next',
    }),
    ...answers,
  })
  const screen = useOnPage(() => useMyOrders(tabId))
  await vi.waitFor(() => expect(screen.orders.state).not.toBe('loading'))
  return { ...screen, server }
}

// A missing id means the unpaid orders, but an unknown one means all. The count of 3 lands on the
// fourth tab, and progress 10 has no tab to show its 5.
test.each([
  [undefined, 0],
  ['-1', -1],
  ['3', 3],
  ['no tab', -1],
])('the id %s opens the orders of progress %i', async (id, progress) => {
  const { server, tabs } = await open(id)
  expect(server.sent('getShopOrders')).toEqual([{ anchor: '', progress, page_size: 10 }])
  await expect.poll(() => tabs.value.map(({ num }) => num)).toEqual([0, 0, 0, 3, 0])
})

test('the orders load although their counts fail', async () => {
  const { orders } = await open('2', { getShopOrderNum: offline })
  expect(orders.items).toHaveLength(1)
})

test('the end of one tab does not hold on the next', async () => {
  const { orders, changeTab } = await open('2')
  expect(orders.state).toBe('ended')
  await changeTab({ id: 3 })
  await orders.more()
  // Two full pages of 10, the second of them loaded after the restart.
  expect(orders.items).toHaveLength(20)
})

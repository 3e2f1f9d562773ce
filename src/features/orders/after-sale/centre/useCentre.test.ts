/*
 * Checks how the after-sale centre pages through its lists and changes tabs. `openCentre` mounts
 * it on a bare page and starts that page's load, after which the tests watch `entries` and the
 * requests that arrived.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer, pending } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useCentre } from './useCentre'

beforeEach(() => actAs())

function openCentre(tab?: string) {
  let centre!: ReturnType<typeof useCentre>
  const { page } = showOnPage({
    setup() {
      centre = useCentre(tab)
      return () => null
    },
  })
  page.load()
  return centre
}

it('passes over a page of gifts, and stops at the end of a short list', async () => {
  const server = fakeServer({
    cmdShopSaleServiceBuyList: ({ anchor }) =>
      anchor ? { list: [{ order_id: 'bought' }], anchor: '0' } : { list: [{ reward_gift: 1 }], anchor: '1' },
  })
  const { entries } = openCentre()
  await vi.waitFor(() => expect(entries.state).toBe('ended'))
  // The anchor "0" has ended the list, so this call must not add a third request.
  await entries.more()
  expect([entries.items, server.arrived.length]).toEqual([[{ order_id: 'bought' }], 2])
})

it('drops the late page of the tab that was left', async () => {
  const late = pending<{ list: { order_id: string }[] }>()
  const server = fakeServer({
    cmdShopSaleServiceBuyList: late.answer,
    cmdShopSaleServiceApplyList: { list: [{ apply_id: 'r1' }], anchor: '0' },
  })
  const { entries, changeTabType } = openCentre('0')
  await vi.waitFor(() => expect(server.arrived).toHaveLength(1))
  // The change begins while the first tab's answer is still held back, so that answer arrives
  // after the restart and must not end up among the new entries.
  const changed = changeTabType({ type: 2 })
  late.resolve({ list: [{ order_id: 'late' }] })
  await changed
  expect(entries.items).toEqual([{ apply_id: 'r1' }])
  expect(server.sent('cmdShopSaleServiceApplyList')).toEqual([{ anchor: '', page_size: 10, status_array: [5] }])
})

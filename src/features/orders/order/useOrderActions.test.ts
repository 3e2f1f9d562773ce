/*
 * Checks that three actions ask the buyer first and send their command only after a yes. The
 * dialog is mocked, so each test decides the answer, and the fake server records what arrives.
 */
import { expect, test, vi } from 'vitest'
import { ask } from '@/kit/overlays'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { cancelApply } from '../after-sale/client'
import type { ShopOrder } from '../records'
import { useOrderActions } from './useOrderActions'

// Only `ask` is replaced, and the rest of the module stays real. Vitest hoists these calls above
// the imports, so the actions get the mock.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original()), ask: vi.fn() }))
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), push: vi.fn() }))

const host = { onProgress: vi.fn(), onOutOfDate: vi.fn() }
const actions = useOrderActions(() => ({ order_id: 'o1', items: [{}] }) as ShopOrder, host)

test.each([
  ['an order is cancelled', 'cancelShopOrder', actions.cancel],
  ['its receipt is confirmed', 'comfirmGoodsSuccess', actions.confirmReceipt],
  ['an after-sale request is taken back', 'cmdShopSaleServiceApplyCancel', () => cancelApply('a1')],
] as const)('%s only once the buyer has agreed', async (_, command, act) => {
  const { arrived } = fakeServer({ [command]: {} })
  actAs()
  // Each answer serves one question, so the refusal is used up before the second try.
  vi.mocked(ask).mockResolvedValueOnce(false)
  await act()
  expect(arrived).toEqual([])

  vi.mocked(ask).mockResolvedValueOnce(true)
  await act()
  expect(arrived.map(({ name }) => name)).toEqual([command])
})

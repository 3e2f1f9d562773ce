/*
 * Drives pay through every result, with standIn giving the person's choice and request playing the
 * shop's server. Even a choice of paid ends as failed when the shop answers 503 or can't be
 * reached.
 */
import { expect, test, vi } from 'vitest'
import { standIn } from '../emulator/standIn'
import { request } from '../io/http'
import { pay } from './payment'

vi.mock('../emulator/standIn', () => ({ standIn: vi.fn() }))
vi.mock('../io/http', () => ({ request: vi.fn() }))

const reply = (statusCode: number) => ({ statusCode, header: {}, data: {} })

test.each([
  { choice: 'paid', shop: async () => reply(200), result: 'paid' },
  { choice: 'paid', shop: async () => reply(503), result: 'failed' },
  { choice: 'paid', shop: () => Promise.reject(new Error('no connection')), result: 'failed' },
  { choice: '', shop: undefined, result: 'cancelled' },
  { choice: 'missing', shop: undefined, result: 'missing' },
])('"$choice" ends as $result, and only a payment reaches the shop', async ({ choice, shop, result }) => {
  vi.mocked(standIn).mockResolvedValue(choice)
  // Resetting drops the calls and the shop of the previous row, so the count below belongs to this
  // row.
  vi.mocked(request).mockReset()
  if (shop) vi.mocked(request).mockImplementation(shop as typeof request)
  expect(await pay({ provider: 'wxpay', orderInfo: 'signed' })).toMatchObject({ result })
  // Rows without a shop must send no request at all.
  expect(vi.mocked(request).mock.calls.length).toBe(shop ? 1 : 0)
})

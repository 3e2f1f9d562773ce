/*
 * Checks which page and query goUseCoupon opens for a coupon bound to one goods. `push` is a mock,
 * so the call can be inspected without leaving the page.
 */
import { expect, test, vi } from 'vitest'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { testCoupon } from '@/testing/testCoupon'
import { actAs } from '@/testing/user'
import { goUseCoupon } from './goUseCoupon'

// Only `push` is replaced; the module's other exports stay real.
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), push: vi.fn() }))

// `coupon_id` is expected in the query only together with `share_uid` u1, whereas `page_id` goes
// along by itself.
test.each([
  [{ share_uid: '', coupon_id: 'k' }, {}],
  [{ share_uid: '', page_id: 't1' }, { page_id: 't1' }],
  [
    { share_uid: 'u1', coupon_id: 'k' },
    { share_uid: 'u1', coupon_id: 'k' },
  ],
])('a coupon for one goods with %o opens it with %o', async (share, query) => {
  actAs()
  const server = fakeServer({ shopAddressList: { list: [] } })
  goUseCoupon(testCoupon('A', 5, { item_limit: 1, item_scope: '7', ...share }))
  expect(push).toHaveBeenLastCalledWith('/mall-sub-pack/mall-product-detail', { productId: '7', ...query })
  // The request may arrive after `push`, so the test waits for it before ending.
  await vi.waitFor(() => expect(server.arrived).toHaveLength(1))
})

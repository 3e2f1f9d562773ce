/*
 * Checks that the share button opens no sheet while the request for the user's own record fails,
 * and opens it once the server says that she is no distributor.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { testGoods } from '@/testing/testGoods'
import { actAs } from '@/testing/user'
import { readVisit } from '../visit'
import GoodsNavBar from './GoodsNavBar.vue'

test('nobody is offered a share without commission before it is known that she is no distributor', async () => {
  actAs()
  const server = fakeServer({ myInfo: offline, marketPromotionDetail: {} })
  const { page, find, close } = showOnPage(GoodsNavBar, { goods: testGoods({}), visit: readVisit({ productId: 'g1' }) })
  onTestFinished(close)
  page.load()
  const tapShare = () => find('.action')!.click()
  const sheet = () => find('[role=dialog]')

  await vi.waitFor(() => expect(server.sent('myInfo')).toHaveLength(1))
  // The first request failed on loading, so the tap has to ask again.
  tapShare()
  await vi.waitFor(() => expect(server.sent('myInfo')).toHaveLength(2))
  // A turn of the event loop lets the failed answer be handled; without it the sheet could be
  // missing merely because it is too early.
  await new Promise((resolve) => setTimeout(resolve))
  expect(sheet()).toBeNull()

  server.answer({ myInfo: { distributor: 0 } })
  await vi.waitFor(() => {
    tapShare()
    expect(sheet()).not.toBeNull()
  })
})

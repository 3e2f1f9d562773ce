/*
 * Checks how `useFoundPromotables` gets the bounds of price and earnings that its query needs:
 * without them the list fails, and once they have come, later searches use them again.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useFoundPromotables } from './lists'

test('bounds that failed are asked for again by the next search, and kept from then on', async () => {
  const server = fakeServer({
    cmdShopGetParamUser: offline,
    cmdMarketPromotionItemQuery: { list: [{ id: 'lamp' }], anchor: 'end' },
  })
  const list = useOnPage(() => useFoundPromotables(() => '灯', '2'))
  await list.restart()
  expect(list.state).toBe('failed')

  // Forgets the failed request, so that the count below covers the two later searches alone.
  server.arrived.length = 0
  server.answer({ cmdShopGetParamUser: { list: { price_max: 500, distribute_profit_max: 90 } } })
  await list.restart()
  await list.restart()
  expect(list.state).toBe('ended')
  expect(server.sent('cmdShopGetParamUser')).toHaveLength(1)
  // The bounds, 500 and 90, return as the upper ends of the query.
  expect(server.sent('cmdMarketPromotionItemQuery')[0]).toMatchObject({
    type: 2,
    keyword: '灯',
    price_end: 500,
    earning_end: 90,
  })
})

/*
 * Checks how the text of an address becomes a query, and how the loaders built on it report their
 * outcomes. The query that readQuery returns is what loadOffer takes, so one expected query serves
 * both. The fake server's answers are swapped within a test to tell an empty answer from a failed
 * one.
 */
import { expect, test } from 'vitest'
import { MISSING } from '@/core/use/useRecord'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { loadMeans, loadOffer, readQuery } from './offer'

const asked = { id: '3010', store_id: '1', count: 1, phone: '' }

test('the address is read as written or percent-encoded, with ids of either kind', () => {
  // Ids as numbers and the count as text, the reverse of the expected types, so both conversions
  // are tested.
  const json = '{"id":3010,"store_id":1,"count":"1"}'
  expect([json, encodeURIComponent(json)].map(readQuery)).toEqual([asked, asked])
})

test.each([
  undefined,
  '{"id":',
  'null',
  '{"count":1}',
  ...[-1, 0, 0.5, 'x'].map((count) => JSON.stringify({ ...asked, count })),
])('the address %s asks for nothing', (json) => expect(readQuery(json)).toBeUndefined())

const course = { id: '3010', type: 1, store: { attr1: { list: [] }, store_list: [{ store_id: '1', price: 6000 }] } }

test('an offer tells a goods that is gone from an SKU that is gone and from a failure', async () => {
  const server = fakeServer({ getShopItemDetailList: { list: [course] } })
  expect(await loadOffer(asked)).toMatchObject({ line: { price: 6000, count: 1 } })
  // The piece limit for this type is checked before the SKU, so two pieces give MISSING, not null.
  expect(await loadOffer({ ...asked, count: 2 })).toBe(MISSING)
  expect(await loadOffer({ ...asked, store_id: '2' })).toBeNull()

  server.answer({ getShopItemDetailList: { list: [] } })
  expect(await loadOffer(asked)).toBe(MISSING)
  server.answer({ getShopItemDetailList: offline })
  expect(await loadOffer(asked)).toBeUndefined()
})

test.each(['getMyCoupons', 'myInfo'])(
  'nobody can order while the coupons and coins are unknown: %s',
  async (command) => {
    // Without a registered user, loadMeans would ask for neither coupons nor profile, and no
    // refusal could be seen.
    actAs()
    const server = fakeServer({ getMyCoupons: { list: [] }, myInfo: { gold: 900 } })
    // The 900 come from the profile; the purse's own coins are not used.
    expect(await loadMeans()).toMatchObject({ coins: 900 })
    server.answer({ [command]: refusal(1) })
    expect(await loadMeans()).toBeUndefined()
  },
)

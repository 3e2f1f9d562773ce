/*
 * Sends shop commands through the test client and checks prices, visibility, order and paging in
 * the answers. Most tests go through `detail` for one goods or `search` for a whole result. The
 * expected ids and amounts come from the demo data, so changing that data can break them.
 */
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { GoodsSearch } from '../../src/features/mall/commands.ts'
import { eSearchType } from '../../src/features/mall/enums.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { categories, subjects } from './categories.ts'

const DISTRIBUTOR = '13800000003'

const detail = (id: string, token?: string) =>
  send('shopItemDetail', { id, is_view: 0, share_uid: '', share_id: '', share_coupon_id: '' }, token)

/** All pages of a search, up to the first empty one */
async function search(asked: Partial<GoodsSearch>) {
  // Negative category ids narrow nothing. `asked` is spread after these defaults and so overrides
  // them.
  const all = {
    key_words: '',
    search_type: 0,
    category: -1,
    sub_cate: -1,
    sort: '',
    is_desc: 1,
    page_size: 10,
  } as const
  const found = []
  // Each answer supplies the anchor for the next request. Only an empty page ends the loop, so the
  // anchor has to move forward each time.
  for (let anchor = ''; ; ) {
    const { body } = await send('shopItemSearch', { ...all, ...asked, anchor })
    if (!body.item_list.length) return found
    found.push(...body.item_list)
    anchor = body.anchor
  }
}

it('tells only a distributor of commissions', async () => {
  const commission = async (phone: string) => {
    const { body } = await detail('2001', await signIn(phone))
    return [body.is_dis, body.dis_income, body.store.store_list[0]?.earning]
  }
  // The pair is the lowest and highest commission over the sellable SKUs, and 544 is also that of
  // the first SKU.
  expect(await commission(DISTRIBUTOR)).toEqual([1, [544, 792], 544])
  expect(await commission(PARENT)).toEqual([0, undefined, 0])
})

it('marks the goods of an education app', async () => {
  expect((await detail('2031')).body.is_online_edu).toBe(1)
  expect((await detail('1001')).body.is_online_edu).toBe(0)
})

it('shows a coupon price only to those who hold the coupon', async () => {
  // The coupon takes 1000 off each end of the range: 6800 becomes 5800 and 9900 becomes 8900.
  expect((await detail('2001', await signIn(PARENT))).body).toMatchObject({
    price_range: [6800, 9900],
    price_coupon: 5800,
    price_coupon_range: [5800, 8900],
  })
  // Zero says that no coupon lowers the price, not that the goods is free.
  expect((await detail('2001')).body.price_coupon).toBe(0)
})

it('neither shows nor lists a goods that is off the shelf', async () => {
  expect((await detail('1006')).retcode).toBe(errorCode.ERR_ITEM_BEEN_REMOVE)
  expect((await detail('nothing')).retcode).toBe(errorCode.ERR_ITEM_NOT_EXIST)
  // The list drops 1006 where the single detail above refuses it.
  expect((await send('getShopItemDetailList', { list: ['1006', '3001'] })).body.list).toMatchObject([{ id: '3001' }])
  expect(await search({ search_type: eSearchType.keyWords, key_words: '恐龙' })).toEqual([])
})

it('pages the recommended goods to their end, each once and in the order asked for', async () => {
  const found = await search({ search_type: eSearchType.recommended, sort: 'price', is_desc: 0 })
  const prices = found.map(({ price }) => price)
  expect(new Set(found.map(({ id }) => id)).size).toBe(25)
  expect(prices).toEqual(prices.toSorted((one, other) => one - other))
})

it('lists what goes off the shelf first at the top', async () => {
  // In this search `ts` ranks by the time of leaving the shelf, so ascending order puts the
  // nearest time first.
  const found = await search({ search_type: eSearchType.soonOffShelf, category: -2, sort: 'ts', is_desc: 0 })
  expect(found.map(({ id }) => id)).toEqual(['2002', '2003', '2032', '2004', '2014'])
})

it('has goods behind every tile', async () => {
  // Only categories with a parent are taken, each searched together with that parent.
  const tiles = [
    ...categories.filter(({ parent }) => parent).map(({ id, parent }) => ({ category: parent, sub_cate: id })),
    ...subjects.map(({ id }) => ({ category: 0, sub_cate: id, search_type: eSearchType.subject })),
  ]
  for (const tile of tiles) expect(await search(tile), JSON.stringify(tile)).not.toEqual([])
})

/*
 * Draws random carts and requires that the amounts the app shows and puts in its order request
 * come out the same when priceCart works them out again. The carts are drawn raw and prepared by
 * the app's own prepareLine. One test prices all blocks of a cart with priceOrder, the other a
 * single line with priceSingleOrder. The shop side gets the same lines, and only the coupons that
 * the app's request names.
 */
import { expect, test } from 'vitest'
import type { CouponDetail } from '@/features/cart'
import type { StoreItem } from '@/features/mall'
import { fakeServer } from '@/testing/fakeServer'
import { testCoupon } from '@/testing/testCoupon'
import { priceCart } from '../../../../demo/checkout/pricing.ts'
import { cities, districts, provinces } from '../../../../demo/core/regions.ts'
import { loadGoldRules } from './gold'
import { type OrderBlock, prepareLine } from './lines'
import { priceOrder } from './orderPrice'
import { priceSingleOrder } from './singlePrice'

// The app and the demo's shop each price with their own code. Here both get the same carts, drawn from a fixed seed.

const CARTS = 600
const SUPPLIERS = ['5', '9', '12']
/**
 * Few ids, so the same goods turns up in several lines and under several suppliers, and a coupon
 * for one goods often finds something to cover.
 */
const GOODS = ['31', '32', '33', '34']
const AREAS = { 'province.json': () => provinces, 'city.json': () => cities, 'area.json': () => districts }

/**
 * Each draw advances one shared state, so adding, removing or reordering a draw changes every
 * later cart. The product stays below 2^53 and is therefore exact. A seed of 0 would give nothing
 * but 0.
 */
function dice(seed: number) {
  let state = seed
  function below(limit: number) {
    state = (state * 48_271) % 2_147_483_647
    return state % limit
  }
  return {
    below,
    oneOf: <Item>(items: Item[]) => items[below(items.length)]!,
    someOf: <Item>(items: Item[]) => items.filter(() => below(2) === 0),
  }
}
type Dice = ReturnType<typeof dice>

/** Prices and thresholds are few and made to meet, so that many carts stand exactly at a limit. */
async function drawBlock({ below, oneOf, someOf }: Dice, supplier_id: string): Promise<OrderBlock> {
  const together_type = below(3)
  // The value is a count of pieces for type 1, otherwise an amount in yuan. 79.8 is exactly two
  // pieces of 3990 fen, 79.9 one of 7990 and 119.7 three of 3990. 8.2 times 100 falls just short
  // of 820 in floating point, which shows up missing rounding.
  const rule = {
    together_type,
    together_value: together_type === 1 ? oneOf([2, 3, 5]) : oneOf([79.8, 79.9, 100, 119.7]),
    no_together_type: oneOf([1, 2]),
    no_together_value: oneOf([8.2, 10]),
  }
  // All draws of a line happen before its first await, so the lines may be prepared side by side
  // and the sequence still repeats. put_price may exceed the price, which makes the margin
  // negative.
  const drawLine = async () => {
    const price = oneOf([29, 800, 2500, 3990, 5000, 7990])
    const sku: StoreItem = {
      ...{ ...rule, supplier_id, price, put_price: below(price + 500), glod_deduction_max: oneOf([0, 550, 3000]) },
      ...{
        store_id: '1',
        pic: '',
        num: 99,
        ori_price: price,
        is_default: 1,
        sell_count: 0,
        supplier_name: '',
        earning: 0,
      },
      post_fee: oneOf([undefined, 0, 6, 4.35]),
      extra_fee: someOf(['110000', '130000', 'nowhere']).map((key) => ({ key, value: oneOf([0, 8, 16.1]) })),
    }
    const goods = { id: oneOf(GOODS), title: '', type: 0, store: { attr1: { name: '', list: [] }, store_list: [sku] } }
    return (await prepareLine(goods, { _id: '', store_id: '1', count: 1 + below(3) }))!
  }
  // One to three lines, since a lone line and a group follow different rules for the flat fee and
  // for gold.
  return { supplier_id, lines: await Promise.all(Array.from({ length: 1 + below(3) }, drawLine)) }
}

function drawCoupon({ below, oneOf }: Dice, id: string): CouponDetail {
  const item_limit = below(3)
  return testCoupon(id, oneOf([0.29, 5, 8.2, 20, 150]), {
    item_limit,
    item_scope: oneOf(item_limit === 1 ? GOODS : SUPPLIERS),
    use_limit: oneOf([0, 50, 79.9, 119.7, 300]),
  })
}

async function drawCart(draw: Dice) {
  const { below, oneOf, someOf } = draw
  // Takes one, two or all three suppliers from the end of the list, so a cart is never empty.
  const suppliers = SUPPLIERS.slice(below(SUPPLIERS.length))
  return {
    blocks: await Promise.all(suppliers.map((id) => drawBlock(draw, id))),
    province: oneOf(['', '北京市', '河北省', '广东省']),
    purse: {
      coupons: someOf([...'ABCDEF']).map((id) => drawCoupon(draw, id)),
      coins: oneOf([0, 99, 2550, 90_000]),
      balance: oneOf([0, 0, 1999, 500_000]),
    },
  }
}

const asTheShopHoldsThem = (blocks: OrderBlock[]) =>
  blocks.map(({ lines }) => lines.map((line) => ({ item_id: line.id, num: line.count, sku: line })))

test('the shop charges for an order of several goods what the app shows', async () => {
  fakeServer({}, AREAS)
  const [draw, goldRules] = [dice(20_240_901), await loadGoldRules()]
  const met = new Set<string>()

  for (let number = 0; number < CARTS; number++) {
    const { blocks, province, purse } = await drawCart(draw)
    // Without a choice the app decides by itself. Otherwise the buyer holds at most one coupon,
    // which may not apply, and may ask for gold beside it.
    const choice = draw.oneOf([undefined, { coupons: purse.coupons.slice(0, 1), useGold: draw.below(2) === 0 }])
    const cashback = draw.oneOf([0, 0, 0, 3])
    const shown = priceOrder({ blocks, province, purse, goldRules, choice, cashback })
    const { common_coupon, item_coupons, dis_coupon: _, ...amounts } = shown.amounts

    // Coins are passed whole, and only when the app spent gold, so the shop has to find the cap
    // itself. The same goes for the balance.
    const charged = priceCart({
      orders: asTheShopHoldsThem(blocks),
      province,
      coupons: purse.coupons.filter(({ id }) => id === common_coupon || item_coupons.includes(id)),
      coins: amounts.gold ? purse.coins : 0,
      balance: purse.balance,
    })
    const { goods, postage, couponCost } = shown
    // As the seed is fixed, the number in the message names the same cart on each run.
    expect(charged, `cart ${number}`).toMatchObject({ ...amounts, goods, postage, coupon: couponCost })

    const kinds = { gold: amounts.gold, common_coupon, severalCoupons: item_coupons[1], free: !amounts.pay_money }
    for (const [kind, isMet] of Object.entries(kinds)) if (isMet) met.add(kind)
  }
  // Guards the drawing itself: if changed prices or limits no longer led to one of these cases,
  // the comparison above would pass without having tested it.
  expect([...met].sort(), 'what the carts cover').toEqual(['common_coupon', 'free', 'gold', 'severalCoupons'])
})

test('the shop charges for an order of one goods what the app shows', async () => {
  fakeServer({}, AREAS)
  const [draw, goldRules] = [dice(7), await loadGoldRules()]

  for (let number = 0; number < CARTS; number++) {
    const { blocks, province, purse } = await drawCart(draw)
    const line = blocks[0]!.lines[0]!
    const chosen = { coupon: purse.coupons[0], goldYuan: draw.below(40) }
    const { coupon_list, ...amounts } = priceSingleOrder({ line, province, goldRules, ...purse, ...chosen }).amounts

    // Gold typed in yuan becomes coins, no more than the purse has: 12 yuan are 1200 coins, but 99
    // with a purse of 99. The balance is 0 whatever the purse holds, so the amounts agree only if
    // the app leaves it unspent here.
    const charged = priceCart({
      orders: asTheShopHoldsThem([{ supplier_id: line.supplier_id, lines: [line] }]),
      province,
      coupons: purse.coupons.filter(({ id }) => coupon_list.includes(id)),
      coins: Math.min(purse.coins, 100 * chosen.goldYuan),
      balance: 0,
    })
    expect(charged, `cart ${number}`).toMatchObject(amounts)
  }
})

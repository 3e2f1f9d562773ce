/*
 * Checks postage, gold, coupons and balance against figures worked out by hand. A small set of
 * goods and coupons is declared first, with prices and margins picked so that each rule can be
 * told from the others. The price helper sorts lines into supplier blocks and runs priceOrder on
 * them, while postage and the gold cap are also tested directly. The last tests cover orders of
 * one goods and the loading of the purse from a fake server.
 */
import { describe, expect, test } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { testAreas } from '@/testing/testAreas'
import { testCoupon } from '@/testing/testCoupon'
import { actAs } from '@/testing/user'
import { type GoldRules, goldCapOf } from './gold'
import { type BuyProductDetail, type OrderBlock, prepareLine } from './lines'
import { type Purchase, priceOrder } from './orderPrice'
import { canGotoTogether, postageOf } from './postage'
import { EMPTY_PURSE, loadPurse, type Purse } from './purse'
import { priceSingleOrder, type SinglePurchase } from './singlePrice'

type Changes = Partial<BuyProductDetail>

/**
 * The first call settles what the goods is, the second makes a line of it. Later spreads win:
 * changes over fixed, fixed over the defaults. By default put_price equals the price, so there is
 * no margin and no gold. Prices are in fen, but post_fee and the rule values are in yuan.
 */
const goods =
  (id: string, price: number, supplier_id: string, fixed: Changes = {}) =>
  (count = 1, changes: Changes = {}): BuyProductDetail => ({
    ...{ id, price, supplier_id, count, title: `商品${id}`, type: 0, _id: '', store_id: '1', modelList: [] },
    ...{ pic: '', num: 99, ori_price: price, is_default: 1, sell_count: 0, supplier_name: '', earning: 0 },
    ...{ put_price: price, glod_deduction_max: 0, extra_fee: [], provincePostages: [] },
    ...{ together_type: 0, together_value: 0, no_together_type: 0, no_together_value: 0 },
    ...fixed,
    ...changes,
  })

const flat = { no_together_type: 2, no_together_value: 10 }
const fromThreePieces = { together_type: 1, together_value: 3 }
/**
 * Postage is free from 9900 fen of goods on; below that the flat fee of 1000 fen replaces the
 * line's own 600.
 */
const book = goods('3001', 3990, '12', { post_fee: 6, together_type: 2, together_value: 99, ...flat })
/**
 * The province's postage is already in fen, as prepareLine would leave it, so no area tables are
 * needed.
 */
const pens = goods('3002', 2500, '9', {
  ...{ post_fee: 6, ...fromThreePieces },
  provincePostages: [{ province: '广东', postage: 800 }],
})
const paints = goods('3003', 4000, '9', { post_fee: 10, ...fromThreePieces })
/**
 * Margin and stated most are both 3000 fen, so a piece takes 30 yuan of gold.
 */
const lamp = goods('3004', 10000, '7', { post_fee: 10, put_price: 7000, glod_deduction_max: 3000 })
const rope = goods('3005', 5000, '5')
const eraser = goods('3006', 800, '7', { post_fee: 6 })
/**
 * Here the margin is the tighter limit: 1000 fen against 3000, so 10 yuan a piece.
 */
const bag = goods('3008', 10000, '7', { post_fee: 10, put_price: 9000, glod_deduction_max: 3000 })
/**
 * The margin of 900 fen gives 9 yuan of gold a piece. One piece stays below the threshold of
 * coupon A and two reach it.
 */
const globe = goods('3009', 6000, '5', { put_price: 5100, glod_deduction_max: 1000 })

/**
 * Coupon values and thresholds are in yuan. The scopes are numbers in some coupons and strings in
 * others, because both must match an id.
 */
const A = testCoupon('A', 20, { use_limit: 100 })
const B = testCoupon('B', 5)
const C = testCoupon('C', 10)
const D = testCoupon('D', 6, { item_limit: 1, item_scope: 3001 })
const E = testCoupon('E', 6, { item_limit: 1, item_scope: '3002', use_limit: 50 })
const F = testCoupon('F', 15, { item_limit: 2, item_scope: 12, use_limit: 100 })
const G = testCoupon('G', 12, { item_limit: 2, item_scope: '9', use_limit: 80 })

const goldRules: GoldRules = { goldMinNum: 100, marginShare: [1, 1] }

/**
 * Takes the supplier from the first line and doesn't check that the others share it.
 */
const block = (...lines: BuyProductDetail[]): OrderBlock => ({ supplier_id: lines[0]?.supplier_id ?? '', lines })

/**
 * Makes one block for each supplier, in the order in which the suppliers first appear. Whatever is
 * in more replaces the defaults, the gold rules included.
 */
function price(lines: BuyProductDetail[], purse: Partial<Purse> = {}, more: Partial<Purchase> = {}) {
  const suppliers = [...new Set(lines.map((line) => line.supplier_id))]
  const blocks = suppliers.map((id) => block(...lines.filter((line) => line.supplier_id === id)))
  return priceOrder({ blocks, province: '北京市', purse: { ...EMPTY_PURSE, ...purse }, goldRules, ...more })
}

describe('postage', () => {
  test.each<[string, BuyProductDetail[], number, boolean]>([
    ['the flat fee below the amount, once', [book(), book(1, { price: 5909 })], 1000, true],
    ['nothing at the amount', [book(), book(1, { price: 5910 })], 0, false],
    ['nothing at exactly 79.90', [book(1, { price: 7990, together_value: 79.9 })], 0, false],
    ['nothing at exactly 3 × 39.90', [book(3, { together_value: 119.7 })], 0, false],
    ['nothing at the count', [pens(), paints(2)], 0, false],
    ['the own postages below the count, with that of the province', [pens(), paints()], 1800, true],
    ['each own postage once, whatever the count', [eraser(), lamp(3)], 1600, false],
    ['no flat fee for a group without a rule', [eraser(1, flat), eraser(1, flat)], 1200, false],
    ['the flat fee for a lone line without a rule', [eraser(1, flat)], 1000, false],
    ['its own for a line without a supplier, whatever the rule', [book(3, { supplier_id: '' })], 600, false],
  ])('is %s', (_, lines, postage, canBeFilledUp) => {
    // Pens and paints together are two pieces of the three needed, so each pays its own: 800 for
    // the province and 1000, which makes 1800, and one more piece would make it free.
    expect([postageOf(block(...lines), '广东省'), canGotoTogether(block(...lines))]).toEqual([postage, canBeFilledUp])
  })

  test('finds the provinces of a line by their area ids', async () => {
    fakeServer({}, testAreas)
    // Only the second id may have an effect: 8.2 yuan become 820 fen for 河北省. The 30 yuan of the
    // first must not show up in any result.
    const extra_fee = [
      { key: '99', value: 30 },
      { key: '13', value: 8.2 },
    ]
    // A line is also a complete SKU, so it can stand in the store's list. Its own empty
    // provincePostages is replaced by prepareLine.
    const store = { attr1: { name: '颜色', list: [] }, store_list: [eraser(1, { extra_fee })] }
    const chosen = (store_id: string) => prepareLine({ ...eraser(), store }, { _id: '', store_id, count: 2 })

    const lone = block((await chosen('1'))!)
    // Any other province, or none at all, falls back to the post_fee of 6 yuan.
    expect([postageOf(lone, '河北省'), postageOf(lone, '北京市'), postageOf(lone)]).toEqual([820, 600, 600])
    expect(await chosen('2')).toBeUndefined()
  })
})

test('gold is capped a piece, by the share of the margin and the stated most, in whole yuan', () => {
  // Half of the margin of 4000 is 2000, which is below the stated 3000: 20 yuan for each of three
  // pieces.
  expect(goldCapOf([lamp(3, { put_price: 6000 })], [1, 2])).toBe(60)
  // 1099 fen are cut to 10 yuan before the count is applied. Cutting afterwards would give 21 yuan
  // for the two. The bag costs more than it sells for and adds 0 instead of reducing the sum.
  expect(goldCapOf([lamp(2, { glod_deduction_max: 1099 }), bag(1, { put_price: 12000 })], [1, 1])).toBe(20)
  // A denominator of 0 means no gold, where a division would give Infinity.
  expect(goldCapOf([lamp()], [1, 0])).toBe(0)

  const halved = { goldRules: { ...goldRules, marginShare: [1, 2] } } satisfies Partial<Purchase>
  expect(price([lamp()], { coins: 9000 }, halved).gold).toBe(3000)
  // The eraser has no margin, but it turns the block into a group, so the lamp gives only half of
  // its 3000. Alone it gives everything.
  expect(price([lamp(), eraser()], { coins: 9000 }, halved).gold).toBe(1500)
})

describe('an order of several goods', () => {
  // begin_time counts in seconds, hence the division; 86400 of them are a day.
  const tomorrow = testCoupon('T', 30, { time_limit: 0, begin_time: Date.now() / 1000 + 86400 })
  // At 30 yuan each of these would save more than any other coupon here, so one that slipped
  // through would change the figures.
  const unusable = [tomorrow, testCoupon('U', 30, { status: 1 }), testCoupon('V', 30, { is_valid: 0 })]

  // The figures: goods, postage, coupons, gold, balance, to pay.
  test.each<[string, BuyProductDetail[], Partial<Purse>, number[], string]>([
    ['with a flat fee', [book(2)], {}, [7980, 1000, 0, 0, 0, 8980], ''],
    ['with own postages', [pens(), paints()], {}, [6500, 1600, 0, 0, 0, 8100], ''],
    ['with gold', [lamp(), rope()], { coins: 2550, balance: 2000 }, [15000, 1000, 0, 2500, 2000, 11500], ''],
    ['with too few coins', [lamp()], { coins: 99 }, [10000, 1000, 0, 0, 0, 11000], ''],
    ['with a balance that pays postage too', [eraser()], { balance: 5000 }, [800, 600, 0, 0, 1400, 0], ''],
    ['with a coupon above its goods', [eraser()], { coupons: [C] }, [800, 600, 800, 0, 0, 600], 'C'],
    [
      'where a coupon beats gold',
      [bag(), rope()],
      { coins: 5000, coupons: [A] },
      [15000, 1000, 2000, 0, 0, 14000],
      'A',
    ],
    ['where gold beats a coupon', [lamp()], { coins: 4000, coupons: [B] }, [10000, 1000, 0, 3000, 0, 8000], ''],
    [
      'that reaches a threshold only with postage',
      [pens(), paints()],
      { coupons: [G] },
      [6500, 1600, 0, 0, 0, 8100],
      '',
    ],
    ["with a supplier's coupon", [book(3), rope()], { coupons: [C, D, F] }, [16970, 0, 1500, 0, 0, 15470], 'F'],
    ['with a coupon a goods', [book(), pens(2)], { coupons: [C, D, E] }, [8990, 1600, 1200, 0, 0, 9390], 'DE'],
    ['with no coupon to use', [rope()], { coupons: [D, F, ...unusable] }, [5000, 0, 0, 0, 0, 5000], ''],
  ])('%s', (_, lines, purse, figures, couponIds) => {
    // Traced for the lamp and rope: goods 15000 and postage 1000. The cap allows 3000 of gold, but
    // 2550 coins make only 25 whole yuan, so 2500. Of the 13500 due the balance pays 2000, which
    // leaves 11500.
    const { goods, postage, couponCost, gold, balance, toPay, amounts } = price(lines, purse)
    expect([goods, postage, couponCost, gold, balance, toPay]).toEqual(figures)
    expect(amounts).toMatchObject({ total_money: goods + postage, pay_money: toPay, gold, balance })
    // The one common or supplier coupon comes first, then those for single goods. "DE" means that
    // two goods coupons of 6 yuan each were combined, since their 12 beat the 10 of C.
    expect([amounts.common_coupon, ...amounts.item_coupons].join('')).toBe(couponIds)
  })

  test('with a cash back offers no coupon, and still takes gold', () => {
    // C would save 1000, yet only the 500 coins count: 11000 less 500.
    expect(price([lamp()], { coupons: [C], coins: 500 }, { cashback: 3 })).toMatchObject({
      couponList: [],
      amounts: { total_money: 11000, pay_money: 10500, common_coupon: '', item_coupons: [], gold: 500 },
    })
  })

  test('gives up its coupon for gold when the count falls below the threshold', () => {
    const purse = { coins: 3000, coupons: [A] }
    // Two globes reach A's 100 yuan, and its 2000 beat the 1800 of gold. While a coupon takes
    // something off, gold is not offered.
    expect(price([globe(2)], purse)).toMatchObject({ couponCost: 2000, goldOffer: 0, toPay: 10000 })
    expect(price([globe(1)], purse).amounts).toMatchObject({ pay_money: 5100, gold: 900, common_coupon: '' })
  })

  test("keeps to the buyer's own choice for as long as it applies", () => {
    const purse = { coins: 3000, coupons: [A, B] }
    const toPay = (count: number, choice: Purchase['choice']) => price([globe(count)], purse, { choice }).toPay
    // A coupon that applies shuts out gold even when both are chosen: 12000 less 500.
    expect(toPay(2, { coupons: [B], useGold: true })).toBe(11500)
    expect(toPay(2, { coupons: [], useGold: true })).toBe(10200)
    // A no longer reaches its threshold with one globe. As the buyer turned gold down, nothing
    // takes the coupon's place and the full 6000 are due.
    expect(toPay(1, { coupons: [A], useGold: false })).toBe(6000)
  })

  test('that came by a share gets the coupon of the share, or none', () => {
    const amounts = (shareCouponId: string) => price([book()], { coupons: [C, D] }, { shareCouponId }).amounts
    // The coupon of the share is reported twice, in dis_coupon and in the field for its kind.
    expect(amounts('D')).toMatchObject({ common_coupon: '', item_coupons: ['D'], dis_coupon: 'D' })
    // C could be used, but an unknown share coupon must not lead to another one being chosen.
    expect(amounts('gone')).toMatchObject({ common_coupon: '', item_coupons: [], dis_coupon: '' })
  })

  test('that came by a share gets its coupon in place of the gold that saves more, and the gold again', () => {
    // Lowered to 5 yuan, A saves 500 where the gold of two globes saves 1800, so gold wins until
    // the buyer switches it off.
    const purse = { coins: 3000, coupons: [{ ...A, value: 5 }, B] }
    // Left out, useGold means that the buyer hasn't chosen yet. The choice names no coupon,
    // because the one of the share has to come back by itself.
    const priceBy = (useGold?: boolean) =>
      price([globe(2)], purse, {
        shareCouponId: 'A',
        choice: useGold === undefined ? useGold : { coupons: [], useGold },
      })
    const shown = [undefined, false, true].map((useGold) => {
      const { gold, couponCost, goldOffer, canPickCoupons } = priceBy(useGold)
      return [gold, couponCost, goldOffer, canPickCoupons]
    })
    // In the second row the coupon is in force and the gold offer still stands at 1800. Without it
    // the buyer could not switch back.
    expect(shown).toEqual([
      [1800, 0, 1800, false],
      [0, 500, 1800, false],
      [1800, 0, 1800, false],
    ])
  })
})

// Nothing is taken here without being asked for, unlike in an order of several goods. Typed gold
// is only a wish: 18 yuan for one globe become 9. A coupon of 10 yuan on an eraser of 8 leaves the
// 600 of postage to pay.
test.each<[string, BuyProductDetail, Partial<SinglePurchase>, object]>([
  ['gets nothing unasked', lamp(), {}, { total_money: 11000, pay_money: 11000, gold: 0, coupon_list: [] }],
  ['takes the gold that was typed', lamp(), { goldYuan: 12 }, { pay_money: 9800, gold: 1200 }],
  ['cuts gold down to the cap', globe(1), { goldYuan: 18 }, { pay_money: 5100, gold: 900 }],
  ['takes a coupon in place of gold', globe(2), { goldYuan: 9, coupon: A }, { pay_money: 10000, gold: 0 }],
  ['drops a coupon below its threshold', globe(1), { coupon: A }, { pay_money: 6000, coupon_list: [] }],
  ['pays its postage whatever the coupon', eraser(), { coupon: C }, { pay_money: 600, coupon_list: ['C'] }],
])('an order of one goods %s', (_, line, chosen, amounts) => {
  // The row's own choices come last and may replace the defaults.
  expect(priceSingleOrder({ line, coupons: [A, C], coins: 2550, goldRules, ...chosen }).amounts).toMatchObject(amounts)
})

test('the purse holds coupons of shares only when asked to, and nothing after a failure', async () => {
  actAs()
  const shared = { ...C, share_uid: '7' }
  // The two kinds of coins are added up: 2000 and 550 make 2550. The share_uid marks the coupon
  // that only the second call may return.
  const server = fakeServer({ getMyCoupons: { list: [B, shared], gold: 2000, yuanbao: 550, balance: 30 } })
  expect(await loadPurse()).toEqual({ coupons: [B], coins: 2550, balance: 30 })
  expect((await loadPurse(true))?.coupons).toEqual([B, shared])

  server.answer({ getMyCoupons: refusal(1) })
  // A failure gives undefined and not an empty purse, so a caller can tell the two apart.
  expect(await loadPurse()).toBeUndefined()
})

/*
 * Runs both add-on pages against a fake server, from the first listing through picks to the
 * settle. Each test opens its page with a composable, buys by goods and SKU id, and then compares
 * totals, tips, order lines and the cart changes that were sent. The page's show hooks are
 * collected by a mock, so a test decides when the page comes into view again.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { eProductType, type SettlementLine } from '@/features/mall'
import { back } from '@/kit/pages'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { testStore } from '@/testing/testGoods'
import { actAs, toastText } from '@/testing/user'
import { useLimitedOffer } from './useLimitedOffer'
import { useOrderAddOns } from './useOrderAddOns'

/**
 * The mock factory below is hoisted above the imports, so the array that it fills must be hoisted
 * too.
 */
const shows = vi.hoisted((): (() => unknown)[] => [])
vi.mock('@/kit/pages', async (original) => ({
  ...(await original<object>()),
  back: vi.fn(),
  push: vi.fn(),
  onShow: (hook: () => unknown) => shows.push(hook),
}))
/**
 * The mocked onShow just stores its hooks, so this call stands for the page being shown.
 */
const show = () => Promise.all(shows.map((hook) => hook()))

beforeEach(() => {
  actAs()
  vi.clearAllMocks()
  // Clearing the mocks doesn't empty this array, and hooks of an earlier test's page would run
  // again. It is emptied in place because the mock holds on to this very array.
  shows.length = 0
})

const RULE = { together_type: 2, together_value: 99 }
/**
 * The SKUs differ in what lets them be listed for supplier 12: the first has no postage rule, the
 * second has one, and the third is the default but belongs to supplier 9. An order therefore lists
 * SKU 2, and a limited offer lists SKU 1.
 */
const PENS = {
  id: 'pens',
  type: eProductType.Substantive,
  store: testStore({
    1: { price: 1000 },
    2: { ...RULE, price: 3990 },
    3: { ...RULE, supplier_id: '9', is_default: 1 },
  }),
}
const COURSE = { id: 'course', type: eProductType.Course, store: testStore({ 1: RULE, 2: RULE }) }
const ACCEPTED = { total: 1 }
const AT_LIMIT = refusal(errorCode.ERR_CART_ITEM_COUNT_LIMIT)

/**
 * The `_id` has the form of the cart key, so a settled pick of the same SKU finds this line when
 * it is merged.
 */
function line(id: string, store_id: string, count: number, more: Partial<SettlementLine> = {}): SettlementLine {
  return { _id: `${id}-${store_id}`, id, store_id, count, type: 0, supplier_id: '12', ...more }
}

/** Answers the adds one after another, and accepts all further ones. */
function inTurn(...answers: (object | typeof offline)[]) {
  return () => {
    const answer = answers.shift() ?? ACCEPTED
    return typeof answer === 'function' ? offline() : answer
  }
}

/**
 * Waits for the list before the first show, as the picks need listed goods. Answers given by a
 * test replace the default ones.
 */
async function open(useList: typeof useOrderAddOns, answers: Answers = {}) {
  const goods = { shopItemTogether: { list: [PENS, COURSE] }, getShopItemDetailList: { list: [] } }
  const server = fakeServer({ ...goods, addCartItem: ACCEPTED, ...answers })
  const { picking, tips } = useOnPage(() => useList('12'))
  await expect.poll(() => picking.list.state).toBe('ended')
  await show()
  return {
    ...server,
    ...picking,
    tips,
    // The id must be of a listed goods, since pick takes its first argument apart at once.
    buy: (id: string, store_id: string, count = 1) => picking.pick(picking.goodsOf(id)!, { store_id, count }),
    adds: () => server.sent('addCartItem').map(({ item_id, num }) => `${item_id} ${num}`),
  }
}

describe('filling up an order', () => {
  function openOver(lines: SettlementLine[], answers?: Answers) {
    commitTemporaryConfig('orderToFillUp', lines)
    return open(useOrderAddOns, answers)
  }
  const orderLines = () => getTemporaryConfig('orderToFillUp')

  // Two pens at 3990 make 7980 fen, short of 9900. The course adds 2000, and 9980 is enough. The
  // book is of supplier 9 and counts nowhere.
  it("counts the supplier's lines and the picks, by the SKU that counts towards free postage", async () => {
    const { buy, goodsOf, totals, tips } = await openOver([
      line('pens', '2', 2),
      line('book', '1', 5, { supplier_id: '9' }),
    ])
    expect(goodsOf('pens')?.listedSku?.store_id).toBe('2')
    expect(tips.value.curPosterTip).toBe('满99.00元免运费')
    buy('course', '1')
    expect([totals.value, tips.value.curPosterTip]).toEqual([{ amount: 9980, pieces: 3 }, '已免运费'])
  })

  it('also prices the lines whose goods are not on the loaded pages', async () => {
    const globe = { id: 'globe', store: testStore({ 1: { price: 6000 } }) }
    const { totals, tips, sent } = await openOver([line('pens', '2', 1), line('globe', '1', 1)], {
      getShopItemDetailList: { list: [globe] },
    })
    // 3990 for the listed pens and 6000 for the globe, whose price comes from the separate detail
    // request.
    await expect.poll(() => totals.value.amount).toBe(9990)
    expect(tips.value.curPosterTip).toBe('已免运费')
    expect(sent('getShopItemDetailList')).toContainEqual({ list: ['globe'] })
  })

  it('tells no total while a price is unknown, and asks for it again with the next page', async () => {
    const globe = { id: 'globe', store: testStore({ 1: { price: 6000 } }) }
    const { isCounting, totals, list, answer, sent } = await openOver([line('globe', '1', 1)], {
      getShopItemDetailList: refusal(1),
    })
    await expect.poll(() => sent('getShopItemDetailList')).toHaveLength(1)
    expect(isCounting.value).toBe(true)
    answer({ getShopItemDetailList: { list: [globe] } })
    // The refresh changes the list's state, which makes the watcher look for missing prices once
    // more.
    await list.refresh()
    await expect.poll(() => isCounting.value).toBe(false)
    expect(totals.value.amount).toBe(6000)
  })

  // A pick reloads its goods, so two pens cost 2 * 4200 and not 2 * 3990.
  it('takes the price that the goods has after a pick', async () => {
    const dearer = { ...PENS, store: testStore({ 2: { ...RULE, price: 4200 } }) }
    const { buy, totals } = await openOver([], { getShopItemDetailList: { list: [dearer] } })
    buy('pens', '2', 2)
    await expect.poll(() => totals.value.amount).toBe(8400)
  })

  it('merges the picks into the lines, apart from a direct purchase, once for a double tap', async () => {
    const other = line('book', '1', 1, { supplier_id: '9' })
    // An empty `_id` matches no cart key, so the pick of the same SKU becomes a line of its own
    // and this one keeps its count.
    const direct = line('pens', '1', 1, { _id: '', phone: '13800000001' })
    const { buy, settle, adds } = await openOver([other, direct, line('pens', '2', 1)])
    buy('pens', '2', 2)
    buy('pens', '1')
    buy('pens', '2', 3)
    await Promise.all([settle(), settle()])
    expect(adds()).toEqual(['pens 2', 'pens 1', 'pens 3'])
    // The line of SKU 2 grows from 1 by 2 and 3 to 6, the pick of SKU 1 goes behind the supplier's
    // lines, and the other supplier comes last.
    expect(orderLines()).toEqual([direct, line('pens', '2', 6), line('pens', '1', 1), other])
    expect(back).toHaveBeenCalledOnce()
  })

  // The pieces held are the larger of those of the chosen SKU and those of the listed one. The
  // last case needs the former: SKU 2 is picked while SKU 1 is listed.
  it.each([
    ['in the order', [line('course', '1', 1)], ['1'], 0],
    ['picked before', [], ['1', '1'], 1],
    ['picked before in another spec than the listed one', [], ['2', '2'], 1],
  ])('refuses a course that is %s', async (_, lines, skus, picked) => {
    const { buy, picks } = await openOver(lines)
    for (const sku of skus) buy('course', sku)
    expect([picks.value.length, toastText()]).toEqual([picked, '该商品已达到购买上限'])
  })

  // The last column holds what is sent after the first two adds, undo included. A successful undo
  // clears the pick's key, so the pens are added again. After a refused undo or no answer they
  // keep it, and the second settle sends just the course.
  it.each([
    ['a refusal', [ACCEPTED, AT_LIMIT], '购买上限', ['pens -2', 'pens 2', 'course 1']],
    [
      'a refusal without a text',
      [ACCEPTED, refusal(errorCode.ERR_NOT_FOUND_SUPPLIER)],
      '操作失败',
      ['pens -2', 'pens 2', 'course 1'],
    ],
    [
      'a refused undo',
      [ACCEPTED, AT_LIMIT, refusal(errorCode.ERR_NOT_FOUND_SUPPLIER)],
      '商品有误，建议重新结算',
      ['pens -2', 'course 1'],
    ],
    ['no answer', [ACCEPTED, offline], '网络请求失败', ['course 1']],
  ])('stays after %s, and a second try leaves each pick in the cart once', async (_, answers, message, later) => {
    const { buy, settle, adds } = await openOver([], { addCartItem: inTurn(...answers) })
    buy('pens', '2', 2)
    buy('course', '1')
    await settle()
    expect(toastText()).toContain(message)
    expect(orderLines()).toEqual([])
    expect(back).not.toHaveBeenCalled()

    await settle()
    expect(adds()).toEqual(['pens 2', 'course 1', ...later])
    // Whichever way the first try ended, the order gets two pens and one course.
    expect(orderLines()?.map(({ count }) => count)).toEqual([2, 1])
  })

  it('drops a goods that is gone together with its picks', async () => {
    const { buy, goodsOf, settle, adds } = await openOver([])
    buy('pens', '2')
    buy('course', '1')
    commitTemporaryConfig('deletProduct', { id: 'course' })
    await show()
    // The note about the gone goods is used up by the show, so it reads null afterwards.
    expect([goodsOf('course'), getTemporaryConfig('deletProduct')]).toEqual([undefined, null])
    await expect.poll(toastText).toContain('已下架')
    await settle()
    expect(adds()).toEqual(['pens 1'])
  })
})

// Here the held lines come from the cart on the server, which is loaded anew at each show.
describe('a limited offer', () => {
  const cartWith = (num: number) => ({
    list: [{ supplier_id: '12', items: [{ item_id: 'pens', store_id: '1', num, item_status: 1, store: PENS.store }] }],
  })
  const coupon = { status: 0, is_valid: 1, item_limit: 2, item_scope: '12', use_limit: 69, value: 10 }
  const answers = { getMyCoupons: { list: [coupon] }, getCartItemList: cartWith(2) }

  it('leads from the cart to the coupon, and counts the picks once when they have become cart lines', async () => {
    const { buy, settle, goodsOf, totals, tips, answer, sent } = await open(useLimitedOffer, answers)
    expect(sent('shopItemTogether')[0]?.item_type_list).toEqual([0, 1])
    expect(goodsOf('pens')?.listedSku?.store_id).toBe('1')
    // Two pens at 1000 are held against a limit of 69 yuan: 6900 - 2000 leaves 4900.
    expect(tips.value.curPosterTip).toBe('再买49.00元，可享优惠')

    buy('pens', '1', 5)
    await settle()
    expect(openedPages()).toEqual(['/mall-sub-pack/mall-product-cart'])
    answer({ getCartItemList: cartWith(7) })
    await show()
    // The five picks have moved into the cart's seven. Counted twice they would give twelve
    // pieces.
    expect([totals.value, tips.value.curPosterTip]).toEqual([{ amount: 7000, pieces: 7 }, '优惠10.00元'])
  })

  it('counts once what a broken-off settle left in the cart', async () => {
    const { buy, settle, totals, answer } = await open(useLimitedOffer, {
      ...answers,
      addCartItem: inTurn(ACCEPTED, offline),
    })
    buy('pens', '1')
    buy('course', '1')
    await settle()
    answer({ getCartItemList: cartWith(3) })
    await show()
    // The pens went through and are among the three cart lines' pieces, so their pick is dropped
    // at the show. The course got no answer and stays a pick: 3 + 1.
    expect(totals.value.pieces).toBe(4)
  })

  it('lists the goods also when coupons and cart get no answer, and tells no total until the next show', async () => {
    const server = await open(useLimitedOffer, { getMyCoupons: offline, getCartItemList: offline })
    // Without a cart the held lines are unknown, which isn't the same as an empty cart, so the
    // page keeps counting.
    expect([server.list.items.length, server.isCounting.value]).toEqual([2, true])
    server.answer({ getCartItemList: cartWith(2) })
    await show()
    expect([server.isCounting.value, server.totals.value.pieces]).toEqual([false, 2])
  })
})

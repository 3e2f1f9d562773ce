/*
 * Drives the spec picker as a buyer would, by taps and typing on a mounted page, and checks what
 * it reports to its host. openPicker mounts it with one goods of two colours and three sizes and
 * hands back the props, which a test may change afterwards to play a host that reloads. What
 * counts is the SKU, count, address and phone in the callbacks, along with the prices, toasts and
 * loading mask on screen.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { h, nextTick, shallowReactive } from 'vue'
import { NoAnswer } from '@/core/server/noAnswer'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { currentLoading } from '@/kit/overlays/notices'
import { fakeServer, pending } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import type { Store, StoreItem } from '../records'
import SpecPicker from './SpecPicker.vue'

/**
 * Prices are in fen, so 2000 shows as ￥20.00. An empty supplier_id makes an SKU that is not on
 * sale.
 */
const sku = (store_id: string, price: number, supplier_id = '12'): StoreItem => ({
  ...{ store_id, price, supplier_id, ori_price: 3000, pic: '', num: 9, supplier_name: '', extra_fee: [], earning: 0 },
  ...{ put_price: 0, glod_deduction_max: 0, is_default: 0, sell_count: 0 },
  ...{ together_type: 0, together_value: 0, no_together_type: 0, no_together_value: 0 },
})

/**
 * The ids count from 1 and form the store_id: the second colour with the third size is 2_3.
 */
const values = (...texts: string[]) => texts.map((text, place) => ({ id: place + 1, text }))

/**
 * 2_3 comes first but has no supplier, so taking simply the first SKU would fail the tests. It
 * also leaves the second colour with two sizes against three. The surcharge touches 2_2 alone.
 */
const smock = (surcharge = 0): Store => ({
  attr1: { name: '颜色', list: values('草绿', '天蓝') },
  attr2: { name: '尺码', list: values('小号', '中号', '大号') },
  store_list: [
    sku('2_3', 900, ''),
    sku('1_1', 2000),
    sku('1_2', 2100),
    sku('1_3', 3000),
    sku('2_1', 2300, '7'),
    sku('2_2', 2400 + surcharge),
  ],
})

const home = {
  ...{ address_id: 'a1', name: '林晓', mobile: '13800000001', area_id: 130102, is_default: true, full_address: '' },
  ...{ province: '河北省', city: '石家庄市', district: '长安区', address: '中山东路' },
}

beforeEach(() => {
  actAs()
  fakeServer()
})

async function openPicker(more: Partial<InstanceType<typeof SpecPicker>['$props']> = {}) {
  // Reactive, so that a prop changed after mounting reaches the picker as from a host that renders
  // again. The spread comes last and lets a test override any default.
  const props = shallowReactive({
    detailId: 'g',
    store: smock(),
    onBuyProduct: vi.fn(),
    onQuit: vi.fn(),
    onChange: vi.fn(),
    ...more,
  })
  const page = showOnPage({ render: () => h(SpecPicker, props) })
  onTestFinished(page.close)
  await nextTick()

  async function tap(...names: string[]) {
    for (const name of names) {
      // Buttons without a text are found by their label, the others by what they show.
      const labelled = page.find(`[aria-label="${name}"]`)
      if (labelled) labelled.click()
      else page.tap(name)
      await nextTick()
    }
  }
  async function type(selector: string, text: string) {
    // Setting the value by script fires no event, so the input event has to be sent by hand.
    Object.assign(page.find(selector)!, { value: text }).dispatchEvent(new Event('input'))
    await nextTick()
  }
  return { ...page, props, tap, type }
}

// A new colour keeps the position of the size. From 1_2, position 1, it leads to 2_2; from 1_3,
// position 2, nothing is on sale there, so it falls back to the start, 2_1.
test.each([
  ['the first SKU that has a supplier', {}, [], '1_1'],
  ['the first SKU of the supplier that the host names', { supplierId: '7' }, [], '2_1'],
  ['the same size in another colour', { storeId: '1_2' }, ['天蓝'], '2_2'],
  ['the first size where the colour has fewer', { storeId: '1_3' }, ['天蓝'], '2_1'],
])('buys %s', async (_, start, taps, store_id) => {
  const { props, tap } = await openPicker(start)
  await tap(...taps, '立即购买')
  expect(props.onBuyProduct).toHaveBeenCalledWith({ item_id: 'g', store_id, count: 1, address_id: '', phone: '' })
})

test('a spec brings its price and puts the count back to 1', async () => {
  const { props, tap, dialog } = await openPicker({ count: 4 })
  expect(dialog()).toMatch(/￥20\.00\s*￥30\.00/)
  await tap('大号')
  // 1_3 costs as much as its original price, 3000 fen, so a single amount is left.
  expect(dialog().match(/￥[\d.]+/g)).toEqual(['￥30.00'])
  expect(props.onChange).toHaveBeenLastCalledWith('1_3', 1)
})

test('a reload brings new prices and leaves spec, count and phone as the buyer set them', async () => {
  const { props, tap, type, dialog } = await openPicker({ layout: 'model, number, phone' })
  // The taps lead from 1_1 to 1_2, then to 2_2, and raise the count to 2. The count comes last
  // because a new spec would reset it.
  await tap('中号', '天蓝', '增加')
  await type('label input', '13900000000')
  // The host sends another spec, count and phone along with the new store, and the buyer's own
  // must win. The price follows the reload: 2400 + 100 fen is ￥25.00.
  Object.assign(props, { store: smock(100), storeId: '1_1', count: 1, phone: '13800000001' })
  await nextTick()
  await tap('立即购买')

  expect(dialog()).toContain('￥25.00')
  expect(props.onBuyProduct).toHaveBeenCalledWith(
    expect.objectContaining({ store_id: '2_2', count: 2, phone: '13900000000' }),
  )
})

// One id is listed without a supplier and the other isn't listed at all. The picker keeps either
// as chosen and refuses it, rather than buying the first SKU on offer.
test.each(['2_3', '9_9'])('SKU %s, which is not on sale, is refused', async (storeId) => {
  const { props, tap } = await openPicker({ storeId })
  await tap('立即购买')
  await expect.poll(toastText).toContain('库存不足')
  expect(props.onBuyProduct).not.toHaveBeenCalled()
})

test('a count that is still being typed is not bought', async () => {
  const { props, tap, type } = await openPicker()
  // Sends an input event but neither change nor blur, so the count is still unfinished when the
  // buyer taps.
  await type('input', '12')
  await tap('立即购买')
  await expect.poll(toastText).not.toBe('')
  expect(props.onBuyProduct).not.toHaveBeenCalled()
})

test('the mask after a new count ends with the reload, also one that fails, and with the picker', async () => {
  const { props, tap, close } = await openPicker({ refresh: () => Promise.reject(new NoAnswer()) })
  await tap('增加')
  await expect.poll(() => currentLoading.value).toBeUndefined()

  // This reload stays unanswered, so the mask stands until the picker is closed.
  props.refresh = pending().answer
  await nextTick()
  await tap('增加')
  expect(currentLoading.value).toEqual({ title: '加载中', mask: true })
  close()
  expect(currentLoading.value).toBeUndefined()
})

test('follows the chosen address, and on closing forgets a phone number that is not whole', async () => {
  commitTemporaryConfig('currSelectAddress', home)
  // The blanks around the names must not keep the phone and the address from being found.
  const { props, tap, type, find, dialog } = await openPicker({ layout: ' phone,gift , address' })
  expect(dialog()).toMatch(/开课手机号.*配送.*河北省 石家庄市 长安区 中山东路/s)
  expect(find<HTMLInputElement>('label input')?.value).toBe(home.mobile)

  await type('label input', '1390000')
  // The address changes while the picker is open. The report carries the new id, but an empty
  // phone: the mobile of the address doesn't take the place of the unfinished number.
  commitTemporaryConfig('currSelectAddress', { ...home, address_id: 'a2' })
  await tap('关闭')
  expect(props.onQuit).toHaveBeenCalledWith({ store_id: '1_1', count: 1, address_id: 'a2', phone: '' })
})

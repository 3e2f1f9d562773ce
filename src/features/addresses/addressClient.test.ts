/*
 * Checks how the default address becomes the one for the next order, and how long it may be
 * reused. The client notes the default whenever it loads the list, and later calls use that note
 * until an add, change or delete unsets it. Most tests therefore call `updateShopDefaultAddress`
 * and look at the chosen address or at the requests that reached the server.
 */
import { beforeEach, expect, test } from 'vitest'
import { requestBody } from '@/core/client/requests'
import type { Page } from '@/kit/pages/page'
import { topPage } from '@/kit/pages/stack'
import { fakeServer, offline, pending } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { shopAddressAdd, shopAddressDelete, shopAddressModify, updateShopDefaultAddress } from './addressClient'
import { chooseAddress, chosenAddress } from './chosenAddress'
import type { ListedAddress } from './records'

const home: ListedAddress = {
  address_id: 'home',
  name: '林晓',
  mobile: '13800000001',
  province: '北京市',
  city: '市辖区',
  district: '海淀区',
  area_id: 110108,
  address: '学院南路',
  is_default: 1,
}
const office: ListedAddress = { ...home, address_id: 'office', address: '中关村大街', is_default: 0 }

beforeEach(() => actAs())

test('the first default address replaces the chosen one, and is fetched once', async () => {
  // Two entries count as default, one by 1 and one by `true`; the first in the list wins.
  const server = fakeServer({ shopAddressList: { list: [office, home, { ...office, is_default: true }] } })
  // Both calls find nothing noted yet and share one load.
  await Promise.all([updateShopDefaultAddress(), updateShopDefaultAddress()])
  chooseAddress(office)
  // Takes the default from the note, so it replaces the office without a second request.
  await updateShopDefaultAddress()

  expect(chosenAddress.value).toEqual({ ...home, full_address: '北京市市辖区海淀区学院南路' })
  expect(server.sent('shopAddressList')).toHaveLength(1)
})

// The slow first request holds back the others. Both address calls share one load, yet asking
// again from the new front page moves it ahead of the order numbers, which were asked for earlier.
test('the page in front gets the addresses first, though a covered one has asked for them', async () => {
  const slow = pending<object>()
  const server = fakeServer({
    getMyAreaTags: slow.answer,
    getShopOrderNum: { list: [] },
    shopAddressList: { list: [home] },
  })
  // A new object on top of the stack is enough to count as another page.
  const openPage = () => (topPage.value = { opened: Promise.resolve() } as Page)
  openPage()
  const others = [requestBody('getMyAreaTags', { type: 1 }), requestBody('getShopOrderNum', {})]
  void updateShopDefaultAddress()
  // The first request must be under way before the page changes, or it could be overtaken as well.
  await expect.poll(() => server.arrived).toHaveLength(1)
  openPage()
  const addresses = updateShopDefaultAddress()
  slow.resolve({ list: [] })
  await Promise.all([...others, addresses])

  expect(server.arrived.map(({ name }) => name)).toEqual(['getMyAreaTags', 'shopAddressList', 'getShopOrderNum'])
})

// A list without a default and a failed load both leave the office chosen.
test.each([
  ['without a default address', { list: [office] }],
  ['without an answer', offline],
])('%s the choice stays', async (_, shopAddressList) => {
  fakeServer({ shopAddressList })
  chooseAddress(office)
  await updateShopDefaultAddress()

  expect(chosenAddress.value?.address_id).toBe('office')
})

test.each([
  ['an add', () => shopAddressAdd(office)],
  ['a change', () => shopAddressModify({ ...home, id: 'home' })],
  ['a delete', () => shopAddressDelete('home')],
])('after %s the next order does not go to the old default address', async (_, change) => {
  const saved = { address_id: 'saved' }
  const server = fakeServer({
    shopAddressList: { list: [home] },
    shopAddressAdd: saved,
    shopAddressModify: saved,
    shopAddressDelete: {},
  })
  // Notes the old default; without this the second update would ask the server anyway and the test
  // would prove nothing.
  await updateShopDefaultAddress()
  await change()
  // The same address comes back with another province, which shows only if the list is asked for
  // again.
  server.answer({ shopAddressList: { list: [{ ...home, province: '广东省' }] } })
  await updateShopDefaultAddress()

  expect(chosenAddress.value?.province).toBe('广东省')
})

/*
 * Checks saving and deleting an address from its form, together with the choice for the next
 * order. A successful save makes the address the chosen one and goes back two pages; a fault or
 * refusal stops before both. A listener on the choice event shows how often a choice is announced.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { eEventType, registerEvent, unregisterEvent } from '@/core/base/customEvent'
import { errorCode } from '@/core/client/requests'
import { back } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { chooseAddress, chosenAddress } from './chosenAddress'
import { deleteAddress, saveAndUse } from './editAddress'

// Replaces every export by a mock, so `back` only records its calls.
vi.mock('@/kit/pages')

/**
 * What the server is sent. The names of the region in the draft belong to the form and must not go
 * along.
 */
const fields = { name: '林晓', mobile: '13800000001', area_id: 130102, address: '中山东路', is_default: true }
const draft = { ...fields, province: '河北省', city: '石家庄市', district: '长安区' }

// The calls of `back` would otherwise add up over the tests.
beforeEach(() => {
  actAs()
  vi.mocked(back).mockClear()
})

function listenToChoices() {
  const listener = vi.fn()
  registerEvent(eEventType.UPDATE_CUR_SELECTION_ADDRESS, listener)
  // A listener left behind would go on hearing the choices of later tests.
  onTestFinished(() => unregisterEvent(eEventType.UPDATE_CUR_SELECTION_ADDRESS, listener))
  return listener
}

// The fields are checked in the order of the form, and only the first fault is told: with both
// name and mobile empty, the name.
test.each([
  [{ name: '', mobile: '' }, '名字不能为空'],
  [{ mobile: '1380000000', area_id: 0 }, '请正确输入11位手机号码'],
  [{ area_id: 0, address: '' }, '请选择地区'],
  [{ address: '' }, '请填写地址详情'],
])('%o is not sent: %s', async (fault, message) => {
  fakeServer()
  await saveAndUse({ ...draft, ...fault })
  expect(toastText()).toBe(message)
})

test('a changed address is chosen under the id that the server answers', async () => {
  const server = fakeServer({ shopAddressModify: { address_id: 'new' } })
  const listener = listenToChoices()
  await saveAndUse(draft, 'old')

  expect(server.sent('shopAddressModify')).toEqual([{ ...fields, id: 'old' }])
  // The draft still holds the old data but gets the id `new`, since later orders must name the
  // address as the server knows it.
  expect(chosenAddress.value).toMatchObject({ address_id: 'new', full_address: '河北省石家庄市长安区中山东路' })
  expect(listener).toHaveBeenCalledOnce()
  expect(back).toHaveBeenCalledWith(2)
})

test('a refused save or delete is told, and the form stays', async () => {
  const refused = refusal(errorCode.ERR_MSG_PARAM)
  fakeServer({ shopAddressAdd: refused, shopAddressDelete: refused })
  await saveAndUse(draft)
  await deleteAddress('old')

  expect(toastText()).not.toBe('')
  expect(chosenAddress.value).toBeNull()
  expect(back).not.toHaveBeenCalled()
})

test('only deleting the chosen address takes the choice away', async () => {
  fakeServer({ shopAddressDelete: {} })
  chooseAddress({ ...draft, address_id: 'chosen' })
  // Registered after the first choice, so the single call it counts is the one that clears the
  // choice.
  const listener = listenToChoices()

  await deleteAddress('other')
  expect(chosenAddress.value?.address_id).toBe('chosen')
  await deleteAddress('chosen')
  expect(chosenAddress.value).toBeNull()
  expect(listener).toHaveBeenCalledOnce()
})

/*
 * Runs pay() against a fake server and a mocked payment app, and checks that a masked loading
 * covers the wait for the server but is gone before the app opens.
 */
import { expect, test, vi } from 'vitest'
import { currentLoading } from '@/kit/overlays/notices'
import { pay as paymentApp } from '@/kit/phone/payment'
import { fakeServer, pending, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { pay } from './pay'
import { ePayway } from './records'

vi.mock('@/kit/phone/payment')

test('nothing can be tapped or left between the choice of a pay way and the payment app, which no mask covers', async () => {
  actAs()
  // The answer is held back, so the loading can be looked at while the request is open.
  const shopOrder3rdPay = pending<object>()
  fakeServer({ shopOrder3rdPay: shopOrder3rdPay.answer })
  const payment = pay(['o1'], ePayway.alipay)
  expect(currentLoading.value).toMatchObject({ mask: true })

  vi.mocked(paymentApp).mockImplementation(async () => {
    expect(currentLoading.value).toBeUndefined()
    return { result: 'paid', errMsg: '' }
  })
  shopOrder3rdPay.resolve({ wx_order: { package: 'signed' } })
  await payment
  expect(paymentApp).toHaveBeenCalledOnce()

  // A refusal returns before the payment app, yet the mask must go here too.
  fakeServer({ shopOrder3rdPay: refusal(2) })
  await pay(['o1'], ePayway.alipay)
  expect(currentLoading.value).toBeUndefined()
})

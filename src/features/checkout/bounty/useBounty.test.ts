/*
 * Mounts useBounty on a page over a fake server with a balance of 650 fen, and follows a bounty
 * from the typed yuan to the fen left under reward_amound. open waits for the loaded values, fills
 * in the form and confirms once, so a test starts either with the picker shown or with the entry
 * turned down. Payments succeed unless a test arranges otherwise.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { defineComponent } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { errorCode } from '@/core/server/errorCode'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { back, push } from '@/kit/pages'
import { pay as paymentApp } from '@/kit/phone/payment'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { useBounty } from './useBounty'

vi.mock('@/kit/phone/payment')
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), back: vi.fn(async () => {}), push: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(paymentApp).mockResolvedValue({ result: 'paid', errMsg: '' })
  actAs()
})

async function open(reward: string, usesBalance = false) {
  const server = fakeServer({
    myInfo: { balance: 650 },
    shopBuyBalance: { order_id: 'b1' },
    shopOrder3rdPay: { wx_order: {} },
  })
  let bounty!: ReturnType<typeof useBounty>
  const screen = defineComponent(() => {
    bounty = useBounty()
    return () => null
  })
  onTestFinished(showOnPage(screen).close)
  // The upper limit reads 0 until it has loaded, and confirm would then turn down 10 yuan as too
  // high. The balance has to be there for the amount left to pay.
  await vi.waitUntil(() => bounty.reward_max && bounty.balance.value, { interval: 1 })
  Object.assign(bounty, { reward, usesBalance })
  bounty.confirm()
  return { ...server, bounty }
}

const handedOver = () => getTemporaryConfig('reward_amound')

// Entries without a readable amount count as 0 and so fall below the lower limit. Number would
// read 1e1 as 10, which must not pass here.
test.each([
  ...['', '.', '4.99', '4.994', '1e1', '-7'].map((typed) => [typed, '悬赏金额不能低于5元']),
  ['100.01', '悬赏金额不能高于100元'],
])('refuses "%s"', async (typed, message) => {
  const { bounty } = await open(typed)
  expect([toastText(), bounty.showPaySelection]).toEqual([message, false])
})

// With the balance, 1000 - 650 = 350 is paid, yet the whole 1000 is handed over. 8.2 is there
// because 8.2 × 100 comes out just under 820 in floating point.
test.each([
  ['5', false, 500, 500],
  ['100', false, 10_000, 10_000],
  ['8.2', false, 820, 820],
  ['10', true, 350, 1000],
])('for %s yuan, with the balance: %s, a double tap pays %i once', async (typed, usesBalance, paid, whole) => {
  const { bounty, sent } = await open(typed, usesBalance)
  expect(bounty.showPaySelection).toBe(true)
  await Promise.all([bounty.payWith(2), bounty.payWith(2)])
  expect(sent('shopBuyBalance')).toEqual([{ pay_money: paid, balance: paid }])
  expect(sent('shopOrder3rdPay')).toMatchObject([{ order_list: ['b1'], pay_way: 2, param3: 'balance' }])
  expect(handedOver()).toBe(whole)
  expect(back).toHaveBeenCalledOnce()
})

test('hands over the bounty that was paid, though the field has changed since', async () => {
  const { bounty } = await open('10')
  const payment = bounty.payWith(1)
  // payWith noted the 1000 when it began, so this edit can't reach what is handed over.
  bounty.reward = '99'
  await payment
  expect(handedOver()).toBe(1000)
})

test('after a refusal or a cancelled payment the picker stays, and the next try pays the same order', async () => {
  const { bounty, answer, sent } = await open('10')
  const failure = { message: '支付失败', isPickerShown: true, bounty: null }
  const state = () => ({ message: toastText(), isPickerShown: bounty.showPaySelection, bounty: handedOver() })
  answer({ shopBuyBalance: refusal(1) })
  await bounty.payWith(1)
  expect(state()).toEqual(failure)

  answer({ shopBuyBalance: { order_id: 'b2' } })
  vi.mocked(paymentApp).mockResolvedValueOnce({ result: 'cancelled', errMsg: '' })
  await bounty.payWith(1)
  // No payment is under way any more, so a success reported now must not hand anything over.
  sendEvent(eEventType.COMMODITY_PAY_SUCCESS) // of some other screen
  expect(state()).toEqual(failure)

  await bounty.payWith(1)
  // The refused request and the one that gave b2. The last try finds b2 for the same amount and
  // orders nothing new.
  expect(sent('shopBuyBalance')).toHaveLength(2)
  expect(handedOver()).toBe(1000)
})

test('an order that was paid behind a reload is not paid again', async () => {
  const { bounty, answer } = await open('10')
  answer({ shopOrder3rdPay: refusal(errorCode.ERR_ORDER_PROGRESS) })
  await bounty.payWith(1)
  expect(paymentApp).not.toHaveBeenCalled()
  expect(handedOver()).toBe(1000)
})

test('a visitor is sent to the login, and the entry stays', async () => {
  actAs(USER_AUTH.VISTOR)
  const { bounty } = await open('10')
  expect(vi.mocked(push).mock.lastCall?.[0]).toContain('login')
  expect(bounty).toMatchObject({ reward: '10', showPaySelection: false })
})

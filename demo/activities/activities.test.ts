// @vitest-environment node

import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eRewardType } from '../../src/features/activities/enums.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { enter } from '../account/login.ts'
import { userOfToken } from '../account/users.ts'
import { couponsOf } from '../cart/coupons.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { markPaid, ordersOf } from '../orders/orders.ts'
import { confirmReceipt } from '../orders/steps/steps.ts'
import { purseOf } from '../wallet/purse.ts'
import { ACTIVITY_IDS } from './activities.ts'

// The stores are shared by the tests of this module, so each test starts again from the seeded
// data.
beforeEach(forgetEverything)
// Runs after a failed test too, so a faked date cannot leak into the next one.
afterEach(() => vi.useRealTimers())

const { newUser, coupon, friends } = ACTIVITY_IDS

const take = async (activity_id: string, task_id: number | string, token: string) =>
  (await send('cmdActivityReceive', { activity_id, task_id }, token)).retcode

/**
 * An empty anchor asks for the first page, whose first entry is the newest.
 */
const newestEarning = async (token: string) =>
  (await send('cmdGetNotifyIncome', { anchor: '' }, token)).body.notify_list[0]

/**
 * The invitation has to be recorded under the phone before the number registers, because `signIn`
 * accepts invitations only for new users. Calling `enter` directly skips the SMS code, and the
 * empty token supplies a visitor, so no existing account gets the number bound.
 */
async function registerFriendOf(user_id: string, phone: string) {
  await send('cmdInviteDownload', { activity_id: '103', phone, user_id })
  return enter(phone, userOfToken('empty')!)
}

test('a reached task pays once, and no longer counts among what is to be had', async () => {
  const token = await signIn(PARENT)
  const toBeHad = async () => (await send('activityNewsTaskIngReward', { type: eRewardType.rmb }, token)).body.total
  const [{ balance }, total] = [{ ...purseOf('10001') }, await toBeHad()]

  // The elements are awaited in order, so the second call meets a task already paid. It passes the
  // id as a string to show that `'2'` and `2` mean the same task.
  expect([await take(newUser, 2, token), await take(newUser, '2', token)]).toEqual([0, errorCode.ERR_RECEIVE_ACTIVITY])
  // The same 150 moves from what is to be had into the balance.
  expect([purseOf('10001').balance, await toBeHad()]).toEqual([balance + 150, total - 150])
  expect(await newestEarning(token)).toMatchObject({ type: 3, money: 150, desc: '添加孩子档案' })
})

// Each row gives the title, the phone that signs in, the activity, the task and the expected code.
// The user of 13800000002 has a number on record but is level 1, which is what the last row relies
// on. Task `'0'` asks for the reward of the activity itself.
test.each([
  ['an unfinished task', PARENT, newUser, 4, errorCode.ERR_UNDONE_ACTIVITY],
  ['a task that is switched off', PARENT, newUser, 10, errorCode.ERR_NOT_FIND_ACTIVITY],
  ['an activity without a reward of its own', PARENT, newUser, '0', errorCode.ERR_NOT_FIND_ACTIVITY],
  ['a rule for inviting', PARENT, friends, 11, errorCode.ERR_NOT_FIND_ACTIVITY],
  ['a user without a bound phone', '13800000002', newUser, 2, errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW],
])('%s pays nothing', async (_, phone, activity, task, code) => {
  expect(await take(activity, task, await signIn(phone))).toBe(code)
})

test('the fifth friend frees the coupon', async () => {
  const token = await signIn(PARENT)
  // This makes four friends, one short, so the parent must start with three from the seeded data.
  await registerFriendOf('10001', '13911110004')
  expect(await take(coupon, '0', token)).toBe(errorCode.ERR_UNDONE_ACTIVITY)
  await registerFriendOf('10001', '13911110005')
  expect(await take(coupon, '0', token)).toBe(0)
  expect(couponsOf('10001').at(-1)).toMatchObject({ value: 30, status: 0 })
})

test('a friend brings coins by registering, and cash with the first purchase only', async () => {
  // A copy, so that later changes to the purse cannot alter the figures compared below.
  const before = { ...purseOf('10020') }
  const { uid } = await registerFriendOf('10020', '13911110001')
  expect(purseOf('10020')).toMatchObject({ gold: before.gold + 200, balance: before.balance })

  // Two orders of the first parent are copied and handed to the friend, which leaves the stored
  // ones alone. Both are paid, yet the balance may rise by 500 only once.
  for (const order of ordersOf('10001').slice(0, 2)) markPaid({ ...order, uid, shares: [] })
  expect(purseOf('10020').balance).toBe(before.balance + 500)
  const { body } = await send('cmdActivityInviteRecord', { anchor: '', page_size: 10 }, await signIn('13800000020'))
  expect(body.list).toMatchObject([{ name: '新手爸妈0001', confirm_invite_type: 1 }])
  expect(await newestEarning(await signIn('13800000020'))).toMatchObject({ type: 4, money: 500 })
})

/** What the first parent has gained by the next command */
async function coinsSince(before: number) {
  // The purse is read only after one more command has run. This one is sent without a token and
  // its answer is not used.
  await send('getNotify', { anchor: '' })
  return purseOf('10001').gold - before
}

test("a friend's likes pay up to the day's limit, and neither twice nor on the next day", async () => {
  // Only the date is faked; real timers keep running, so awaited commands can still finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  const { token } = await registerFriendOf('10001', '13911110001')
  const before = purseOf('10001').gold
  const like = (id: string, operateType: 0 | 1 = 1) => send('likeOperate', { type: 1, id, operateType }, token)

  // Liking, taking it back and liking again must pay 2 coins once.
  for (const operateType of [1, 0, 1] as const) await like('t1022', operateType)
  expect(await coinsSince(before)).toBe(2)
  // With these six, seven threads are liked on one day. At 2 coins each that would be 14, but the
  // limit holds it at 10.
  for (const id of ['t1025', 't1026', 't1027', 't1028', 't1030', 't1031']) await like(id)
  expect(await coinsSince(before)).toBe(10)

  vi.advanceTimersByTime(86_400_000)
  // The next day starts a new limit, and only the new like counts: 10 + 2 = 12. Likes beyond
  // yesterday's limit are not made up for.
  await like('t1032')
  expect(await coinsSince(before)).toBe(12)
})

test("a friend's floor and follow pay, and so does her third day in a row", async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { token } = await registerFriendOf('10001', '13911110001')
  const before = purseOf('10001').gold
  const contentHtml = JSON.stringify([{ type: 't_0', content: '我家也是这样，照着改了以后好多了。' }])
  await send('postThreadReply', { thread_id: 't1951', rel_id: '', contentHtml }, token)
  await send('focusUser', { target_uid: '10003', operateType: 1 }, token)

  const gains = []
  // The first jump of two days breaks the row that began with the registration, so counting starts
  // afresh at the first visit in this loop.
  for (const daysLater of [2, 1, 1, 1]) {
    vi.advanceTimersByTime(daysLater * 86_400_000)
    await send('getNotify', { anchor: '' }, token)
    gains.push(await coinsSince(before))
  }
  // The floor and the follow make 10. The third visit in a row adds 30, and the fourth adds
  // nothing.
  expect(gains).toEqual([10, 10, 40, 40])
})

test("a friend's order pays once its after-sale period has passed", async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { uid } = await registerFriendOf('10001', '13911110001')
  const order = ordersOf('10001').find(({ progress }) => progress === eOrderProgress.toReceive)!
  // Changes the stored order itself, so the friend is already its buyer when the receipt is
  // confirmed.
  confirmReceipt(Object.assign(order, { uid }))
  const paidFor = async () => {
    const query = { activity_id: friends, anchor: '', page_size: 10 }
    return (await send('cmdActivityBalanceRecord', query, await signIn(PARENT))).body.total_balance!
  }
  const before = await paidFor()
  // Six days after the receipt nothing is paid yet; the seventh day brings the 250.
  vi.advanceTimersByTime(6 * 86_400_000)
  expect(await paidFor()).toBe(before)
  vi.advanceTimersByTime(86_400_000)
  expect(await paidFor()).toBe(before + 250)
})

test('records are read with their first page, whose prompt time the later pages repeat', async () => {
  const token = await signIn(PARENT)
  const read = async (anchor: string, is_update?: 1) =>
    (await send('cmdActivityGoldRecord', { activity_id: friends, anchor, page_size: 10, is_update }, token)).body

  // Read without `is_update`, so the prompt time stays where it is for the reads that follow.
  const { prompt_invite_gold_ts: promptTime, list } = await read('')
  expect(list?.filter(({ ts }) => ts > promptTime)).toHaveLength(3)
  // The order of these reads is the point of the test. The first page answers with the old prompt
  // time and marks the records as read, the later page still repeats that time, and a fresh first
  // page then answers 0.
  const pages = [await read('', 1), await read('1', 1), await read('', 1)]
  expect(pages.map((page) => page.prompt_invite_gold_ts)).toEqual([promptTime, promptTime, 0])
})

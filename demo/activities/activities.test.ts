// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eRewardType } from '../../src/features/activities/enums.ts'
import { enter } from '../account/login.ts'
import { userOfToken } from '../account/users.ts'
import { couponsOf } from '../cart/coupons.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { markPaid, ordersOf } from '../orders/orders.ts'
import { purseOf } from '../wallet/purse.ts'
import { ACTIVITY_IDS } from './activities.ts'

beforeEach(forgetEverything)

const { newUser, coupon, friends } = ACTIVITY_IDS

const take = async (activity_id: string, task_id: number | string, token: string) =>
  (await send('cmdActivityReceive', { activity_id, task_id }, token)).retcode

async function registerFriendOf(user_id: string, phone: string) {
  await send('cmdInviteDownload', { activity_id: '103', phone, user_id })
  return enter(phone, userOfToken('empty')!).uid
}

test('a reached task pays once, and no longer counts among what is to be had', async () => {
  const token = await signIn(PARENT)
  const toBeHad = async () => (await send('activityNewsTaskIngReward', { type: eRewardType.rmb }, token)).body.total
  const [{ balance }, total] = [{ ...purseOf('10001') }, await toBeHad()]

  expect([await take(newUser, 2, token), await take(newUser, '2', token)]).toEqual([0, errorCode.ERR_RECEIVE_ACTIVITY])
  expect([purseOf('10001').balance, await toBeHad()]).toEqual([balance + 150, total - 150])
})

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
  await registerFriendOf('10001', '13911110004')
  expect(await take(coupon, '0', token)).toBe(errorCode.ERR_UNDONE_ACTIVITY)
  await registerFriendOf('10001', '13911110005')
  expect(await take(coupon, '0', token)).toBe(0)
  expect(couponsOf('10001').at(-1)).toMatchObject({ value: 30, status: 0 })
})

test('a friend brings coins by registering, and cash with the first purchase only', async () => {
  const before = { ...purseOf('10020') }
  const uid = await registerFriendOf('10020', '13911110001')
  expect(purseOf('10020')).toMatchObject({ gold: before.gold + 200, balance: before.balance })

  for (const order of ordersOf('10001').slice(0, 2)) markPaid({ ...order, uid, shares: [] })
  expect(purseOf('10020').balance).toBe(before.balance + 500)
  const { body } = await send('cmdActivityInviteRecord', { anchor: '', page_size: 10 }, await signIn('13800000020'))
  expect(body.list).toMatchObject([{ name: '新手爸妈0001', confirm_invite_type: 1 }])
})

test('records are read with their first page, whose prompt time the later pages repeat', async () => {
  const token = await signIn(PARENT)
  const read = async (anchor: string, is_update?: 1) =>
    (await send('cmdActivityGoldRecord', { activity_id: friends, anchor, page_size: 10, is_update }, token)).body

  const { prompt_invite_gold_ts: promptTime, list } = await read('')
  expect(list?.filter(({ ts }) => ts > promptTime)).toHaveLength(3)
  const pages = [await read('', 1), await read('1', 1), await read('', 1)]
  expect(pages.map((page) => page.prompt_invite_gold_ts)).toEqual([promptTime, promptTime, 0])
})

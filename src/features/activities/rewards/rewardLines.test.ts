/*
 * Checks the lines of the reward lists for cash, friends and coins: how times are written, what
 * counts as unread or pending, and what a missing list means.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { eAward } from '../enums'
import { loadRewardLines } from './rewardLines'

/**
 * Months count from 0, so 2 is March. The division turns milliseconds into the seconds that the
 * server's records use.
 */
const march5 = (year: number) => new Date(year, 2, 5, 9, 7).getTime() / 1000
const [LATELY, LONG_AGO] = [march5(new Date().getFullYear()), march5(2023)]

// A line is unread only if it is later than the prompt time: the one from 2023 equals it and stays
// read. A prompt time of 0 marks nothing.
test.each([
  [LONG_AGO, true],
  [0, false],
])('with the prompt time %i a later line is unread: %s', async (prompt_invite_balance_ts, isUnread) => {
  const list = [
    { ts: LATELY, value: 150 },
    { ts: LONG_AGO, value: 200 },
  ]
  fakeServer({ cmdActivityBalanceRecord: { list, prompt_invite_balance_ts } })
  expect((await loadRewardLines(eAward.cash, 'a', ''))?.items).toMatchObject([
    { time: '03-05 09:07', amount: { text: '+1.5' }, isUnread },
    { time: '2023-03-05 09:07', amount: { text: '+2' }, isUnread: false },
  ])
})

// The second friend has a create_time of 0, so the time of confirmation is shown instead.
test('a friend is pending until a purchase or a cash-out', async () => {
  const list = [
    { name: '米粒妈', create_time: LATELY, cashout_total_count: 0 },
    { create_time: 0, confirm_invite_ts: LONG_AGO, confirm_invite_type: 2 },
    { create_time: LATELY, cashout_total_count: 1 },
  ]
  fakeServer({ cmdActivityInviteRecord: { list } })
  expect((await loadRewardLines(eAward.invitations, '', ''))?.items).toMatchObject([
    { desc: '成功邀请米粒妈', isPending: true },
    { time: '2023-03-05 09:07', isPending: false },
    { isPending: false },
  ])
})

test('coins without a list have failed, while friends without one are none', async () => {
  fakeServer({ cmdActivityGoldRecord: {}, cmdActivityInviteRecord: {} })
  expect(await loadRewardLines(eAward.gold, 'a', '')).toBeUndefined()
  expect(await loadRewardLines(eAward.invitations, 'a', '')).toMatchObject({ items: [] })
})

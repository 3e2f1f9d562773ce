/*
 * Checks the rows that a task list shows: their order, progress, link and reward wording. A fake
 * server stands in for the network, so each test runs the same chain: the open tasks are loaded,
 * then their coupons, then the rows are built from both. The table tests send a single task
 * through that chain and compare one aspect of its row.
 */
import { expect, test } from 'vitest'
import { eNewbieTaskFinishType as kinds } from '@/core/user/enums'
import { fakeServer, offline } from '@/testing/fakeServer'
import { REACHED, testTask, withTasks } from '@/testing/testTasks'
import { eRewardType } from '../enums'
import type { ActivityTask } from '../records'
import { loadOpenTasks } from './openTasks'
import { loadCoupons, taskRows } from './taskRows'

async function loadTaskRows(activityId: string) {
  const tasks = (await loadOpenTasks(activityId)) ?? []
  return taskRows(tasks, await loadCoupons(tasks))
}

/**
 * Coupon 7 is always on offer here, so a reward only has to name it.
 */
async function rowOf(task: ActivityTask) {
  fakeServer({ ...withTasks([task]), getCouponDetail: { list: [{ id: 7, name: '奖励券', value: 5 }] } })
  return (await loadTaskRows('a'))[0]
}

test('reached tasks come first; taken ones and those switched off are left out', async () => {
  // Even ids are reached and odd ones are not. Task 3 is taken under a string id, while the entry
  // for task 1 belongs to another activity and takes nothing away. Within each group the loaded
  // order stays.
  const tasks = [1, 2, 3, 4, 5].map((id) => testTask(id, id % 2 ? {} : REACHED))
  const taken = [
    { activity_id: 'a', task_id: '3' },
    { activity_id: 'other', task_id: 1 },
  ]
  fakeServer(withTasks([...tasks, testTask(6, REACHED, { is_enable: false })], taken))
  expect((await loadTaskRows('a')).map(({ task_id }) => task_id)).toEqual([2, 4, 1, 5])
})

// In turn: 7 of 5 is capped at 5; a target of 0 counts as full instead of dividing by it; a lone
// money step is divided by 100; of several steps the last one counts, undivided.
test.each([
  [[{ type: 1, have_value: 7, value: '5' }], [5, 5, 100, true]],
  [[{ type: 1, value: 0 }], [0, 0, 100, true]],
  [[{ type: 1023000, have_value: 150, value: 1000 }], [1.5, 10, 15, false]],
  [
    [...REACHED.finish_list, { type: '1023000', have_value: 1, value: 4 }],
    [1, 4, 25, false],
  ],
])('the progress %j shows as %j', async (finish_list, shown) => {
  const row = await rowOf(testTask(1, { finish_list }))
  expect([row?.cur_have, row?.total_have, row?.percent, row?.is_finished]).toEqual(shown)
})

// An empty tip closes only a known kind. An unknown one such as 999 keeps its way, and a task
// without any kind has none.
test.each([
  [[{ type: String(kinds.ask) }], '去提问', true],
  [[{ type: kinds.ask }], '', false],
  [[{ type: kinds.like }], '去点赞', false],
  [[{ type: 999 }], '', true],
  [[], '前往', false],
])('the kind %j with the tip "%s" has a way: %s', async (total_finish_list, goto_tip, hasWay) => {
  expect(await rowOf(testTask(1, {}, { total_finish_list, goto_tip }))).toMatchObject({ hasWay })
})

// The coupon is found although its id comes as a string. Gold stays 150, whereas rmb is divided by
// 100, and an unknown type gets no texts.
test.each([
  [eRewardType.coupon, '7', ['5元奖励券', '5']],
  [eRewardType.gold, 150, ['150', '150']],
  [eRewardType.rmb, 150, ['1.5', '1.50']],
  [9, 150, [undefined, undefined]],
])('a reward of the type %i and the value %j reads %j', async (type, value, texts) => {
  const reward = (await rowOf(testTask(1, { reward_list: [{ type, value }] })))?.reward_info
  expect([reward?.value, reward?.cost]).toEqual(texts)
})

test('the tasks show also when their coupons fail to load', async () => {
  const task = testTask(1, { reward_list: [{ type: eRewardType.coupon, value: 7 }] })
  fakeServer({ ...withTasks([task]), getCouponDetail: offline })
  expect(await loadTaskRows('a')).toHaveLength(1)
})

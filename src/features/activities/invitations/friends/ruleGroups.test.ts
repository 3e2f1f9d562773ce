/*
 * Feeds hand-made activities to ruleGroupsOf and checks the order of the groups, the terms of each
 * kind of rule and the amounts of rewards. The helpers build a rule, a task around rules and an
 * activity around tasks, so that a case states only what matters to it.
 */
import { expect, test } from 'vitest'
import { eRewardType, invitationETaskFinishType } from '../../enums'
import type { ActivitySubTask, ActivityTaskGroup } from '../../records'
import { ruleGroupsOf } from './ruleGroups'

const { invitation_new_user_browse: BROWSE, invitation_buy: BUY } = invitationETaskFinishType

/**
 * What `more` holds is spread last and so replaces the defaults, here and in `task`.
 */
const rule = (behavior_name: string, more: Partial<ActivitySubTask> = {}): ActivitySubTask => ({
  ...{ type: 1, behavior_name, times: 3, all_times: 30 },
  ...{ reward_list: [], finish_list: [], ...more },
})
const task = (show_type: number | string, list: ActivitySubTask[], more = {}): ActivityTaskGroup => ({
  ...{ task_id: 10, is_enable: true, show_type, list, ...more },
})
const groupsOf = (...list: ActivityTaskGroup[]) =>
  ruleGroupsOf({ _id: 'a', stencil_id: 2, index: 0, title: '', end_time: 0, parame_json: { list } })

// The browse task is listed last but leads its box, even with its id as text. The rules of kind 6
// come from two tasks, are sorted by type and stand under heading 4.
test('groups stand in their fixed order, without those that are empty, off or unknown', () => {
  const groups = groupsOf(
    task('5', [rule('buy')]),
    task(6, [rule('third', { type: 3 }), rule('first')]),
    task(2, [rule('off')], { is_enable: false }),
    task(9, [rule('unknown')]),
    task(1, [rule('register')]),
    task(6, [rule('second', { type: 2 })]),
    task(1, [rule('browse')], { task_id: String(BROWSE) }),
  )
  expect(groups.map(({ type, boxes }) => [type, ...boxes.map((box) => box.map(({ name }) => name))])).toEqual([
    [1, ['browse', 'register']],
    [4, ['first', 'second', 'third']],
    [5, ['buy']],
  ])
})

// Each rule allows 3 a day and 30 in all, so the limits show which of the two a kind mentions.
// Kind 6 is found in the first box because the empty box of kind 4 is dropped.
test.each([
  [1, BROWSE, '/ 次', ['每日限3次']],
  [1, 0, '/ 次', []],
  [1, BUY, '', []],
  [2, 0, '', []],
  [3, BUY, '/ 次', ['每日限3次', '共30次']],
  [4, 0, '/ 次', ['共30次']],
  [5, BUY, '', []],
  [6, 0, '/ 篇', ['共30次']],
])('a rule of kind %i that is finished by %i pays "%s" within %j', (kind, type, per, limits) => {
  const [group] = groupsOf(task(kind, [rule('', { finish_list: [{ type: String(type), value: 1 }] })]))
  expect(group?.boxes[0]?.[0]).toMatchObject({ per, limits })
})

test.each([
  [eRewardType.gold, 150],
  [eRewardType.rmb, 1.5],
  [eRewardType.coupon, undefined],
])('a reward of type %i and value 150 shows as %s', (type, amount) => {
  const [group] = groupsOf(task(1, [rule('', { reward_list: [{ type, value: '150' }] })]))
  expect(group?.boxes[0]?.[0]?.reward?.amount).toBe(amount)
})

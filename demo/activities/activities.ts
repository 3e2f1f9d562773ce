import { eRewardType } from '../../src/features/activities/enums.ts'
import { number } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'

const TOTALS: Record<number, number> = { [eRewardType.gold]: 320, [eRewardType.rmb]: 1800 }

on('cmdActivityBaseInfo', {}, () => ({ list: [], is_review: 0, unread_activity: [] }))

/** What the tasks of a new user are still worth. */
on('activityNewsTaskIngReward', { takes: { type: number } }, ({ data }) => ({ total: TOTALS[data.type] ?? 0 }))

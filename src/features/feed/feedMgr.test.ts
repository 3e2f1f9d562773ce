import { beforeEach, expect, it, vi } from 'vitest'
import { eEventType, registerEvent, sendEvent } from '@/core/app/customEvent'
import { command } from '@/core/server/command'
import { userInfo } from '@/core/user/userConfig'
import { fakeServer } from '@/testing/fakeServer'
import * as mgr from './feedMgr'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const channel = (id: number) => ({ id, title: `频道${id}`, shortName: `${id}` })
const school = (Id: number) => ({ Id, Name_Label: `校${Id}`, Name_Full: '', Id_School: `p${Id}` })
const ok = (body: object = {}) => ({ retcode: 0, body })
const refused = { retcode: 10032 }

const start = {
  feeds_channels: [3, 5, 7].map(channel),
  label_school: [5, 9].map(school),
  school_tags: [5, 5, 9, 77],
  focus_list: ['friend'],
  focus_ask_list: [{ target_id: 'q1' }, { target_id: 'q1' }],
  is_focus_list: 1,
}
const answers = {
  [command.cmdCommunityInit]: () => ok(start),
  [command.getChannels]: () => ok({ feeds_channels: [5, 3].map(channel) }),
}

const refresh = vi.fn()
registerEvent(eEventType.INDEX_REFRESH_CATEGORY, refresh)

const followed = () => {
  const { authorList, schoolList, askList } = mgr.getMyFollowed()
  return [[...authorList], schoolList.map(({ id }) => id), [...askList]]
}
const mine = async () => (await mgr.requireOnlyMyCategories()).map(({ id }) => id)

beforeEach(async () => {
  userInfo.commit('restoreLocal', {})
  userInfo.commit('onLogin', { uid: 'mother', token: 'mother-2' })
  fakeServer(answers)
  await mgr.init(true)
  refresh.mockClear()
})

it('takes in the categories and what the user follows', async () => {
  expect(followed()).toEqual([['friend'], [5, 9], ['q1']])
  expect(mgr.followCategory.visible).toBe(true)
  expect((await mgr.getSchoolTagBySchoolId('p9'))?.abbreviation).toBe('校9')
  expect((await mgr.getCategoryById(7))?.shortName).toBe('7')
})

it('loads once, and again for each login; calls that overlap share an answer', async () => {
  const arrived = fakeServer(answers)
  await mgr.init()
  expect(arrived).toEqual([])
  sendEvent(eEventType.LOGIN_SUCCESS)
  await mgr.forceInit()
  expect(arrived.map(([path]) => path)).toEqual([command.cmdCommunityInit])
})

it.each([
  ['refuses', () => refused],
  ['is out of reach', () => Promise.reject(new Error('offline'))],
])('keeps what it has when the server %s', async (_, answer) => {
  fakeServer({
    [command.cmdCommunityInit]: answer,
    [command.getSchoolTags]: answer,
    [command.getMyRelations]: answer,
    [command.focusUser]: answer,
  })
  await mgr.forceInit()
  await mgr.refreshMyFollowed().catch(() => {})
  await mgr.setMyFollowedUser('other', 1).catch(() => {})
  expect(followed()).toEqual([['friend'], [5, 9], ['q1']])
  expect(refresh).not.toHaveBeenCalled()
})

it('follows and unfollows as the server says, and tells the feeds', async () => {
  fakeServer({ [command.focusUser]: ({ operateType }) => ok({ cur_state: operateType }) })
  expect(await mgr.setMyFollowedUser('other', 1)).toBe(1)
  expect(await mgr.setMyFollowedUser('friend', 0)).toBe(0)
  expect(followed()[0]).toEqual(['other'])
  expect(refresh).toHaveBeenCalledTimes(2)
})

it('puts a channel that is chosen first, saves it once, and takes it back when that is refused', async () => {
  const arrived = fakeServer(answers)
  const seven = (await mgr.getCategoryById(7))!
  expect(await mine()).toEqual([5, 3])
  await seven.select()
  await seven.select()
  expect([await mine(), seven.selected]).toEqual([[7, 5, 3], true])
  expect(arrived.filter(([path]) => path === command.setChannels).map(([, , data]) => data)).toEqual([
    { feeds_channels: [7, 5, 3] },
  ])
  fakeServer({ [command.setChannels]: () => refused })
  await seven.deselect()
  expect(await mine()).toEqual([7, 5, 3])
})

it('never overwrites channels that it could not read', async () => {
  const arrived = fakeServer({ [command.getChannels]: () => refused })
  await (await mgr.getCategoryById(7))?.select()
  expect(arrived.map(([path]) => path)).toEqual([command.getChannels])
})

/*
 * Drives `feedMgr` against a fake server and checks the state it keeps: channels, school tags and
 * what the user follows. That state belongs to the module and outlives a test, so a forced load
 * before each one sets it back. The cases then replace the server's answers to see what a refusal
 * or a lost connection leaves behind.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { eEventType, registerEvent, sendEvent } from '@/core/base/customEvent'
import { setMyFollowedUser } from '@/core/content/people/follows'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import * as mgr from './feedMgr'

const channel = (id: number) => ({ id, title: `频道${id}`, shortName: `${id}` })
const school = (Id: number) => ({ Id, Name_Label: `校${Id}`, Name_Full: '', Id_School: `p${Id}` })
const refused = refusal(10032)

/**
 * `school_tags` names 5 twice and 77, which `label_school` lacks. `Choice.choose` drops the repeat
 * and the unknown id, which leaves [5, 9].
 */
const start = {
  feeds_channels: [3, 5, 7].map(channel),
  label_school: [5, 9].map(school),
  school_tags: [5, 5, 9, 77],
  focus_list: ['friend'],
  focus_ask_list: [{ target_id: 'q1' }, { target_id: 'q1' }],
  is_focus_list: 1,
}
/**
 * The user has 5 and 3 of the three channels, in another order than the start lists them, so 7 is
 * free to be added.
 */
const answers = {
  cmdCommunityInit: start,
  getChannels: { feeds_channels: [5, 3].map(channel) },
  setChannels: {},
}

const refresh = vi.fn()
registerEvent(eEventType.INDEX_REFRESH_CATEGORY, refresh)

const followed = () => {
  const { authorList, schoolList, askList } = mgr.getMyFollowed()
  return [[...authorList], schoolList.map(({ id }) => id), [...askList]]
}
/**
 * Undefined, not an empty list, when the server doesn't tell the channels.
 */
const mine = async () => (await mgr.requireOnlyMyCategories())?.map(({ id }) => id)

beforeEach(async () => {
  actAs()
  fakeServer(answers)
  // Without `true` the second test would load nothing, as the module already counts as
  // initialized. The load also forgets the kept channels, so the next need of them asks
  // `getChannels` again.
  await mgr.init(true)
  // Calls before this point must not count in the tests.
  refresh.mockClear()
})

it('takes in the categories and what the user follows', async () => {
  expect(followed()).toEqual([['friend'], [5, 9], ['q1']])
  expect(mgr.followCategory.visible).toBe(true)
  expect((await mgr.getSchoolTagBySchoolId('p9'))?.abbreviation).toBe('校9')
  expect((await mgr.getCategoryById(7))?.shortName).toBe('7')
})

it('loads once, and again for each login; calls that overlap share an answer', async () => {
  const server = fakeServer(answers)
  await mgr.init()
  expect(server.arrived).toEqual([])
  // The event starts a load through the listener that `init` registered, and `forceInit` joins it
  // while it is under way, hence a single request.
  sendEvent(eEventType.LOGIN_SUCCESS)
  await mgr.forceInit()
  expect(server.arrived.map(({ name }) => name)).toEqual(['cmdCommunityInit'])
})

it.each([
  ['refuses', refused],
  ['is out of reach', offline],
])('keeps what it has when the server %s', async (_, answer) => {
  fakeServer({
    cmdCommunityInit: answer,
    getSchoolTags: answer,
    getMyRelations: answer,
    focusUser: answer,
  })
  // Each of the three calls meets a failing answer, and none may empty a list or tell the feeds to
  // refresh.
  await mgr.forceInit()
  await mgr.refreshMyFollowed()
  await setMyFollowedUser('other', 1)
  expect(followed()).toEqual([['friend'], [5, 9], ['q1']])
  expect(refresh).not.toHaveBeenCalled()
})

it('follows and unfollows as the server says, and tells the feeds', async () => {
  // Echoes the wanted state, so 1 follows and 0 unfollows.
  fakeServer({ focusUser: ({ operateType }) => ({ cur_state: operateType }) })
  expect(await setMyFollowedUser('other', 1)).toBe(1)
  expect(await setMyFollowedUser('friend', 0)).toBe(0)
  expect(followed()[0]).toEqual(['other'])
  expect(refresh).toHaveBeenCalledTimes(2)
})

it('puts a channel that is chosen first, saves it once, and takes it back when that is refused', async () => {
  const server = fakeServer(answers)
  const seven = (await mgr.getCategoryById(7))!
  expect(await mine()).toEqual([5, 3])
  await seven.select()
  // The second call finds the channel already chosen and returns before it saves, so `setChannels`
  // arrives once.
  await seven.select()
  expect([await mine(), seven.selected]).toEqual([[7, 5, 3], true])
  expect(server.sent('setChannels')).toEqual([{ feeds_channels: [7, 5, 3] }])
  fakeServer({ setChannels: refused })
  // Needs no `getChannels`, since the kept list is known. The channel leaves the list first; the
  // refusal then restores [7, 5, 3], which the accepted write had made the kept one.
  await seven.deselect()
  expect(await mine()).toEqual([7, 5, 3])
})

it('never overwrites channels that it could not read', async () => {
  const server = fakeServer({ getChannels: refused })
  // `add` stops at `isKnown`, before it touches the list, so no `setChannels` follows. Saving here
  // would replace the user's unread channels with 7 alone.
  await (await mgr.getCategoryById(7))?.select()
  expect(server.arrived.map(({ name }) => name)).toEqual(['getChannels'])
})

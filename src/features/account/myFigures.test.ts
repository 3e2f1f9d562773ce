/*
 * Loads the my-tab figures from a fake server whose answers are keyed by command, with http,
 * overlays and pages mocked. A test builds its own composable, awaits load() and compares the
 * resulting figures. The signed-in user is shared through userInfo, so storage and user are set
 * back and one user logged in before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { command } from '@/core/server/command'
import { logout, userInfo } from '@/core/user/userConfig'
import { hideTabDot, showTabDot } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { useMyFigures } from './myFigures'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const notify_list = [
  { type: 2, num: 3 }, // a system notice
  { type: 8, num: 1 }, // the shop's answer
  { type: 1, num: 2 }, // a reply
]
/**
 * The order of these keys counts: the first test compares it with the order in which the requests
 * arrive.
 */
const answers = {
  [command.myInfo]: () => ({ retcode: 0, body: { name: '小满', balance: 100 } }),
  [command.getNotify]: () => ({ retcode: 0, body: { notify_list } }),
  [command.heartBeat]: () => ({ retcode: 0, body: { to_pay: 4, prompt_index: 1 } }),
  [command.toolsBadyList]: () => ({ retcode: 0, body: { children: [] } }),
}
const offline = () => Promise.reject(new Error('offline'))

beforeEach(() => {
  localStorage.clear()
  userInfo.commit('restoreLocal', {})
  userInfo.commit('onLogin', { uid: 'mother', token: 'mother-2' })
})

it('loads the profile, the notices, the counts and the children', async () => {
  const arrived = fakeServer(answers)
  const { figures, load } = useMyFigures()
  await load()
  expect(arrived.map(([path]) => path)).toEqual(Object.keys(answers))
  // Types 2 and 8 are among the counted kinds, so notifyNum is 3 + 1 = 4; type 1 is not, so its 2
  // goes to newNotifyNum.
  expect(figures.value).toEqual({
    userList: { name: '小满', balance: 100 },
    notifyNum: 4,
    newNotifyNum: 2,
    prompts: { to_pay: 4, prompt_index: 1 },
    childrenList: [],
  })
  // A prompt_index of 1 puts the dot on tab 0, which leaves tab 3 as the one hidden. Any other
  // value would hide tab 0 as well.
  expect([vi.mocked(showTabDot).mock.calls, vi.mocked(hideTabDot).mock.calls]).toEqual([[[0]], [[3]]])
})

it('keeps what it knew of the rest when the network fails on the way', async () => {
  fakeServer(answers)
  const { figures, isLoading, load } = useMyFigures()
  await load()
  const renamed = () => ({ retcode: 0, body: { name: '大满' } })
  // The new name arrives before the notices fail. The heartbeat and the children are then not
  // asked for, and their former values stay because each answer is merged over the figures already
  // there.
  fakeServer({ ...answers, [command.myInfo]: renamed, [command.getNotify]: offline })
  await load()
  expect(figures.value).toMatchObject({ userList: { name: '大满' }, notifyNum: 4, prompts: { to_pay: 4 } })
  expect(isLoading.value).toBe(false)
})

it('forgets a user who leaves, and what still arrives for that user', async () => {
  fakeServer(answers)
  const { figures, load } = useMyFigures()
  await load()
  // Not awaited, so this load has noted the uid while the user is still signed in.
  const late = load()
  logout()
  // No tick is awaited here: the watcher on the uid is synchronous and has to empty the figures
  // within logout().
  expect(figures.value.userList).toEqual({})
  await late
  expect(figures.value).toEqual({ userList: {}, prompts: {}, notifyNum: 0, newNotifyNum: 0 })
})

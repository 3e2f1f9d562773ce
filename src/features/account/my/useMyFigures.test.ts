/*
 * Loads the my tab's figures from a fake server and breaks one answer at a time: refused, lost,
 * empty or late. What has to hold is that a failure keeps what was known and marks it as old, and
 * that a user who leaves takes everything with her. Tests swap answers between loads through
 * server.answer, so the order of answer and load matters.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { logout } from '@/core/session/userInfo'
import { hideTabDot, showTabDot } from '@/kit/pages'
import { fakeServer, offline, pending, rawReply, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { useMyFigures } from './useMyFigures'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

/**
 * Types 2 and 8 are shown with their number and make 3 + 1 = 4; type 1 counts among the others and
 * makes 2.
 */
const notify_list = [
  { type: 2, num: 3 }, // a system notice
  { type: 8, num: 1 }, // the shop's answer
  { type: 1, num: 2 }, // a reply
]
/**
 * The keys stand in the order in which load asks, which the first test compares.
 */
const answers = {
  myInfo: { uid: 'me', name: '小满', balance: 100 },
  getNotify: { notify_list },
  heartBeat: { to_pay: 4, prompt_index: 1 as const },
  toolsBadyList: { children: [] },
}

beforeEach(() => actAs())

it('loads the profile, the notices, the counts and the children', async () => {
  const { arrived } = fakeServer(answers)
  const { user, news, load } = useMyFigures()
  await load()
  expect(arrived.map(({ name }) => name)).toEqual(Object.keys(answers))
  expect(user.value).toEqual(answers.myInfo)
  expect(news.value).toEqual({ notifyNum: 4, newNotifyNum: 2, prompts: answers.heartBeat, childrenList: [] })
  expect([vi.mocked(showTabDot).mock.calls, vi.mocked(hideTabDot).mock.calls]).toEqual([[[0]], [[3]]])
})

it('tells who the user is by now, though her profile is still on its way', async () => {
  const server = fakeServer(answers)
  const { latestUser, load } = useMyFigures()
  await load()
  server.answer({ myInfo: { uid: 'me', distributor: 1 } })
  // Not awaited, so latestUser is asked during the load and has to wait for the new profile.
  void load()
  expect((await latestUser())?.distributor).toBe(1)
})

it.each([
  ['asks again for a profile that got lost', { myInfo: { uid: 'me', distributor: 1 } }, 1],
  ['takes nobody for a new user whose profile stays lost', {}, undefined],
])('%s', async (_, next, distributor) => {
  const server = fakeServer({ ...answers, myInfo: offline })
  const { latestUser, load } = useMyFigures()
  await load()
  server.answer(next)
  expect((await latestUser())?.distributor).toBe(distributor)
  // One request from load and one that latestUser set off, since the first was lost.
  expect(server.sent('myInfo')).toHaveLength(2)
})

it('keeps what it knew of the rest when the network fails on the way', async () => {
  const server = fakeServer(answers)
  const { user, news, load } = useMyFigures()
  await load()
  server.answer({ myInfo: { uid: 'me', name: '大满' }, getNotify: offline })
  await load()
  expect(user.value.name).toBe('大满')
  expect(news.value).toMatchObject({ notifyNum: 4, prompts: { to_pay: 4 } })
})

// Refused news end as undefined and lost ones as a thrown error; both have to set isStale.
it.each([{ myInfo: refusal(1) }, { myInfo: offline }, { getNotify: refusal(1) }, { heartBeat: offline }])(
  'says that its figures are old after %o, until a load succeeds',
  async (failure) => {
    const server = fakeServer(answers)
    const { isStale, load } = useMyFigures()
    const states: boolean[] = []
    for (const next of [answers, failure, answers]) {
      server.answer(next)
      await load()
      states.push(isStale.value)
    }
    expect(states).toEqual([false, true, false])
  },
)

it.each([
  ['a success without a body', rawReply({ retcode: 0 })],
  ['an empty profile', {}],
  ['a refusal', refusal(1)],
])('fails on %s, but keeps a profile that it has', async (_, myInfo) => {
  const server = fakeServer({ ...answers, myInfo })
  const { user, isFailed, load } = useMyFigures()
  await load()
  expect([user.value, isFailed.value]).toEqual([{}, true])
  // Only once a profile has been shown does the same bad answer leave the state as it was.
  for (const next of [answers.myInfo, myInfo]) {
    server.answer({ myInfo: next })
    await load()
    expect([user.value, isFailed.value]).toEqual([answers.myInfo, false])
  }
})

it.each(['myInfo', 'getNotify'] as const)('forgets a user who leaves, and the late answer to %s', async (name) => {
  const server = fakeServer(answers)
  const { user, news, load } = useMyFigures()
  await load()
  const late = pending<object>()
  server.answer({ [name]: late.answer })
  const loading = load()
  // Makes sure that the second question is out, so the logout falls between it and its answer.
  await vi.waitFor(() => expect(server.sent(name)).toHaveLength(2))
  logout()
  // Holds at once, without waiting for a tick.
  expect(user.value).toEqual({})
  late.resolve(answers[name])
  await loading
  expect([user.value, news.value]).toEqual([{}, { prompts: {}, notifyNum: 0, newNotifyNum: 0 }])
})

/*
 * Opens a page with a record, a list or both on it, and counts their loads while the page is
 * hidden and shown and the user changes. Both kinds call the same `load`, so one mock counts for
 * them together. `push` and `back` are mocked, which shows when the login is opened and when the
 * page is left.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { NoAnswer } from '@/core/server/noAnswer'
import { USER_AUTH } from '@/core/session/userAuth'
import { markUserRestored } from '@/core/session/userInfo'
import { back, push } from '@/kit/pages'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { usePagedList } from './lists/usePagedList'
import type { LoadTimes } from './loadTimes'
import { MISSING, useRecord } from './useRecord'

// Only these two are replaced; the rest of the module stays real, as `onShow` has to work for the
// page.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn(), back: vi.fn() }))

const settle = () => vi.advanceTimersByTimeAsync(0)

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  markUserRestored()
  actAs()
})

const kinds = {
  record: (load: () => Promise<string>, times: LoadTimes) =>
    void useRecord(async () => ((await load()) === 'missing' ? MISSING : 'loaded'), times),
  // A reply has one row and no anchor, so the list ends up in the state more, not failed, and a
  // later show has no failure to repeat.
  list: (load: () => Promise<string>, times: LoadTimes) =>
    void usePagedList({ load: async () => ({ items: [await load()] }), ...times }),
  both(load: () => Promise<string>, times: LoadTimes) {
    kinds.record(load, times)
    kinds.list(load, times)
  },
}

async function open(kind: keyof typeof kinds, times: LoadTimes, load = vi.fn(async () => 'loaded')) {
  const { page, close } = showOnPage({
    setup() {
      kinds[kind](load, times)
      return () => null
    },
  })
  // Registered before the first load, so the page is closed even if an assertion fails.
  onTestFinished(close)
  page.load()
  await settle()

  async function comeBack() {
    page.hide()
    await settle()
    page.show()
    await settle()
  }
  return { load, comeBack }
}

// The number is the count of loads after the first show and one return.
test.each([
  ['once', {}, 1],
  ['once for a user with a login', { needs: USER_AUTH.REGISTED }, 1],
  ['at every show', { everyShow: true }, 2],
  ['at every show for a user with a login', { needs: USER_AUTH.REGISTED, everyShow: true }, 2],
  ['when the screen asks', { auto: false }, 0],
])('a record and a list load %s', async (_, times, loads) => {
  for (const kind of ['record', 'list'] as const) {
    const { load, comeBack } = await open(kind, times)
    await comeBack()
    expect(load, kind).toHaveBeenCalledTimes(loads)
  }
})

test('what needs a login asks for it once, loads nothing for a visitor, and loads once for each user', async () => {
  actAs(USER_AUTH.VISTOR, 'visitor')
  const { load, comeBack } = await open('both', { needs: USER_AUTH.REGISTED })
  expect(push).toHaveBeenCalledOnce()
  expect(load).not.toHaveBeenCalled()
  // The second "me" is known already and loads nothing. Two users times a record and a list make 4
  // loads.
  for (const uid of ['me', 'me', 'other']) {
    actAs(undefined, uid)
    await comeBack()
  }
  expect(load).toHaveBeenCalledTimes(4)
})

test.each([
  ['a record that has ended the session', 'record', undefined],
  ['a list that has ended the session', 'list', undefined],
  ['a record that was missing for the visitor', 'record', 'missing'],
] as const)('%s is loaded again after the login, once', async (_, kind, first) => {
  // Only the first load goes wrong. On the first return the user is the same but the load has
  // failed, so it runs again; on the second it has succeeded, and the count stays at 2.
  const loading = vi.fn(async () => 'loaded')
  if (first) loading.mockResolvedValueOnce(first)
  else loading.mockRejectedValueOnce(new NoAnswer('unknown user'))
  const { load, comeBack } = await open(kind, { needs: USER_AUTH.REGISTED }, loading)
  for (const _ of ['after the login', 'later']) await comeBack()
  expect(load).toHaveBeenCalledTimes(2)
})

test.each([
  ['a form stays', true, 0],
  ['any other page is left', false, 1],
])('%s when a user who has lost her session closes the login', async (_, isForm, timesLeft) => {
  const { load, comeBack } = await open('both', { needs: USER_AUTH.REGISTED, isForm })
  // The mocks count on through both rounds, so a page that is left has 1 call of `back` after the
  // first and 2 after the second.
  for (const session of [1, 2]) {
    actAs(USER_AUTH.VISTOR, 'visitor')
    expect(push).toHaveBeenCalledTimes(session)
    await comeBack()
    expect(back).toHaveBeenCalledTimes(session * timesLeft)
    actAs()
    await settle()
  }
  // One load each for the record and the list, from the opening: the same user came back, so
  // nothing was loaded again.
  expect(load).toHaveBeenCalledTimes(2)
})

/*
 * Holds the loads of a record open until the test answers them, and changes the user in between,
 * to see whose value is kept, dropped or loaded again. `setUp` runs `useRecord` in an effect scope
 * and collects the resolvers in `loads`; `answer` ends one of them, by default the newest. The
 * length of `loads` tells how often the record has asked.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { effectScope } from 'vue'
import { NoAnswer } from '@/core/server/noAnswer'
import { USER_AUTH } from '@/core/session/userAuth'
import { markUserRestored, userInfo } from '@/core/session/userInfo'
import { actAs } from '@/testing/user'
import { MISSING, useRecord } from './useRecord'

type Result = string | number | typeof MISSING | undefined

/**
 * Runs the pending promise callbacks and what is due now, without moving the faked clock.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

/** A record whose loads end when the test says so. */
async function setUp(options?: Parameters<typeof useRecord>[1]) {
  const loads: ((result: Result | Promise<Result>) => void)[] = []
  const page = effectScope()
  onTestFinished(() => page.stop())
  const record = page.run(() => useRecord(() => new Promise<Result>((resolve) => loads.push(resolve)), options))!
  // `tryToLoad` awaits `userRestored` before it calls the load, so `loads` is still empty until
  // this has passed.
  await settle()

  async function answer(result: Result | Promise<Result>, load = -1) {
    // A refresh made just before hasn't called its load yet; this lets it add its resolver first.
    await settle()
    loads.at(load)!(result)
    await settle()
  }
  return { record, loads, answer, seen: () => [record.state, record.value] }
}

beforeEach(() => {
  vi.useFakeTimers()
  markUserRestored()
  actAs()
})

// Only `undefined` and `null` count as a failure, so the falsy 0 is a value like 'a'.
it.each<[Result, unknown[]]>([
  ['a', ['ready', 'a']],
  [0, ['ready', 0]],
  [undefined, ['failed', undefined]],
  [MISSING, ['missing', undefined]],
])('is loading, and after the answer %o it is %j', async (result, expected) => {
  const { answer, seen } = await setUp()
  expect(seen()).toEqual(['loading', undefined])
  await answer(result)
  expect(seen()).toEqual(expected)
})

it.each([
  [new NoAnswer(), 0],
  [new TypeError('a field is not there'), 1],
])('has failed when the load throws %s, and logs only a defect', async (error, logged) => {
  const log = vi.spyOn(console, 'error').mockReset().mockReturnValue()
  const page = effectScope()
  const record = page.run(() => useRecord(() => Promise.reject(error)))!
  await settle()
  page.stop()
  expect(record.state).toBe('failed')
  expect(log).toHaveBeenCalledTimes(logged)
})

it('keeps its value through a refresh that fails, but not when the thing has gone', async () => {
  const { record, answer, seen } = await setUp()
  await answer('a')
  record.refresh()
  expect(seen()).toEqual(['ready', 'a'])
  // An empty answer drops the value only if the load was made for another user than its owner;
  // `MISSING` drops it in any case.
  await answer(undefined)
  expect(seen()).toEqual(['ready', 'a'])
  record.refresh()
  await answer(MISSING)
  expect(seen()).toEqual(['missing', undefined])
})

it('drops its value for a restart, and lets the newest answer win', async () => {
  const { record, answer, seen } = await setUp()
  await answer('first')
  record.refresh()
  record.restart()
  expect(seen()).toEqual(['loading', undefined])
  // The refresh is load 1 and the restart load 2. Load 1 ends last, but its number is no longer
  // the latest, so its answer is ignored.
  await answer('newest', 2)
  await answer('late', 1)
  expect(seen()).toEqual(['ready', 'newest'])
})

it.each<[string, Result[], Result, number]>([
  ['waits for the load under way', ['a'], 'a', 1],
  ['tries once more after a failure', [undefined, 'a'], 'a', 2],
  ['tells that it failed again', [undefined, undefined], undefined, 2],
  ['takes the thing for gone', [MISSING], undefined, 1],
])('%s for an action that depends on it', async (_, results, expected, asked) => {
  const { record, loads, answer } = await setUp()
  // Both calls wait for the same load. If it fails, the first to go on starts the retry and
  // replaces `loading`, and the second waits for that one: two failures make 2 loads, not 3.
  const taps = [record.whenLoaded(), record.whenLoaded()]
  for (const result of results) await answer(result)
  expect([await Promise.all(taps), loads.length]).toEqual([[expected, expected], asked])
})

it('is loaded anew for another user, who is not left with the former one’s when that fails', async () => {
  const { loads, answer, seen } = await setUp()
  await answer('mine')
  // The watch follows the uid, so a new token for the same user loads nothing.
  userInfo.commit('updateCurUserToken', 'newer-2')
  await settle()
  expect(loads).toHaveLength(1)

  // Another uid starts the second load. When that fails, 'mine' is dropped, because its owner
  // isn't the one asked for now.
  actAs(USER_AUTH.VISTOR, 'other')
  await answer(undefined)
  expect(loads).toHaveLength(2)
  expect(seen()).toEqual(['failed', undefined])
})

it('keeps a form through a lost session and the next login, but not for another account', async () => {
  const { loads, answer, seen } = await setUp({ isForm: true })
  await answer('typed')
  // `followUser` passes over a visitor while a form is loaded. The user who then returns has the
  // uid that was asked for, so nothing is loaded for her either.
  actAs(USER_AUTH.VISTOR, 'visitor')
  await settle()
  actAs()
  await settle()
  expect([loads.length, ...seen()]).toEqual([1, 'ready', 'typed'])

  actAs(undefined, 'other')
  await answer('hers')
  expect(seen()).toEqual(['ready', 'hers'])
})

it('keeps a form from what is loaded while a visitor stands in, but not a visitor from her own', async () => {
  const { record, loads, answer, seen } = await setUp({ isForm: true })
  await answer('typed')
  // This load is called for the user and answered after the visitor has come, so `isHeld` discards
  // the result. The restart below is held too: it keeps the value and adds no third load.
  record.refresh()
  await settle()
  actAs(USER_AUTH.VISTOR, 'visitor')
  await answer("the visitor's")
  await record.restart()
  expect([loads.length, ...seen()]).toEqual([2, 'ready', 'typed'])

  actAs(undefined, 'other')
  await answer('hers')
  expect(seen()).toEqual(['ready', 'hers'])
})

it('gives up when the server refuses one new visitor after the other', async () => {
  const { loads, answer, seen } = await setUp()
  // The visitor 'first' gets one reload, which sets `hasTriedNewVisitor`. Only a load with a
  // result clears that, so 'second' and 'third' get none, and the last `answer` resolves a promise
  // that has already ended.
  for (const visitor of ['first', 'second', 'third']) {
    await answer(undefined)
    actAs(USER_AUTH.VISTOR, visitor)
  }
  await settle()
  expect([loads.length, ...seen()]).toEqual([2, 'failed', undefined])
})

it('leaves the first load to the screen if told so, whoever comes', async () => {
  const { record, loads, answer, seen } = await setUp({ auto: false })
  // Before the first load `askedFor` is undefined, and `followUser` then ignores a change of user.
  actAs(USER_AUTH.VISTOR, 'other')
  await settle()
  expect(loads).toEqual([])
  record.refresh()
  await answer('a')
  expect(seen()).toEqual(['ready', 'a'])
})

it('waits for the stored user, and then loads once', async () => {
  // The modules imported above have their user restored already; fresh ones start with a
  // `userRestored` that is pending.
  vi.resetModules()
  const user = await import('@/core/session/userInfo')
  const load = vi.fn(async () => user.userInfo.getUid)
  const record = (await import('./useRecord')).useRecord(load)
  // The uid changes while the load still waits with `askedFor` unset, so the watch doesn't add a
  // second load.
  user.userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'stored-2' }] })
  await settle()
  expect(load).not.toHaveBeenCalled()
  user.markUserRestored()
  await settle()
  expect(load).toHaveBeenCalledOnce()
  expect(record.value).toBe('a')
})

/*
 * Lets the heartbeat run on fake timers against a fake server and counts the beats that arrive.
 * The pace is module state that outlasts a test, so the tests that depend on it first receive
 * their own cooldown. Calling beats again replaces the answers in mid-run and starts a new count.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { hideTabDot, showTabDot, stack } from '@/kit/pages'
import { type Answers, fakeServer, rawReply, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { setAppState } from './appState'
import { heartBeat } from './heartbeat'

vi.mock('@/kit/pages')

const beats = (answer: Answers['heartBeat']) => fakeServer({ heartBeat: answer })

beforeEach(() => {
  vi.useFakeTimers()
  vi.mocked(stack).mockReturnValue([])
  actAs()
})

it('beats at the pace of the server and tells whether the app is hidden', async () => {
  const { sent } = beats({ cooldown: 120, prompt_my: 1 })
  await heartBeat()
  setAppState(1)
  await vi.advanceTimersByTimeAsync(119_999)
  // A cooldown of 120 means 120,000 ms, so one millisecond earlier only the first beat has gone
  // out.
  expect(sent('heartBeat')).toEqual([{}])
  await vi.advanceTimersByTimeAsync(1)
  expect(sent('heartBeat')).toEqual([{}, { hide: 1 }])
  expect(showTabDot).toHaveBeenCalledWith(3)
  beats({ cooldown: 120, prompt_my: 0 })
  await vi.advanceTimersByTimeAsync(120_000)
  expect(hideTabDot).toHaveBeenCalledWith(3)
})

it('has one beat pending after several logins', async () => {
  const { arrived } = beats({ cooldown: 60 })
  await Promise.all([heartBeat(), heartBeat(), heartBeat()])
  await vi.advanceTimersByTimeAsync(60_000)
  // Three logins beat at once, but each answer replaces the timer of the one before, so a minute
  // later a single beat follows: 3 + 1 = 4.
  expect(arrived).toHaveLength(4)
})

it('beats again at once when the server asks for it, but not after a refusal', async () => {
  const replies = [{ cooldown: 60 }, { cooldown: 0 }]
  const { arrived } = beats(() => replies.shift() ?? refusal(5, {}))
  await heartBeat()
  await vi.advanceTimersByTimeAsync(60_100)
  // The second beat, at 60,000 ms, gets cooldown 0 and the third follows at once. Its refusal
  // brings back the pace of 60 seconds, so the fourth isn't due by 119,100 ms.
  expect(arrived).toHaveLength(3)
  await vi.advanceTimersByTimeAsync(59_000)
  expect(arrived).toHaveLength(3)
})

it('keeps its pace when a refusal names none', async () => {
  beats({ cooldown: 60 })
  await heartBeat()
  const { arrived } = beats(refusal(5, {}))
  await vi.advanceTimersByTimeAsync(180_000)
  // The pace of 60 seconds from the earlier answer still holds: 180 / 60 = 3.
  expect(arrived).toHaveLength(3)
})

it('stops after an answer without a body', async () => {
  const { arrived } = beats(rawReply({ retcode: 0 }))
  await heartBeat()
  await vi.advanceTimersByTimeAsync(600_000)
  // Such an answer arms no further timer, so even ten minutes bring nothing more.
  expect(arrived).toHaveLength(1)
})

it('waits for a token', async () => {
  const { arrived } = beats({ cooldown: 60 })
  userInfo.commit('restoreLocal', {})
  await heartBeat()
  // Covers two further looks for a token, 400 ms apart. The login comes before the third, which
  // then sends the first beat.
  await vi.advanceTimersByTimeAsync(800)
  expect(arrived).toEqual([])
  userInfo.commit('onLogin', { uid: 'b', token: 'visitor-0' })
  await vi.advanceTimersByTimeAsync(400)
  expect(arrived).toEqual([{ name: 'heartBeat', token: 'visitor-0', data: {} }])
})

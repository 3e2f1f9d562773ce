import { beforeEach, expect, it, vi } from 'vitest'
import { setAppState } from '@/core/app/appState'
import { userInfo } from '@/core/user/userConfig'
import { hideTabDot, showTabDot } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { heartBeat } from './heartbeat'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const beats = (body?: object, retcode = 0) =>
  fakeServer({ cmd_heart_beat: () => ({ retcode, body }) as { retcode: number; body: object } })

beforeEach(() => {
  vi.useFakeTimers()
  userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'token-2' }] })
})

it('beats at the pace of the server and tells whether the app is hidden', async () => {
  const arrived = beats({ cooldown: 120, prompt_my: 1 })
  await heartBeat()
  setAppState(1)
  await vi.advanceTimersByTimeAsync(119_999)
  expect(arrived.map(([, , data]) => data)).toEqual([{}])
  await vi.advanceTimersByTimeAsync(1)
  expect(arrived.map(([, , data]) => data)).toEqual([{}, { hide: 1 }])
  expect(showTabDot).toHaveBeenCalledWith(3)
  beats({ cooldown: 120, prompt_my: 0 })
  await vi.advanceTimersByTimeAsync(120_000)
  expect(hideTabDot).toHaveBeenCalledWith(3)
})

it('has one beat pending after several logins', async () => {
  const arrived = beats({ cooldown: 60 })
  await Promise.all([heartBeat(), heartBeat(), heartBeat()])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(arrived).toHaveLength(4)
})

it('keeps its pace when a refusal names none', async () => {
  beats({ cooldown: 60 })
  await heartBeat()
  const arrived = beats({}, 5)
  await vi.advanceTimersByTimeAsync(180_000)
  expect(arrived).toHaveLength(3)
})

it('stops after an answer without a body', async () => {
  const arrived = beats()
  await heartBeat()
  await vi.advanceTimersByTimeAsync(600_000)
  expect(arrived).toHaveLength(1)
})

it('waits for a token', async () => {
  const arrived = beats({ cooldown: 60 })
  userInfo.commit('restoreLocal', {})
  await heartBeat()
  await vi.advanceTimersByTimeAsync(800)
  expect(arrived).toEqual([])
  userInfo.commit('onLogin', { uid: 'b', token: 'visitor-0' })
  await vi.advanceTimersByTimeAsync(400)
  expect(arrived).toEqual([['cmd_heart_beat', 'visitor-0', {}]])
})

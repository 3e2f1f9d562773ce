/*
 * Plays the native shell against shellHost: postMessage collects what the host sends, and send
 * dispatches the shellmessage events that answer it. Tests find a call's id by its position in
 * posted, so the list has to start empty each time.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { listenToNativeEvent } from '../phone/nativeEvents'
import type { ShellMessage } from './bridge'
import { shellHost } from './shell'

const posted: { id: number; name: string; data: object }[] = []
const host = shellHost({
  platform: 'android',
  system: 'Android 14',
  appSource: '6',
  installedApps: [],
  hasOneClickLogin: false,
  pushClientId: '',
  areNotificationsOn: true,
  postMessage: (json) => void posted.push(JSON.parse(json)),
})
const send = (detail: ShellMessage) => dispatchEvent(new CustomEvent('shellmessage', { detail }))
const pay = () => host.pay({ provider: 'alipay', orderInfo: 'signed' })

vi.spyOn(console, 'warn').mockImplementation(() => {})
afterEach(() => {
  // Emptied in place, because postMessage keeps pushing to this same array.
  posted.length = 0
  vi.useRealTimers()
})

it('gives each call its own answer, in whatever order they come', async () => {
  const calls = Promise.all([pay(), host.weChat.authorize()])
  expect(posted[0]).toMatchObject({ name: 'pay', data: { provider: 'alipay', orderInfo: 'signed' } })
  // The second call is answered first; only the id can bring each value to its own promise.
  send({ id: posted[1]!.id, value: 'code' })
  send({ id: posted[0]!.id, value: 'paid' })
  expect(await calls).toEqual(['paid', 'code'])
})

it('ends a call that the shell fails, answers with nothing or never answers', async () => {
  // Fake timers come before the calls, so that the 15 minute limit of the unanswered third one is
  // theirs to run out.
  vi.useFakeTimers()
  const calls = Promise.all([pay(), pay(), pay()])
  send({ id: posted[0]!.id, error: 'no such service' })
  send({ id: posted[1]!.id, value: null })
  await vi.runAllTimersAsync()
  expect(await calls).toEqual(['failed', 'failed', 'failed'])
})

it('passes on the answers and the events of the native module', async () => {
  const [reply, listener] = [vi.fn(), vi.fn()]
  host.sendMessage('qq_share', '{}', reply)
  // An empty text is still an answer; only undefined or null would keep reply from being called.
  send({ id: posted[0]!.id, value: '' })
  await vi.waitFor(() => expect(reply).toHaveBeenCalledExactlyOnceWith(''))

  listenToNativeEvent('set_up_video_listener', listener)
  for (const text of ['progress', 'success']) send({ event: 'set_up_video_listener', text })
  expect(listener.mock.calls).toEqual([['progress'], ['success']])
})

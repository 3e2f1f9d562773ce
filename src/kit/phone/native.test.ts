/*
 * Exercises the messages that the kit answers or routes itself, and the back key's way through the
 * overlay layers to a listener.
 */
import { expect, test, vi } from 'vitest'
import { closeTopLayer } from '../overlays'
import { clearBackPressListener, reportNativeEvent, sendNativeMessage, setBackPressListener } from './native'

test('the app source is a text', async () => {
  expect(await new Promise((resolve) => sendNativeMessage('get_app_source', null, resolve))).toBe('0')
})

test('a message that listens hears every event', () => {
  const reply = vi.fn()
  sendNativeMessage('set_up_video_listener', '', reply)
  reportNativeEvent('set_up_video_listener', 'a')
  reportNativeEvent('set_up_video_listener', 'b')
  expect(reply.mock.calls).toEqual([['a'], ['b']])
})

test('the back key goes to the listener until it is cleared', () => {
  const listener = vi.fn()
  setBackPressListener(() => expect.unreachable('replaced'))
  setBackPressListener(listener)
  // The listener stays registered after a press, so the second press reaches it too.
  expect([closeTopLayer(), closeTopLayer()]).toEqual([true, true])
  expect(listener).toHaveBeenCalledTimes(2)
  // The message and the direct call run the same stop function, so stopping twice must be
  // harmless.
  sendNativeMessage('clear_back_press_listener', '', null)
  clearBackPressListener()
  expect(closeTopLayer()).toBe(false)
})

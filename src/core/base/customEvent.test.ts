/*
 * Exercises the event bus: order of calls, changes to the listeners during a send, failing
 * listeners, and the two ways to stop listening. Each test gets a bus of its own, as the registry
 * lives in the module and would carry listeners over.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { eEventType } from './customEvent'

const { LOGIN_SUCCESS, GET_VIDEO_LIST_COVER } = eEventType
let bus: typeof import('./customEvent')

// The reset must precede the import, or the import would answer the same module with its old
// registry.
beforeEach(async () => {
  vi.resetModules()
  bus = await import('./customEvent')
})

it('calls the listeners of the event in their order, with its argument', () => {
  const calls: string[] = []
  bus.registerEvent(GET_VIDEO_LIST_COVER, (video) => calls.push(`first ${video}`))
  bus.registerEvent(GET_VIDEO_LIST_COVER, (video) => calls.push(`second ${video}`))
  bus.registerEvent(LOGIN_SUCCESS, () => calls.push('login'))
  bus.sendEvent(GET_VIDEO_LIST_COVER, '{}')
  expect(calls).toEqual(['first {}', 'second {}'])
})

// The send walks the live set. Removing the current listener doesn't make it skip "next", as
// shifting an array would, and one added meanwhile is still reached, at the end.
it('calls a listener that joins during the send, and none twice or never because another leaves', () => {
  const calls: string[] = []
  const leaving = () => {
    calls.push('leaving')
    bus.unregisterEvent(LOGIN_SUCCESS, leaving)
    bus.registerEvent(LOGIN_SUCCESS, () => calls.push('joined'))
  }
  bus.registerEvent(LOGIN_SUCCESS, leaving)
  bus.registerEvent(LOGIN_SUCCESS, () => calls.push('next'))
  bus.sendEvent(LOGIN_SUCCESS)
  expect(calls).toEqual(['leaving', 'next', 'joined'])
})

// Each listener runs inside its own guard, so the error goes to reportError and the loop
// continues.
it('reaches the others when a listener fails', () => {
  const [next, report] = [vi.fn(), vi.fn()]
  vi.stubGlobal('reportError', report)
  const error = new Error('broken')
  bus.registerEvent(LOGIN_SUCCESS, () => {
    throw error
  })
  bus.registerEvent(LOGIN_SUCCESS, next)
  bus.sendEvent(LOGIN_SUCCESS)
  expect(next).toHaveBeenCalledOnce()
  expect(report).toHaveBeenCalledExactlyOnceWith(error)
  vi.unstubAllGlobals()
})

// The first removal searches from the end for the code "mall-hall" and takes "other hall",
// although hall itself was passed. The second has no code, which matches only listeners without
// one, so nothing goes.
it('removes the latest listener with the handler and the code', () => {
  const called: string[] = []
  const hall = { pageIdentificationCode: 'mall-hall', name: 'hall' }
  const courses = { pageIdentificationCode: 'online-education', name: 'courses' }
  const other = { pageIdentificationCode: 'mall-hall', name: 'other hall' }
  // A plain function, because the bus passes the context as `this`, which an arrow function would
  // ignore.
  function handler(this: { name: string }) {
    called.push(this.name)
  }
  for (const ctx of [hall, other, courses]) bus.registerEvent(LOGIN_SUCCESS, handler, ctx)
  bus.unregisterEvent(LOGIN_SUCCESS, handler, hall)
  bus.unregisterEvent(LOGIN_SUCCESS, handler)
  bus.sendEvent(LOGIN_SUCCESS)
  expect(called).toEqual(['hall', 'courses'])
})

// Both scopes share one handler, so the removal has to go by the listener object that each
// useEvent call makes.
it('ends what a component listens to with the component, and not what its twin does', () => {
  const handler = vi.fn()
  const [first, second] = [effectScope(), effectScope()]
  first.run(() => bus.useEvent(LOGIN_SUCCESS, handler))
  second.run(() => bus.useEvent(LOGIN_SUCCESS, handler))
  first.stop()
  bus.sendEvent(LOGIN_SUCCESS)
  expect(handler).toHaveBeenCalledTimes(1)
})

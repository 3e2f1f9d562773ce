/*
 * Checks how a start link and later `newintent` events reach the app, and that one failing
 * listener doesn't silence the next.
 */
import { expect, it, vi } from 'vitest'

// `./app` reads the address while it is being loaded, so the link must be there first. A static
// import would run before this line.
history.replaceState(null, '', '/?device=ios&open=velmora%3A%2F%2Fpages%2Fmy%2Fmy')
const { launchArguments, launchKind, onNewIntent } = await import('./app')

it('hands out the link that opened the app once, and each new one', () => {
  expect(location.search).toBe('?device=ios')
  expect(launchKind()).toBe('scheme')
  expect([launchArguments(), launchArguments()]).toEqual(['velmora://pages/my/my', ''])

  const hear = vi.fn(launchArguments)
  onNewIntent(hear)
  window.dispatchEvent(new CustomEvent('newintent', { detail: 'https://www.velmora.example/' }))
  expect(hear).toHaveReturnedWith('https://www.velmora.example/')
  expect(launchKind()).toBe('link')
})

it('tells the others when a listener fails', () => {
  const [report, hear] = [vi.fn(), vi.fn()]
  vi.stubGlobal('reportError', report)
  onNewIntent(() => {
    throw new Error('broken')
  })
  onNewIntent(hear)
  window.dispatchEvent(new CustomEvent('newintent'))
  expect(hear).toHaveBeenCalledOnce()
  expect(report).toHaveBeenCalledOnce()
  vi.unstubAllGlobals()
})

/*
 * Runs addresses through openUrl and counts which of two mocks was reached: window.open for web
 * addresses, standIn for store pages, neither for refused ones. A last test follows the platform
 * that systemInfo reports as the page's query changes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { standIn } from '../emulator/standIn'
import { openUrl, systemInfo } from './device'

vi.mock('../emulator/standIn', () => ({ standIn: vi.fn() }))

beforeEach(() => {
  vi.mocked(standIn).mockReset()
  sessionStorage.clear()
})

// The scheme must stand at the very start, so an https: further inside a script or data address
// doesn't let it through.
test.each([
  ['https://www.velmora.example/a', 'opened'],
  ['itms-apps://apps.apple.com/app/id1', 'store'],
  ['market://details?id=a', 'store'],
  ['javascript:alert(1)', 'refused'],
  [' javascript:alert(1)//https://a', 'refused'],
  ['data:text/html,https://a', 'refused'],
  ['tel:110', 'refused'],
])('%s is %s', (url, outcome) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  openUrl(url)
  // openUrl hands back no promise, so the host must act before its first await for these counts to
  // hold.
  expect(open.mock.calls.length).toBe(outcome === 'opened' ? 1 : 0)
  expect(vi.mocked(standIn).mock.calls.length).toBe(outcome === 'store' ? 1 : 0)
  open.mockRestore()
})

test('a browser plays an Android phone until its address asks for another, then for the whole session', () => {
  expect(systemInfo().platform).toBe('android')
  history.replaceState(null, '', '?device=ios')
  expect(systemInfo().platform).toBe('ios')
  history.replaceState(null, '', '/')
  expect(systemInfo().platform).toBe('ios')
})

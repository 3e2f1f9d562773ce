/*
 * Feeds one heartbeat with news for both tabs into refreshRedDots and compares which tabs get a
 * dot and which lose it, depending on the page at the bottom of the stack.
 */
import { expect, it, vi } from 'vitest'
import { hideTabDot, type RouteName, showTabDot, stack } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { refreshRedDots } from './redDots'

vi.mock('@/kit/pages')

it.each<[string, RouteName, number[]]>([
  ['marks the tabs that have something new', 'pages/index/index', [0, 3]],
  ['leaves her own tab alone once the user is there', 'pages/my/my', [0]],
])('%s', async (_, route, marked) => {
  vi.clearAllMocks()
  vi.mocked(stack).mockReturnValue([{ id: 1, route, options: {}, reload() {} }])
  fakeServer({ heartBeat: { prompt_index: 1, prompt_my: 1 } })
  actAs()
  await refreshRedDots()
  expect(vi.mocked(showTabDot).mock.calls.flat()).toEqual(marked)
  // On her own page tab 3 is actively cleared, not just skipped.
  expect(vi.mocked(hideTabDot).mock.calls.flat()).toEqual(marked.includes(3) ? [] : [3])
})

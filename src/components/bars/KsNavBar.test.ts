/*
 * Renders the title bar into a detached element and checks where a tap on its back button leads,
 * what is reported on the way, and how a commission reads. Navigation and tracking are mocks,
 * while the shared link is kept by the real session module. `show` fixes the depth of the page
 * stack before it renders, and `tapBack` clicks the first button of the result.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { h, render } from 'vue'
import { getShareInfo, setShareInfo } from '@/core/session/shareInfo'
import { pressBack, type StackEntry, stack, switchTab } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'
import KsNavBar from './KsNavBar.vue'

vi.mock('@/kit/pages', () => ({
  asksFirst: vi.fn(),
  pressBack: vi.fn(),
  stack: vi.fn(),
  switchTab: vi.fn(),
}))
// Only `trackEvent` is replaced; the rest of the module stays real for whatever else loads it.
vi.mock('@/kit/phone/device', async (original) => ({ ...(await original<object>()), trackEvent: vi.fn() }))

const onBack = vi.fn()

function show(props: object, pages = 2) {
  // The array has a length but empty slots, so a test sets how deep the stack is and not what lies
  // in it.
  vi.mocked(stack).mockReturnValue(Array<StackEntry>(pages))
  const root = document.createElement('div')
  render(h(KsNavBar, { onBack, ...props }), root)
  return root
}

const tapBack = (props: object, pages?: number) => show(props, pages).querySelector('button')?.click()

describe('the back button', () => {
  const share = { info: { route: 'School', id: '7', type: 1 }, is_used: false, path: 'a/b', param: '?id=7' }
  beforeEach(() => {
    vi.clearAllMocks()
    setShareInfo(share)
  })

  it('goes back or leaves that to the screen', () => {
    tapBack({ delta: 3 })
    expect(pressBack).toHaveBeenCalledExactlyOnceWith(3)
    tapBack({ backHandle: true })
    expect(onBack).toHaveBeenCalledOnce()
    // Still the one call from the first tap: with `backHandle` the bar calls the screen and leaves
    // the stack alone.
    expect(pressBack).toHaveBeenCalledOnce()
    expect(trackEvent).not.toHaveBeenCalled()
  })

  it.each([
    ['on a page without others below', { backHandle: true }, 1],
    ['when the screen asks for it', { backHandle: true, backIndex: true }, 2],
  ])('leads home %s and reports who came by a shared link', (_, props, pages) => {
    tapBack(props, pages)
    expect(switchTab).toHaveBeenCalledExactlyOnceWith('/pages/index/index')
    expect(onBack).not.toHaveBeenCalled()
    // Route and id come from the link, but the type is '3' and not the link's own 1.
    expect(trackEvent).toHaveBeenCalledExactlyOnceWith('onClikeOperation', { route: 'School', id: '7', type: '3' })
    expect(getShareInfo()).toEqual({ ...share, is_used: true })
  })

  it('reports nothing without a shared link', () => {
    const none = { info: null, is_used: false, path: null, param: null }
    setShareInfo(none)
    tapBack({ backIndex: true })
    expect(trackEvent).not.toHaveBeenCalled()
    expect(getShareInfo()).toEqual(none)
  })
})

// Amounts come in fen, a hundredth of a yuan, so 990 reads 9.9. Two equal ends give one amount
// instead of a range.
it.each([
  [[1000, 1000], '最高￥10'],
  [[990, 1990], '￥9.9 ~ ￥19.9'],
])('shows a commission of %j fen', (showDisArray, text) => {
  expect(show({ rightIcon: 'distribution', showDisArray }).textContent?.trim()).toBe(text)
})

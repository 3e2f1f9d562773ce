/*
 * Checks how many pages closePostPage takes off a faked stack, with and without a page to follow.
 * Only stack, back and replace are mocked; linkTo stays real and builds the expected address.
 */
import { expect, it, vi } from 'vitest'
import { back, linkTo, type RouteName, replace, type StackEntry, stack } from '@/kit/pages'
import '@/testing/appPages'
import { closePostPage } from './closePostPage'

vi.mock('@/kit/pages', async (original) => ({
  ...(await original<object>()),
  stack: vi.fn(),
  back: vi.fn(),
  replace: vi.fn(),
}))

const open = (...routes: RouteName[]) =>
  vi.mocked(stack).mockReturnValue(routes.map((route): StackEntry => ({ id: 1, route, options: {}, reload() {} })))

it('closes the post page with all that lies on it, and moves nothing once it is gone', async () => {
  open('pages/index/index', 'community/post/post', 'community/post/post-select')
  await closePostPage()
  // The post page has index 1 of 3 pages, so 3 - 1 = 2 are closed.
  expect(back).toHaveBeenCalledExactlyOnceWith(2)
  await closePostPage(linkTo('/pages/index/news/news', { id: 't1' }))
  expect(replace).toHaveBeenCalledExactlyOnceWith('/pages/index/news/news?id=t1', {}, 2)

  // Forgets the calls made above, which would otherwise fail the checks that nothing moved.
  vi.clearAllMocks()
  open('pages/login/login')
  await closePostPage()
  await closePostPage(linkTo('/pages/index/index'))
  expect(back).not.toHaveBeenCalled()
  expect(replace).not.toHaveBeenCalled()
})

/*
 * Checks that opening an article pushes its route with the right parameters, and that the
 * installed helpers keep the skin live and clear the shared data when a page shows. The page kit
 * is mocked, so what was pushed and who observes pages can be read from the recorded calls.
 */
import { expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { setupShareData, shareData } from '@/core/share/share'
import { userInfo } from '@/core/user/userInfo'
import { observePages, push, type StackEntry } from '@/kit/pages'
import { goArticleDetail, installAppHelpers } from './appHelpers'

vi.mock('@/kit/pages')

it.each([
  ['t1', { category: 3, source: 'a b' }, ['/pages/index/news/news', { id: 't1', category: 3, source: 'a b' }]],
  ['t1', undefined, ['/pages/index/news/news', { id: 't1' }]],
  ['', {}, []],
])('opens the article "%s" with %o', (id, extra, opened) => {
  // The rows share one mock; without clearing, the row that expects no call would still see those
  // before it.
  vi.mocked(push).mockClear()
  goArticleDetail(id, extra)
  expect(vi.mocked(push).mock.calls.flat()).toEqual(opened)
})

it('gives every screen the skin of the user, and forgets what a page had to share when another shows', async () => {
  const app = createApp({
    render() {
      return `${this.skinStyle} ${this.currency(1234.5, '¥')}`
    },
  })
  installAppHelpers(app)
  const root = document.createElement('div')
  app.mount(root)
  expect(root.textContent).toBe('bright ¥1,234.50')
  userInfo.commit('setSkinInfo', 'dark')
  await nextTick()
  expect(root.textContent).toContain('dark')
  expect(document.documentElement.dataset.skin).toBe('dark')

  setupShareData({ path: '/a', title: 'a', desc: '', imageUrl: '' })
  // Plays the part of the page kit: it calls the observer that installAppHelpers has just
  // registered.
  vi.mocked(observePages).mock.lastCall![0].show?.({} as StackEntry)
  expect(shareData).toBeUndefined()
})

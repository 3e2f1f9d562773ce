/*
 * Mounts a small app that renders two of the installed helpers, then changes the skin in the user
 * store and plays the showing of a page by hand.
 */
import { expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { userInfo } from '@/core/session/userInfo'
import { setupShareData, shareData } from '@/core/share/share'
import { observePages, type StackEntry } from '@/kit/pages'
import { installAppHelpers } from './appHelpers'

vi.mock('@/kit/pages')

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
  // Vue batches the new rendering and the skin watcher, so neither result is there before the
  // tick.
  await nextTick()
  expect(root.textContent).toContain('dark')
  expect(document.documentElement.dataset.skin).toBe('dark')

  setupShareData({ path: '/a', title: 'a', desc: '', imageUrl: '' })
  // The mocked observePages only records its observer, so the test calls show itself.
  vi.mocked(observePages).mock.lastCall![0].show?.({} as StackEntry)
  expect(shareData).toBeUndefined()
})

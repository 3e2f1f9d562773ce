/*
 * Mounts the quick entries on a page and checks them from outside: by the text they show, the
 * calls to the page functions and the temporary configuration.
 */
import { expect, it, vi } from 'vitest'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { hideTabDot, push, showTabDot } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import QuickEntries from './QuickEntries.vue'

// Replaces three functions by spies and keeps the module's other exports real, since the component
// and the helpers may need them.
vi.mock('@/kit/pages', async (original) => ({
  ...(await original<object>()),
  push: vi.fn(),
  hideTabDot: vi.fn(),
  showTabDot: vi.fn(),
}))

it('marks what is new', async () => {
  const body = { prompt_select: 1, prompt_compare: 0, prompt_children: 0, prompt_activity: 1, prompt_my: 0 }
  fakeServer({ heartBeat: body })
  actAs()
  const { page, find, close } = showOnPage(QuickEntries)
  page.load()
  // The answer arrives later than `load`, and this call is the sign that the page has dealt with
  // it; the texts are read after that.
  await vi.waitFor(() => expect(hideTabDot).toHaveBeenCalled())
  const entries = [...find('.entries')!.children].map((entry) => entry.textContent?.replace(/\s/g, ''))
  // Of the four, those whose prompt is 1 carry "新" before their name.
  expect(entries).toEqual(['新选课', '课程对比', '新活动', '孩子档案'])
  expect(showTabDot).not.toHaveBeenCalled()
  close()
})

it('has a visitor log in for the files of the children, and remembers what for', () => {
  fakeServer()
  actAs(USER_AUTH.VISTOR)
  const { tap, close } = showOnPage(QuickEntries)
  tap('孩子档案')
  expect(push).toHaveBeenCalledExactlyOnceWith('/pages/login/login', {})
  expect(getTemporaryConfig('isClickTools')).toBe(true)
  close()
})

/*
 * Shows and hides a page by hand to check what onFirstShowToUser does when its user is only a
 * visitor: it opens a login for each lost session, and a login closed without signing in also
 * leaves the page, unless that is a form. The load callback runs once, however often the session
 * is lost and regained.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { back, push } from '@/kit/pages'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { onFirstShowToUser } from './currentUser'
import { USER_AUTH } from './userAuth'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn(), back: vi.fn() }))

test.each([
  ['a form stays', { isForm: true }, 0],
  ['any other page is left', {}, 1],
])('%s when a user who has lost her session closes the login', (_, needs, timesLeft) => {
  const load = vi.fn()
  vi.clearAllMocks()
  const { page, close } = showOnPage({
    setup() {
      onFirstShowToUser(load, needs)
      return () => null
    },
  })
  onTestFinished(close)
  const closeLogin = () => {
    page.hide()
    page.show()
  }
  actAs()
  page.load()
  for (const session of [1, 2]) {
    actAs(USER_AUTH.VISTOR, 'visitor')
    expect(push).toHaveBeenCalledTimes(session)
    closeLogin()
    expect(back).toHaveBeenCalledTimes(session * timesLeft)
    actAs()
  }
  expect(load).toHaveBeenCalledTimes(1)
})

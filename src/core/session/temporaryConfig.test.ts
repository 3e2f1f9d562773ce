/*
 * Checks what a user gets back after a reload, both before and after she is restored. The setup
 * plays a first run in which "a" leaves a value and the page is hidden; start() in a test is then
 * the reload, with fresh modules.
 */
import { beforeEach, expect, it, vi } from 'vitest'

/** A new run of the app, up to the moment when its user is back. On this phone that's "a". */
async function start() {
  vi.resetModules()
  const { commitTemporaryConfig, getTemporaryConfig, take } = await import('./temporaryConfig')
  const { userInfo } = await import('./userInfo')
  return {
    restore: (uid = 'a') => userInfo.commit('restoreLocal', { currUsr: uid, users: [{ uid, token: 'token-2' }] }),
    leave: (value: string) => commitTemporaryConfig('lastStorePage', value),
    left: () => getTemporaryConfig('lastStorePage'),
    take: () => take('lastStorePage'),
  }
}

const hidePage = () => document.dispatchEvent(new Event('visibilitychange'))

beforeEach(async () => {
  sessionStorage.clear()
  localStorage.setItem('userInfo', JSON.stringify({ currUsr: 'a', users: [{ uid: 'a', token: 'token-2' }] }))
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)

  const before = await start()
  before.restore()
  before.leave('/a')
  hidePage()
})

it('keeps what was left over a reload, also over one that comes before the user is back', async () => {
  // Without a restore holder() falls back to left, which was filled while the module loaded.
  expect((await start()).left()).toBe('/a')
  hidePage()
  const last = await start()
  last.restore()
  expect(last.left()).toBe('/a')
})

it('gives it to nobody else', async () => {
  const { restore, left } = await start()
  // The uid in left is "a", so the watcher hands nothing to "b" and drops left.
  restore('b')
  expect(left()).toBeNull()
})

it('never gives again what a screen has taken before the user was back', async () => {
  const { restore, left, take } = await start()
  expect(take()).toBe('/a')
  // take() has set the key to null inside left, and the restore hands over that same object, so
  // '/a' can't return.
  restore()
  expect(left()).toBeNull()
})

/*
 * Plays three runs of the app in a row to check that a value comes back after two reloads, and
 * only to the user who left it. Each start() loads the modules anew, so their memory carries
 * nothing over.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { text } from '@/kit/check'

/** A new run of the app, up to the moment when its user is back */
async function start() {
  vi.resetModules()
  const { keepTemporary } = await import('./keepTemporary')
  const { commitTemporaryConfig, getTemporaryConfig } = await import('./temporaryConfig')
  const { markUserRestored, userInfo } = await import('./userInfo')
  keepTemporary('lastStorePage', text)
  async function restore(uid: string) {
    userInfo.commit('restoreLocal', { currUsr: uid, users: [{ uid, token: 'token-2' }] })
    markUserRestored()
    // keepTemporary puts the value back in a callback on userRestored, which runs as a microtask;
    // without this wait left() would be read too early.
    await Promise.resolve()
  }
  return {
    restore,
    leave: (value: string) => commitTemporaryConfig('lastStorePage', value),
    left: () => getTemporaryConfig('lastStorePage'),
  }
}

const hidePage = () => document.dispatchEvent(new Event('visibilitychange'))

beforeEach(() => {
  sessionStorage.clear()
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
})

it.each([
  ['the same user', 'a', '/a'],
  ['nobody else', 'b', null],
])('keeps what was left for %s, also over a reload that comes before the user is back', async (_, user, expected) => {
  const first = await start()
  await first.restore('a')
  first.leave('/a')
  hidePage()
  await start()
  // Nobody was restored in this run, so isBack is still false and the kept value has to be passed
  // on as it came, with its user "a".
  hidePage()
  const last = await start()
  await last.restore(user)
  expect(last.left()).toBe(expected)
})

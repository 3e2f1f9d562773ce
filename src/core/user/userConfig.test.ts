/*
 * Exercises the user store through its mutations and reads back both the live state and what
 * reached storage. The two differ on purpose: some changes stay in memory until a later mutation
 * persists the whole state. The store keeps its state at module level, so each test imports a
 * fresh copy and starts from the placeholder user.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { readStoredUsers as stored } from './storedUser'

const push = vi.fn()
const topRoute = vi.fn(() => 'pages/my/my')
// The factory uses push and topRoute, which exist only because the store is imported later, in
// beforeEach. A static import of the store would run the factory before they are initialised.
vi.mock('@/kit/pages', () => ({ push, topRoute }))

let store: typeof import('./userConfig')

beforeEach(async () => {
  localStorage.clear()
  push.mockClear()
  // Storage is cleared before the new import, since the module reads the skin from it while
  // loading.
  vi.resetModules()
  store = await import('./userConfig')
  store.userInfo.commit('restoreLocal', {})
})

it('starts with a placeholder who is nobody', () => {
  expect(store.userInfo.getUid).toBe('0')
  expect(store.userInfo.getToken).toBe(store.EMPTY)
  // The placeholder's token has no dash and so reads as level 0, yet it is no visitor:
  // checkUserVistor also requires isLogin.
  expect([store.isLogin(), store.checkUserVistor(), store.checkUserAuth(1)]).toEqual([false, false, false])
})

describe('a login', () => {
  it('keeps what the user had and takes the new token', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'first-2' })
    store.commitTemporaryConfig('editBackUrl', '/a')
    store.userInfo.commit('onLogin', { uid: 'b', token: 'other-1' })
    // User b has a record of its own, so what a left is out of reach until a is current again.
    expect(store.getTemporaryConfig('editBackUrl')).toBeNull()
    store.userInfo.commit('onLogin', { uid: 'a', token: 'second-2' })
    expect(store.getTemporaryConfig('editBackUrl')).toBe('/a')
    expect(stored()).toMatchObject({
      currUsr: 'a',
      users: [{ uid: '0' }, { uid: 'a', token: 'second-2' }, { uid: 'b' }],
    })
  })

  it('with a broken token changes only who is current', () => {
    // Five characters, one below the minimum of six: onLogin sets currUsr and returns before it
    // adds a record or writes storage.
    store.userInfo.commit('onLogin', { uid: 'a', token: 'abc-2' })
    expect(store.userInfo.state).toMatchObject({ currUsr: 'a', users: [{ uid: '0' }] })
    expect(stored()).toEqual({})
  })

  it('can leave the storage as it is', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2', silentlyLogin: true })
    expect(store.userInfo.getToken).toBe('token-2')
    expect(stored()).toEqual({})
  })
})

it('stores what screens left only with the next change of the user', () => {
  store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
  store.commitTemporaryConfig('editBackUrl', '/a')
  expect(JSON.stringify(stored())).not.toContain('editBackUrl')
  store.updateCurUserToken('token-2')
  // An unchanged token returns before persisting, so the value is still only in memory. The newer
  // token then writes the whole state, temporary values included.
  expect(JSON.stringify(stored())).not.toContain('editBackUrl')
  store.updateCurUserToken('newer-2')
  expect(stored()).toMatchObject({ users: [{}, { token: 'newer-2', temporary: { editBackUrl: '/a' } }] })
})

it('forgets only the current user at logout', () => {
  store.commitTemporaryConfig('editBackUrl', '/a')
  store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
  store.userInfo.commit('onLogin', { uid: 'b', token: 'other-2' })
  store.logout()
  // Only b's record goes. The placeholder becomes current with its values emptied, so the /a left
  // before the first login is gone too.
  expect(stored()).toMatchObject({ currUsr: '0', users: [{ uid: '0', temporary: {} }, { uid: 'a' }] })
  expect(store.getTemporaryConfig('editBackUrl')).toBeNull()
})

it('restores users and skin, but not the review mode', () => {
  const users = [{ uid: 'a', token: 'token-1' }]
  const lastRun = { currUsr: 'a', users, skinStyle: 'dark', isIosReview: true }
  store.userInfo.commit('restoreLocal', lastRun)
  // restoreLocal never reads isIosReview from the stored data, so the stored true has no effect.
  expect(store.userInfo.state).toEqual({ currUsr: 'a', users, skinStyle: 'dark', isIosReview: false })
})

it.each(['text', 5, null, ['/a']])('keeps a user whose values were stored as %j, without them', (values) => {
  const users = [{ uid: 'a', token: 'token-2', temporary: values, configuration: values }]
  store.userInfo.commit('restoreLocal', { currUsr: 'a', users })
  store.commitTemporaryConfig('editBackUrl', '/a')
  expect(store.userInfo.getCurrentUserInfo).toEqual({ uid: 'a', token: 'token-2', temporary: { editBackUrl: '/a' } })
})

it.each([
  // token, level asked for, query of the login screen if it opens
  ['abcdef', 1, {}],
  ['abcde-', 1, {}],
  ['abcd-0', 2, { noThird: 1, firstOpen: 0 }],
  ['abcd-1', 1, null],
  ['abcd-1', 2, { isBindPhone: 1 }],
  ['a-b-c-2', 2, null],
])('a user with the token %s who needs level %i logs in with %j', (token, level, query) => {
  // The level is the number behind the last dash: a-b-c-2 gives 2, while abcde- gives an empty
  // text and so 0, the same as no dash at all.
  store.userInfo.commit('onLogin', { uid: 'a', token })
  expect(store.checkUserAuthAndJump(level)).toBe(query === null)
  expect(push.mock.calls).toEqual(query ? [['/pages/login/login', query]] : [])
})

it('opens no second login screen, and none for a token that tells no level', () => {
  // The x becomes NaN, which fails every level comparison and matches neither level that has a
  // login address, so nothing opens.
  store.userInfo.commit('onLogin', { uid: 'a', token: 'abcd-x' })
  expect(store.checkUserAuthAndJump(1)).toBe(false)
  store.userInfo.commit('onLogin', { uid: 'a', token: 'abcd-0' })
  topRoute.mockReturnValueOnce('pages/login/login')
  expect(store.checkUserAuthAndJump(2)).toBe(false)
  expect(push).not.toHaveBeenCalled()
})

/*
 * Checks the user store together with what reaches storage. Each test gets fresh modules and an
 * empty storage, and starts from the placeholder with uid '0'. Expectations on the store show the
 * state in memory, those on stored() what a next start would find; the two can differ, because
 * some changes stay in memory.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { readStoredUsers as stored } from './storedUser'

let store: typeof import('./userInfo') & typeof import('./temporaryConfig')

beforeEach(async () => {
  localStorage.clear()
  vi.resetModules()
  // Both modules are loaded after the reset, so that temporaryConfig works on the same userInfo as
  // the tests.
  store = { ...(await import('./userInfo')), ...(await import('./temporaryConfig')) }
  store.userInfo.commit('restoreLocal', {})
})

it('starts with a placeholder who is nobody', () => {
  expect(store.userInfo.getUid).toBe('0')
  expect(store.userInfo.getToken).toBe(store.EMPTY)
})

describe('a login', () => {
  it('keeps what the user had and takes the new token', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'first-2' })
    store.commitTemporaryConfig('editBackUrl', '/a')
    store.userInfo.commit('onLogin', { uid: 'b', token: 'other-1' })
    expect(store.getTemporaryConfig('editBackUrl')).toBeNull()
    store.userInfo.commit('onLogin', { uid: 'a', token: 'second-2' })
    expect(store.getTemporaryConfig('editBackUrl')).toBe('/a')
    // The second login of "a" changes its entry in place: it stays ahead of "b", and no double is
    // added.
    expect(stored()).toMatchObject({
      currUsr: 'a',
      users: [{ uid: '0' }, { uid: 'a', token: 'second-2' }, { uid: 'b' }],
    })
  })

  it('with a broken token changes only who is current', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'abc-2' })
    // toMatchObject compares the length of arrays, so a single entry means that "a" was not added,
    // though currUsr names it.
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
  // The same token again is no change, so nothing is written; the newer one below writes the entry
  // with what was left in it.
  store.updateCurUserToken('token-2')
  expect(JSON.stringify(stored())).not.toContain('editBackUrl')
  store.updateCurUserToken('newer-2')
  expect(stored()).toMatchObject({ users: [{}, { token: 'newer-2', temporary: { editBackUrl: '/a' } }] })
})

it('forgets only the current user at logout', () => {
  // This is left under the placeholder, before anybody logs in. The logout of "b" goes back to uid
  // '0', which must not bring the value back.
  store.commitTemporaryConfig('editBackUrl', '/a')
  store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
  store.userInfo.commit('onLogin', { uid: 'b', token: 'other-2' })
  store.logout()
  expect(stored()).toMatchObject({ currUsr: '0', users: [{ uid: '0', temporary: {} }, { uid: 'a' }] })
  expect(store.getTemporaryConfig('editBackUrl')).toBeNull()
})

it('has the placeholder after every logout, also of nobody, and of a user who was stored without one', () => {
  store.logout()
  expect(store.userInfo.getUid).toBe('0')
  // These stored users have no entry with uid '0', so the logout has to make one.
  store.userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'token-2' }] })
  store.logout()
  expect(store.userInfo.getUid).toBe('0')
})

it('restores users and skin, but not the review mode', () => {
  const users = [{ uid: 'a', token: 'token-1' }]
  const lastRun = { currUsr: 'a', users, skinStyle: 'dark', isIosReview: true }
  store.userInfo.commit('restoreLocal', lastRun)
  expect(store.userInfo.state).toEqual({ currUsr: 'a', users, skinStyle: 'dark', isIosReview: false })
})

it.each(['text', 5, null, ['/a']])('keeps a user whose values were stored as %j, without them', (values) => {
  const users = [{ uid: 'a', token: 'token-2', temporary: values, configuration: values }]
  store.userInfo.commit('restoreLocal', { currUsr: 'a', users })
  // commitTemporaryConfig assigns into the temporary that it finds. Had 'text' been kept, the key
  // would land on a String object instead of a plain one.
  store.commitTemporaryConfig('editBackUrl', '/a')
  expect(store.userInfo.getCurrentUserInfo).toEqual({ uid: 'a', token: 'token-2', temporary: { editBackUrl: '/a' } })
})

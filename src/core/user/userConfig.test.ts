import { beforeEach, describe, expect, it, vi } from 'vitest'
import { readStorage } from '@/kit/io/storage'

const push = vi.fn()
const topRoute = vi.fn(() => 'pages/my/my')
vi.mock('@/kit/pages', () => ({ push, topRoute }))

let store: typeof import('./userConfig')
const stored = () => readStorage<import('./userConfig').UserState>('userInfo')

beforeEach(async () => {
  localStorage.clear()
  push.mockClear()
  vi.resetModules()
  store = await import('./userConfig')
  store.userInfo.commit('restoreLocal', {})
})

it('starts with a placeholder who is nobody', () => {
  expect(store.userInfo.getUid).toBe('0')
  expect(store.userInfo.getToken).toBe(store.EMPTY)
  expect([store.isLogin(), store.checkUserVistor(), store.checkUserAuth(1)]).toEqual([false, false, false])
})

describe('a login', () => {
  it('keeps what the user had and takes the new token', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'first-2' })
    store.commitTemporaryConfig('address', { id: 1 })
    store.userInfo.commit('onLogin', { uid: 'b', token: 'other-1' })
    expect(store.getTemporaryConfig('address')).toBeNull()
    store.userInfo.commit('onLogin', { uid: 'a', token: 'second-2' })
    expect(store.getTemporaryConfig('address')).toEqual({ id: 1 })
    expect(stored()).toMatchObject({
      currUsr: 'a',
      users: [{ uid: '0' }, { uid: 'a', token: 'second-2' }, { uid: 'b' }],
    })
  })

  it('with a broken token changes only who is current', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'abc-2' })
    expect(store.userInfo.state).toMatchObject({ currUsr: 'a', users: [{ uid: '0' }] })
    expect(stored()).toBe('')
  })

  it('can leave the storage as it is', () => {
    store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2', silentlyLogin: true })
    expect(store.userInfo.getToken).toBe('token-2')
    expect(stored()).toBe('')
  })
})

it('stores what screens left only with the next change of the user', () => {
  store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
  store.commitTemporaryConfig('address', 1)
  expect(JSON.stringify(stored())).not.toContain('address')
  store.updateCurUserToken('token-2')
  expect(JSON.stringify(stored())).not.toContain('address')
  store.updateCurUserToken('newer-2')
  expect(stored()).toMatchObject({ users: [{}, { token: 'newer-2', temporary: { address: 1 } }] })
})

it('forgets only the current user at logout', () => {
  store.commitTemporaryConfig('address', 1)
  store.userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
  store.userInfo.commit('onLogin', { uid: 'b', token: 'other-2' })
  store.logout()
  expect(stored()).toMatchObject({ currUsr: '0', users: [{ uid: '0', temporary: {} }, { uid: 'a' }] })
  expect(store.getTemporaryConfig('address')).toBeNull()
})

it('restores users and skin, but not the review mode', () => {
  const users = [{ uid: 'a', token: 'token-1' }]
  store.userInfo.commit('restoreLocal', { currUsr: 'a', users, skinStyle: 'dark', isIosReview: true })
  expect(store.userInfo.state).toEqual({ currUsr: 'a', users, skinStyle: 'dark', isIosReview: false })
})

const LOGIN = '/pages/login/login'

it.each([
  // token, level asked for, page that opens
  ['abcdef', 1, LOGIN],
  ['abcde-', 1, LOGIN],
  ['abcd-0', 2, `${LOGIN}?noThird=1&firstOpen=0`],
  ['abcd-1', 1, null],
  ['abcd-1', 2, `${LOGIN}?isBindPhone=1`],
  ['a-b-c-2', 2, null],
])('a user with the token %s who needs level %i sees %s', (token, level, url) => {
  store.userInfo.commit('onLogin', { uid: 'a', token })
  expect(store.checkUserAuthAndJump(level)).toBe(url === null)
  expect(push.mock.lastCall?.[0] ?? null).toBe(url)
})

it('opens no second login screen, and none for a token that tells no level', () => {
  store.userInfo.commit('onLogin', { uid: 'a', token: 'abcd-x' })
  expect(store.checkUserAuthAndJump(1)).toBe(false)
  store.userInfo.commit('onLogin', { uid: 'a', token: 'abcd-0' })
  topRoute.mockReturnValueOnce('pages/login/login')
  expect(store.checkUserAuthAndJump(2)).toBe(false)
  expect(push).not.toHaveBeenCalled()
})

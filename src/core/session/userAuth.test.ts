/*
 * Checks which login screen, if any, opens for a token and a needed level. The user store is the
 * real one, while the pages are mocked, so a push is only recorded.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { push, topRoute } from '@/kit/pages'
import { checkUserAuth, checkUserAuthAndJump, checkUserVistor, isLogin } from './userAuth'
import { userInfo } from './userInfo'

vi.mock('@/kit/pages')

beforeEach(() => {
  // Calls of push would otherwise add up over the tests, and the last one expects none.
  vi.mocked(push).mockClear()
  userInfo.commit('restoreLocal', {})
})

it('lets the placeholder of a first start do nothing', () => {
  expect([isLogin(), checkUserVistor(), checkUserAuth(1)]).toEqual([false, false, false])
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
  userInfo.commit('onLogin', { uid: 'a', token })
  expect(checkUserAuthAndJump(level)).toBe(query === null)
  // An empty query is truthy, so {} still expects a screen; only null stands for none.
  expect(vi.mocked(push).mock.calls).toEqual(query ? [['/pages/login/login', query]] : [])
})

it('opens no second login screen, and none for a token that tells no level', () => {
  userInfo.commit('onLogin', { uid: 'a', token: 'abcd-x' })
  expect(checkUserAuthAndJump(1)).toBe(false)
  userInfo.commit('onLogin', { uid: 'a', token: 'abcd-0' })
  // A visitor who needs level 2 does get a query, so here only the route keeps push from being
  // called.
  vi.mocked(topRoute).mockReturnValueOnce('pages/login/login')
  expect(checkUserAuthAndJump(2)).toBe(false)
  expect(push).not.toHaveBeenCalled()
})

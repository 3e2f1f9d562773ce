/*
 * Checks the addresses that the entry functions push, with the navigation mocked, and that
 * questions and answers lead to the login page when the user lacks a phone number.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/user/userConfig'
import { push } from '@/kit/pages'
import { parseCircle } from './circle'
import { onAnswer, onAsk, onThread, onVideo } from './publishEntry'

vi.mock('@/kit/pages')

// `void` matters: a function returned from `beforeEach` would be run as its cleanup, and
// `mockClear` returns the mock.
beforeEach(() => void vi.mocked(push).mockClear())
const signIn = (level: number) => userInfo.commit('onLogin', { uid: '1', token: `token-${level}` })
const opened = () => vi.mocked(push).mock.lastCall?.[0]

const circle = ['c1', 'STEM&科学', 'a1']

it('opens the editors with the circle, whatever its name', async () => {
  signIn(2)
  await onThread(1, circle)
  const query = new URLSearchParams(opened()?.split('?')[1])
  expect(Object.fromEntries(query)).toMatchObject({ editorType: '0', isNeedNavigateBack: '1' })
  // The "&" arrives as a full-width "＆", so the name does not break the query apart.
  expect(parseCircle(query.get('circleFromApp')!)).toEqual({ id: 'c1', name: 'STEM＆科学', appId: 'a1' })

  await onVideo()
  expect(opened()).toBe('/community/video/select-video?circleFromApp=')
  await onAsk(true)
  expect(opened()).toBe('/community/post/post?editorType=1&isNeedNavigateBack=1&circleFromApp=')
})

it('asks and answers only with a phone number', async () => {
  signIn(0)
  await onAsk(false)
  await onAnswer('q1')
  // Both calls must end at the login page, whose query is cut off here.
  expect(vi.mocked(push).mock.calls.map(([url]) => url.split('?')[0])).toEqual(Array(2).fill('/pages/login/login'))
})

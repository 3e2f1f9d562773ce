/*
 * Stores push messages, calls pushUrl and compares the pages it pushes and what stays in storage.
 * The page kit is mocked, while storage, user state and the query writer are real.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { writeStorage } from '@/kit/io/storage'
import { push } from '@/kit/pages'
import { writeQuery } from '@/kit/pages/address'
import { push_notify_info_type as kind, pushContentDetail as post } from './enums'
import { pushUrl } from './pushRoutes'

vi.mock('@/kit/pages')

/**
 * Joins route and query as an address, so one expected string covers both.
 */
const opened = () => vi.mocked(push).mock.calls.map(([route, query = {}]) => `${route}?${writeQuery(query)}`)
/**
 * Reads the raw entry. A cleared message is the stored text "null", since a missing key would make
 * JSON.parse throw on ''.
 */
const stored = () => JSON.parse(localStorage.getItem('payload') ?? '')

beforeEach(() => {
  vi.clearAllMocks()
})

it.each([
  [kind.new_fans, [], '/mine/focus_fans?uid=a%2Fb&isFocus=0'],
  [kind.collect, [], '/mine/news-notify/news_box?tabType=10'],
  [kind.new_answer, ['q1', 'a1'], '/community/faqs/answer-detail/answer-detail?questionId=q1&answerId=a1'],
  [kind.focus_user_post, [post.diary, 'b1', 'd1'], '/pages/index/news/news?bid=b1&id=d1&form=diary'],
  [
    kind.focus_user_post,
    [post.answer, 'q1', 'a1'],
    '/community/faqs/answer-detail/answer-detail?questionId=q1&answerId=a1',
  ],
  [kind.order_tuikuan, ['o1'], '/mine/order/order-detail/order-detail?orderId=o1'],
])('opens what a push message of kind %i is about, once', (sub_type, list, route) => {
  userInfo.commit('onLogin', { uid: 'a/b', token: 'token-2' })
  writeStorage('payload', { sub_type, list })
  pushUrl()
  // The first call has cleared the message, so this one must add no page.
  pushUrl()
  expect(opened()).toEqual([route])
})

// The last message names a property that every plain object inherits; the number check on sub_type
// keeps it from being looked up among the openers.
it.each(['"text"', `{"sub_type":${kind.order_fahuo},"list":5}`, '{"sub_type":"constructor"}'])(
  'opens nothing for the stored message %s',
  (payload) => {
    localStorage.setItem('payload', payload)
    pushUrl()
    expect(push).not.toHaveBeenCalled()
  },
)

// The message is cleared before its post kind is looked up, so 99 as a post is lost, while 99 as
// sub_type stops earlier.
it('drops an unknown kind of post and keeps an unknown kind of message', () => {
  writeStorage('payload', { sub_type: kind.focus_user_post, list: [99, 'x'] })
  pushUrl()
  expect(stored()).toBeNull()
  writeStorage('payload', { sub_type: 99, list: [] })
  pushUrl()
  expect(stored()).toMatchObject({ sub_type: 99 })
  expect(push).not.toHaveBeenCalled()
})

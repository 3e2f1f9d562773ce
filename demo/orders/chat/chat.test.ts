/*
 * Checks the chat from the buyer's and the staff's side: who may call what, how pages hold still,
 * when the demo answers and how long a message can be recalled. The clock is real until a test
 * calls `wait`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'

const STAFF = '13800000004'

afterEach(() => {
  vi.useRealTimers()
  forgetEverything()
})

const history = async (token: string, anchor = '', uid = '') =>
  (await send('shopMessageHistory', { anchor, ts: '', uid }, token)).body
const say = (token: string, content: string, is_picture = 0) =>
  send('shopSendMessage', { content, is_picture, uid: '' }, token)

/**
 * Counts from the current date, faked or not, so waits add up. From then on the date stands still.
 */
function wait(seconds: number) {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + seconds * 1000 })
}

test("a buyer reaches neither the staff's commands nor another's conversation or order", async () => {
  const token = await signIn('13800000007')
  const replies = await Promise.all([
    send('appShopMessageList', { anchor: '', skip_readed: 0 }, token),
    send('appShopMessageHistory', { anchor: '', ts: '', uid: '10001' }, token),
    send('appShopSendMessage', { content: '嗨', is_picture: 0, uid: '10001' }, token),
    send('appShopMessageRevert', { chat_id: '10001-2' }, token),
    send('appShopBlackList', { uid: '10001', is_black: 1 }, token),
    send('appShopOrderList', { anchor: '', page_size: 10, uid: '10001' }, token),
  ])
  // One code in the set means that all six commands refused alike.
  expect(new Set(replies.map(({ retcode }) => retcode))).toEqual(new Set([errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW]))
  // The command goes by the signed-in user, so the foreign uid has no effect and the buyer sees an
  // empty history.
  expect((await history(token, '', '10001')).message_list).toEqual([])
  expect((await say(token, '8600152002', 5)).retcode).toBe(errorCode.ERR_NOT_MY_THING)
})

test('a new message shifts no page', async () => {
  const token = await signIn(PARENT)
  // This buyer is seeded with over forty messages, so an older page exists behind the first 20.
  const { anchor } = await history(token)
  const before = await history(token, anchor)
  await say(token, '在吗')
  expect(await history(token, anchor)).toEqual(before)
})

test('the demo answers only while the staff are away', async () => {
  const token = await signIn(PARENT)
  const isAnswered = async () => {
    await say(token, '在吗')
    wait(3)
    return (await history(token)).message_list[0]?.is_edit === 1
  }
  expect(await isAnswered()).toBe(true)
  // A single call by the staff keeps the demo quiet for the next 120 seconds.
  await send('heartBeat', {}, await signIn(STAFF))
  expect(await isAnswered()).toBe(false)
})

test.each([
  [120, ''],
  [121, '说错了'],
])('after %i s a recall leaves "%s"', async (seconds, content) => {
  // Stops the date before anything is sent, so that the message's age is exactly the seconds
  // waited.
  wait(0)
  const [buyer, staff] = [await signIn(PARENT), await signIn(STAFF)]
  await send('appShopSendMessage', { content: '说错了', is_picture: 0, uid: '10001' }, staff)
  const newest = async () => (await history(buyer)).message_list[0]!
  wait(seconds)
  await send('appShopMessageRevert', { chat_id: (await newest()).id }, staff)
  expect((await newest()).content).toBe(content)
})

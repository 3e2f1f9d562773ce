/*
 * Sends the child commands through the demo's test client, checks the reply codes and reads the
 * lists back to see what was stored. Each test starts from a cleared store and a new sign-in. The
 * helpers read the shared `token` when they are called, so a test that assigns another one
 * switches the parent for them too.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

let token = ''
const children = async () => (await send('toolsBadyList', {}, token)).body.children
/**
 * The edit command takes its id as text, so the id is turned into a string and the whole child can
 * be sent back.
 */
const firstChild = async () => {
  const child = (await children())[0]!
  return { ...child, id: String(child.id) }
}

beforeEach(async () => {
  forgetEverything()
  token = await signIn(PARENT)
})

test('nobody changes, deletes or measures the child of another', async () => {
  const child = await firstChild()
  const stranger = await signIn('13800000003')
  // All five commands look the child up among the stranger's own children, so each ends there with
  // the same code.
  const replies = await Promise.all([
    send('toolsBadyEdit', child, stranger),
    send('toolsBadyRemove', { id: child.id }, stranger),
    send('toolsBabySetDefault', { child_id: child.id, is_default: false }, stranger),
    send('setChildHeight', { child_id: child.id, height: [] }, stranger),
    send('setChildWeight', { child_id: child.id, weight: [] }, stranger),
  ])
  expect(replies.map(({ retcode }) => retcode)).toEqual(Array(5).fill(errorCode.ERR_NOT_MY_THING))
})

test.each([
  [{ nickname: '谷雨' }, errorCode.ERR_DOUBLE_NAME],
  [{ nickname: '违禁词' }, errorCode.ERR_WEIXIN_CONTENT_SECURITY],
  [{ sex: 3 }, errorCode.ERR_MSG_PARAM],
  [{ stage: '博士' }, errorCode.ERR_MSG_PARAM],
])('the change %j is refused with %i', async (change, code) => {
  const child = await firstChild()
  expect((await send('toolsBadyEdit', { ...child, ...change }, token)).retcode).toBe(code)
  // The checks run before any field is written, so a refused change leaves the child as it was.
  expect(await firstChild()).toEqual(child)
})

test('a new child is not the default, but the next one becomes it when the default is deleted', async () => {
  const child = await firstChild()
  // Without an id the command adds a child, and as there are siblings already, it does not become
  // the default.
  await send('toolsBadyEdit', { ...child, id: '', nickname: '小雪' }, token)
  await send('toolsBadyRemove', { id: child.id }, token)
  expect(await children()).toMatchObject([
    { nickname: '谷雨', is_default: true },
    { nickname: '小雪', is_default: false },
  ])
})

test('of five children the default one keeps its place, since the app lists them from the last to the first', async () => {
  token = await signIn('13800000007')
  const before = await children()
  await send('toolsBabySetDefault', { child_id: before.at(-1)!.id, is_default: true }, token)
  // With five children only the flags change, so the order stays and the last one, at place 4, is
  // the default.
  expect(await children()).toEqual(before.map((child, place) => ({ ...child, is_default: place === 4 })))
})

test('a list of measurements is replaced whole and sorted, unless a value is out of range', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { id } = await firstChild()
  // The text '99.' passes because it converts to 99, and it is stored as text, just as sent.
  const [older, newer] = [
    { date: 1, height: '99.' },
    { date: 2, height: 101 },
  ]
  await send('setChildHeight', { child_id: id, height: [older, newer] }, token)
  // The upper limit is exclusive, so 300 is refused and the list stored before it stays.
  await send('setChildHeight', { child_id: id, height: [{ date: 3, height: 300 }] }, token)
  expect((await send('childHeightList', {}, token)).body.child_list[0]?.height).toEqual([newer, older])
  // Replacing the heights leaves the eight weights from the seed alone.
  expect((await send('childWeightList', {}, token)).body.child_list[0]?.weight).toHaveLength(8)
})

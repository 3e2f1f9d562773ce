// @vitest-environment node
import { beforeEach, expect, it, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eNewsType } from '../../src/core/user/enums.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { bannedUntil } from '../distributor/members.ts'
import { ordersOf } from '../orders/orders.ts'
import { noticesOf } from '../people/notices/store.ts'
import { server } from './server.ts'
import { send } from './testClient.ts'

/**
 * Any plain command would do: it shows whether the trouble strikes. A status of 500 makes `send`
 * reject, while a refusal arrives as a `retcode`.
 */
const areasCode = async () => (await send('getAreaData', {})).retcode

// The reset ends all trouble as well as emptying the stores, so a switch left on by one test can't
// disturb the next.
beforeEach(async () => {
  await server.request('/demo/reset')
  return () => vi.useRealTimers()
})

// The counter falls from 1 to 0 with the first request, so the second one passes.
it('fails as often as a test asks for', async () => {
  await server.request('/demo/fail?times=1')
  await expect(areasCode()).rejects.toThrow()
  expect(await areasCode()).toBe(errorCode.OK)
})

// Refusals are kept by the path of the command, so `getMyAreaTags` passes and uses up none of the
// two. A misspelt command is answered with 400, since its refusal would otherwise never strike and
// the test would not learn why.
it('refuses the named command with the given code, as often as asked for', async () => {
  await server.request('/demo/refuse?command=getAreaData&code=11003&times=2')
  expect((await send('getMyAreaTags', { type: 0 })).retcode).toBe(errorCode.OK)
  expect([await areasCode(), await areasCode(), await areasCode()]).toEqual([11003, 11003, errorCode.OK])
  expect((await server.request('/demo/refuse?command=getAreaDta&code=3')).status).toBe(400)
})

// The slow request must not hold up the others, so a command is answered while it waits. At 99 ms
// it is still waiting, and the last millisecond lets it through.
it('slows down only the path that it is given', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await server.request('/demo/slow?ms=100&path=ver_check')
  const arrived = vi.fn()
  const late = Promise.resolve(server.request('/ver_check')).then(arrived)
  expect(await areasCode()).toBe(errorCode.OK)
  await vi.advanceTimersByTimeAsync(99)
  expect(arrived).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  await late
})

it.each([
  ['a distributor who is banned', '10003', 'phone=13800000003&on=1', true],
  ['a distributor whose ban is lifted', '10010', 'phone=13800000010&on=0', false],
  ['a banned user who is no distributor', '10012', 'phone=13800000012&on=1', false],
])('tells the end of a ban only to whom it concerns: %s', async (_, uid, query, isTold) => {
  await areasCode()
  const notices = () => noticesOf(uid, eNewsType.distribution).map(({ facts }) => facts)
  const before = notices()
  expect((await server.request(`/demo/ban?${query}`)).ok).toBe(true)
  // A new notice stands before the older ones. `toMatchObject` also compares the length of arrays,
  // so with nothing in `told` the test proves that no notice was added.
  const told = isTold ? [{ parame_list: ['fenxiao_forbidden_tip1', bannedUntil(uid)] }] : []
  expect(notices()).toMatchObject([...told, ...before])
})

// The user's seed data has to include an order that waits to be shipped. The switch and the
// command after it may both look for news, yet the order may be told of just once.
it('tells once of an order that is shipped by hand before the first command', async () => {
  const { order_id } = ordersOf('10001').find(({ progress }) => progress === eOrderProgress.toShip)!
  expect((await server.request(`/demo/order?id=${order_id}&to=ship`)).ok).toBe(true)
  await areasCode()
  expect(noticesOf('10001', eNewsType.order).filter(({ facts }) => facts.order_id === order_id)).toHaveLength(1)
})

it.each<[Record<string, string>, number]>([
  [{ Origin: 'http://localhost', 'Sec-Fetch-Site': 'same-origin' }, 200],
  [{ Referer: 'http://localhost/' }, 200],
  [{ Origin: 'http://localhost:8080' }, 403],
  [{ Referer: 'http://localhost.example/' }, 403],
  [{ 'Sec-Fetch-Site': 'cross-site' }, 403],
])('answers a switch that comes with %j with status %i', async (headers, status) => {
  expect((await server.request('/demo/down?on=1', { headers })).status).toBe(status)
  // An accepted switch has taken the server down, so this request fails; after a 403 the server
  // must still be up.
  expect((await server.request('/ver_check')).ok).toBe(status === 403)
})

// The films are mounted ahead of the switches, although their path also begins with `/demo`, so
// the check of the origin doesn't reach them.
it('leaves the servers and the films open to other origins', async () => {
  const headers = { Origin: 'http://app.example', 'Sec-Fetch-Site': 'cross-site' }
  for (const path of ['/ver_check', '/demo/video/fever.webm']) {
    const response = await server.request(path, { headers })
    expect([response.status, response.headers.get('Access-Control-Allow-Origin')]).toEqual([200, '*'])
  }
})

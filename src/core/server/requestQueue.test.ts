import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/user/userConfig'
import { fakeServer } from '@/testing/fakeServer'
import { onInvalidToken, sendRequestPromise } from './requestQueue'
import type { ServerReply } from './serverReply'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

/** An answer that the test gives when it likes */
function pending() {
  let resolve = (_: ServerReply) => {}
  const promise = new Promise<ServerReply>((done) => {
    resolve = done
  })
  return { answer: () => promise, resolve }
}

const settle = () => vi.advanceTimersByTimeAsync(0)
const send = (path: string) => sendRequestPromise(path, {})

beforeEach(() => {
  vi.useFakeTimers()
  userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'token-2' }] })
})

it('sends one command after the other and answers in that order', async () => {
  const first = pending()
  const arrived = fakeServer({ first: first.answer })
  const answered: string[] = []
  const commands = ['first', 'second', 'third'].map(async (path) => {
    await send(path)
    answered.push(path)
    if (path === 'first') await send('reaction')
  })
  await settle()
  expect(arrived).toEqual([['first', 'token-2', {}]])
  first.resolve({ retcode: 5 })
  await Promise.all(commands)
  expect(arrived.map(([path]) => path)).toEqual(['first', 'second', 'third', 'reaction'])
  expect(answered).toEqual(['first', 'second', 'third'])
})

it('signs the next command with the token that a success hands out', async () => {
  const arrived = fakeServer({
    refused: () => ({ retcode: 5, token: 'wrong-2' }),
    renewed: () => ({ retcode: 0, token: 'newer-2' }),
  })
  await Promise.all(['refused', 'renewed', 'next'].map(send))
  expect(arrived.map(([, token]) => token)).toEqual(['token-2', 'token-2', 'newer-2'])
})

it.each([3, 11003])('after code %i answers at once, and sends the rest when a new user is there', async (retcode) => {
  const visitor = pending()
  const arrived = fakeServer({ refused: () => ({ retcode }), register: visitor.answer })
  onInvalidToken(async () => {
    userInfo.commit('logout')
    await visitor.answer()
    userInfo.commit('onLogin', { uid: 'v', token: 'visitor-0' })
  })
  const [refused, ...rest] = ['refused', 'second', 'third'].map(send)
  expect((await refused!).data.retcode).toBe(retcode)
  await settle()
  expect(arrived).toHaveLength(1)
  visitor.resolve({ retcode: 0 })
  await Promise.all(rest)
  expect(arrived.slice(1)).toEqual([
    ['second', 'visitor-0', {}],
    ['third', 'visitor-0', {}],
  ])
})

it.each([{ retcode: 3 }, { retcode: 0, token: 'foreign-2' }])(
  'leaves a user alone who came after the command was sent (%j)',
  async (reply) => {
    const renewUser = vi.fn()
    onInvalidToken(renewUser)
    userInfo.commit('restoreLocal', {})
    const early = pending()
    const arrived = fakeServer({ early: early.answer })
    const response = send('early')
    await settle()
    userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
    early.resolve(reply)
    await response
    expect(arrived[0]?.[1]).toBe('empty')
    expect(userInfo.getToken).toBe('token-2')
    expect(renewUser).not.toHaveBeenCalled()
  },
)

it('goes on after a command that found no network', async () => {
  const arrived = fakeServer({ offline: () => Promise.reject({ errMsg: 'offline' }) })
  const offline = send('offline')
  const next = send('next')
  await expect(offline).rejects.toEqual({ errMsg: 'offline' })
  await next
  expect(arrived.at(-1)?.[0]).toBe('next')
})

it('sends nothing for data that has no signature, and goes on', async () => {
  const arrived = fakeServer({})
  const broken = sendRequestPromise('broken', { id: null })
  const next = send('next')
  await expect(broken).rejects.toThrow('null')
  await next
  expect(arrived.map(([path]) => path)).toEqual(['next'])
})

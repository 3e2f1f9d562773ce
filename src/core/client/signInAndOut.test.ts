/*
 * Follows what happens around sessions that are lost or can't be had: registering a visitor,
 * loading the pages anew for the new user, and keeping the former user's actions from going out
 * under another one. Timers are faked, so retries and pauses run only as far as a test advances
 * them. The stack is mocked with a single open page.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { onUser } from '@/core/session/currentUser'
import { userInfo } from '@/core/session/userInfo'
import { stack } from '@/kit/pages'
import { fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs, toastText } from '@/testing/user'
import { errorCode, requestBody, submit } from './requests'
import { registerVisitor } from './signInAndOut'

const page = { id: 1, route: 'pages/my/my' as const, options: {}, reload() {} }
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn(), stack: vi.fn() }))

beforeEach(() => {
  vi.mocked(stack).mockReturnValue([page])
  vi.useFakeTimers()
  localStorage.clear()
})

it('pages load for nobody when no visitor could be registered, and again once one is', async () => {
  const server = fakeServer({ userVisitorReg: offline, cmdOpenAppFirst: {} })
  userInfo.commit('restoreLocal', {})
  const users: unknown[] = []
  effectScope().run(() => onUser(() => users.push(userInfo.getUid)))
  await registerVisitor()
  // The pages are told of uid '0' even though the registration failed, so they don't wait for it.
  expect(users).toEqual(['0'])

  server.answer({ userVisitorReg: { uid: 'v', token: 'visitor-0' } })
  // Nothing calls registerVisitor again; the retry comes by itself within these five seconds.
  await vi.advanceTimersByTimeAsync(5000)
  expect(users).toEqual(['0', 'v'])
})

it('a server that knows no session is neither flooded with visitors nor with their commands', async () => {
  let visitors = 0
  const userVisitorReg = () => ({ uid: `v${++visitors}`, token: `visitor${visitors}-0` })
  const server = fakeServer({ userVisitorReg, cmdOpenAppFirst: {}, myInfo: () => refusal(11003) })
  // As the screens do, which load anew for each user.
  const COMMANDS = 10
  // Every new visitor makes the screens ask ten times more, and each refusal can call for another
  // visitor, so without a brake the loop would feed itself.
  registerEvent(eEventType.LOGIN_SUCCESS, () => {
    for (let i = 0; i < COMMANDS; i++) void requestBody('myInfo', { author_id: '' })
  })

  actAs()
  void requestBody('myInfo', { author_id: '' })
  await vi.advanceTimersByTimeAsync(20_000)
  expect(visitors).toBeLessThan(7)
  // One full round of ten commands would already break this bound.
  expect(server.sent('myInfo').length).toBeLessThan(7)

  const [before, visitorsBefore] = [server.sent('myInfo').length, visitors]
  server.answer({ myInfo: {} })
  await vi.advanceTimersByTimeAsync(60_000)
  // Once the server answers, one more visitor is enough, and just its own ten commands go out,
  // with none left over from the visitors before.
  expect([visitors - visitorsBefore, server.sent('myInfo').length - before]).toEqual([1, COMMANDS])
})

it('what a user did goes out as her or not at all, and a page that was hers asks for the login', async () => {
  const tag = { type: 1, id: 'a' }
  const refused = pending<ReturnType<typeof refusal>>()
  const server = fakeServer({
    userVisitorReg: { uid: 'v', token: 'visitor-0' },
    cmdOpenAppFirst: {},
    setMyAreaTag: refused.answer,
    myInfo: {},
    getMyAreaTags: {},
  })
  vi.setSystemTime(Date.now() + 3_600_000) // the visitor of the test before has lived for long enough
  actAs()
  const waiting = [submit('setMyAreaTag', tag), submit('setMyAreaTag', tag), requestBody('getMyAreaTags', { type: 1 })]
  // This lets the first change leave, so that its refusal finds the other two commands still
  // waiting.
  await vi.advanceTimersByTimeAsync(0)
  refused.resolve(refusal(errorCode.ERR_USER_TOKEN_EXPIRED))
  await Promise.all(waiting)
  const sent = server.arrived.filter(({ name }) => /AreaTag/.test(name)).map(({ name, token }) => [name, token])
  // The second change was the former user's and never leaves, while the read belongs to nobody and
  // goes out with the visitor's token.
  expect(sent).toEqual([
    ['setMyAreaTag', 'token-2'],
    ['getMyAreaTags', 'visitor-0'],
  ])
  expect(toastText()).toBe('登录已失效，请重新登录')

  // The open page is still the one that she used, so the action is stopped before it is sent and
  // the login opens.
  await submit('setMyAreaTag', tag)
  expect([server.sent('setMyAreaTag').length, openedPages()]).toEqual([
    1,
    [expect.stringContaining('/pages/login/login')],
  ])
  // The copy has the same id and route but is another object, which is enough to count as a new
  // page.
  vi.mocked(stack).mockReturnValue([{ ...page }])
  server.answer({ setMyAreaTag: {} })
  expect(await submit('setMyAreaTag', tag), 'a page that she never saw is the visitor’s').toEqual({})
})

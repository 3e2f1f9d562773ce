/*
 * Drives visitor registration on fake timers against a server that is offline or refuses sessions.
 * The first case shows that pages load once for the placeholder and again for the late visitor;
 * the second shows that refusals, new visitors and reloading screens don't feed each other without
 * limit.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { eEventType, registerEvent } from '@/core/app/customEvent'
import { requestBody } from '@/core/server/client'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { onUser } from './currentUser'
import { registerVisitor } from './session'
import { userInfo } from './userInfo'

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
})

it('pages load for nobody when no visitor could be registered, and again once one is', async () => {
  const server = fakeServer({ userVisitorReg: offline, cmdOpenAppFirst: {} })
  userInfo.commit('restoreLocal', {})
  const users: unknown[] = []
  effectScope().run(() => onUser(() => users.push(userInfo.getUid)))
  await registerVisitor()
  // Uid 0 is the placeholder: the listener has run although nobody is registered.
  expect(users).toEqual(['0'])

  server.answer({ userVisitorReg: { uid: 'v', token: 'visitor-0' } })
  await vi.advanceTimersByTimeAsync(5000)
  expect(users).toEqual(['0', 'v'])
})

it('a server that knows no session is neither flooded with visitors nor with their commands', async () => {
  let visitors = 0
  const userVisitorReg = () => ({ uid: `v${++visitors}`, token: `visitor${visitors}-0` })
  const server = fakeServer({ userVisitorReg, cmdOpenAppFirst: {}, myInfo: () => refusal(11003) })
  // As the screens do, which load anew for each user.
  const COMMANDS = 10
  registerEvent(eEventType.LOGIN_SUCCESS, () => {
    // Each login sends ten commands, and each refusal can call for another visitor, so an
    // unlimited loop would pass the bounds below quickly.
    for (let i = 0; i < COMMANDS; i++) void requestBody('myInfo', { author_id: '' })
  })

  actAs()
  void requestBody('myInfo', { author_id: '' })
  await vi.advanceTimersByTimeAsync(20_000)
  expect(visitors).toBeLessThan(7)
  expect(server.sent('myInfo').length).toBeLessThan(7)

  // Counted from here, recovery must cost exactly one more visitor and that visitor's ten
  // commands.
  const [before, visitorsBefore] = [server.sent('myInfo').length, visitors]
  server.answer({ myInfo: {} })
  await vi.advanceTimersByTimeAsync(60_000)
  expect([visitors - visitorsBefore, server.sent('myInfo').length - before]).toEqual([1, COMMANDS])
})

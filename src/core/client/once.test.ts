/*
 * Checks that an action which can be done only once ends as done when the server refuses a repeat
 * of it. A fake server loses or refuses the request, and the tests look at what submitOnce or
 * sendOnce answers and at the toast. The lost tries are remembered in the module under test, not
 * per test.
 */
import { beforeEach, expect, it } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { sendOnce, submitOnce } from './once'

const EXPIRED = '验证码已过期，请重新发送'
const once = { codes: [errorCode.ERR_VERIFY_CODE_EXPIRED] }
let invited = 0

beforeEach(() => {
  actAs()
  // The number becomes part of the uid, and so of the key under which a lost try is remembered.
  invited++ // what was tried before is remembered for as long as the app runs
})

it.each<[string, { uid: string }, number, boolean, string]>([
  ['ends as the first try, whose reply was lost', { uid: 'u' }, errorCode.ERR_VERIFY_CODE_EXPIRED, true, ''],
  ['is told when only something else was tried', { uid: 'other' }, errorCode.ERR_VERIFY_CODE_EXPIRED, false, EXPIRED],
  ['is told when it has another reason', { uid: 'u' }, errorCode.ERR_MSG_PARAM, false, '操作失败，请重试'],
])('a refusal that may mean "done already" %s', async (_, { uid }, code, isDone, message) => {
  const server = fakeServer({ cmdShopInviteBecomeDis: offline })
  expect(await submitOnce('cmdShopInviteBecomeDis', { uid: `u${invited}` }, once)).toBe(false)
  actAs()
  server.answer({ cmdShopInviteBecomeDis: refusal(code) })
  // With 'u' the key equals that of the lost try, so the expired code counts as done; 'other'
  // makes a new key.
  expect(await submitOnce('cmdShopInviteBecomeDis', { uid: `${uid}${invited}` }, once)).toBe(isDone)
  expect(toastText()).toBe(message)
})

it("takes nobody else's try for the user's own, nor one that was answered", async () => {
  const server = fakeServer({ cmdShopInviteBecomeDis: offline })
  const invite = () => submitOnce('cmdShopInviteBecomeDis', { uid: `u${invited}` }, once)
  await invite()
  server.answer({ cmdShopInviteBecomeDis: refusal(once.codes[0]!) })
  actAs(2, 'another')
  expect(await invite()).toBe(false)
  actAs()
  // The first success removes the remembered try, so the same refusal counts as a refusal again.
  expect([await invite(), await invite()]).toEqual([true, false])
})

it.each([
  ['done', { cd: 60 }, { retcode: 0, body: { cd: 60 } }, ''],
  ['not done', undefined, { retcode: errorCode.ERR_VERIFY_CODE_EXPIRED }, EXPIRED],
])('asks what shows the truth, if there is such a thing: %s', async (_, outcome, reply, message) => {
  fakeServer({ cmdShopInviteBecomeDis: refusal(errorCode.ERR_VERIFY_CODE_EXPIRED) })
  const findOutcome = async () => outcome
  expect(await sendOnce('cmdShopInviteBecomeDis', { uid: 'u' }, { ...once, always: true, findOutcome })).toEqual(reply)
  expect(toastText()).toBe(message)
})

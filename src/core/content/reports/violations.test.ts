/*
 * Checks what the user is told after a report or a feedback, which share one request and differ in
 * their thanks. Failures are answered by the fake server and must lead to the same message for
 * both. The remaining cases cover refused wording and a visitor who lacks the right to report.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { articleClass, eOperationType } from '../enums'
import { reportViolation, sendFeedback } from './violations'

// Replaced so that the way to the login can be read from the calls without opening a page.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

beforeEach(() => actAs())

test('a report and a feedback are each thanked for in their own words', async () => {
  fakeServer({ reportViolation: {} })
  expect(await reportViolation(articleClass.thread, 't1', 0, '广告')).toBe(true)
  expect(toastText()).toBe('举报成功')
  await sendFeedback(eOperationType.dislike, articleClass.thread, 't1')
  expect(toastText()).toBe('好的，会为您减少这类内容')
})

test.each([
  ['操作失败，请重试', refusal(99)],
  ['登录已失效，请重新登录', refusal(errorCode.ERR_MSG_INVALID_USER)],
  ['登录已失效，请重新登录', refusal(errorCode.ERR_USER_TOKEN_EXPIRED)],
  ['网络请求失败,请切换网络重试!', offline],
])('a failure says "%s"', async (message, answer) => {
  fakeServer({ reportViolation: answer, userVisitorReg: { uid: 'visitor', token: 'token-0' } })
  expect(await reportViolation(articleClass.thread, 't1', 7)).toBe(false)
  expect(toastText()).toBe(message)
  // Sets the user up anew, so that the feedback doesn't start from whatever the first failure did
  // to the session.
  actAs()
  await sendFeedback(eOperationType.pullBlack, articleClass.thread, 't1')
  expect(toastText()).toBe(message)
})

test('only words of the user are refused as inappropriate', async () => {
  fakeServer({ reportViolation: refusal(errorCode.ERR_WEIXIN_CONTENT_SECURITY) })
  // The fourth argument makes send pass the message about sensitive words to submit; with a reason
  // from the table alone it passes undefined.
  await reportViolation(articleClass.thread, 't1', 0, '骂人的话')
  expect(toastText()).toBe('内容里有不合适的文字或图片，请修改后再试')
})

test('a visitor who may not report is led to the login', async () => {
  fakeServer({ reportViolation: refusal(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW) })
  actAs(USER_AUTH.VISTOR)
  await reportViolation(articleClass.thread, 't1', 7)
  expect(vi.mocked(push).mock.lastCall?.[0]).toContain('/pages/login/login')
  expect(toastText()).toBe('')
})

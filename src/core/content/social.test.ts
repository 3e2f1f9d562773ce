/*
 * Checks the follow, collect, delete and report calls against a faked server client. `sendRequest`
 * is a mock that `answer` loads with a reply, so a test picks success or refusal by the retcode
 * and then looks at the result, the callback or the toast. The mocks are shared by the tests,
 * which is why each one starts from the same granted user and successful reply.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { command, sendRequest } from '@/core/server/client'
import { checkUserAuthAndJump } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'
import { collectOperate, deleMyArticle, focusUser, report, reportViolation } from './social'

vi.mock('@/core/server/client', async () => ({
  ...(await import('@/core/server/command')),
  sendRequest: vi.fn(),
  // An absent reply must count as a refusal here, because reportViolation passes undefined after a
  // rejected request.
  checkRsp: (reply?: { retcode: number }) => reply?.retcode === 0,
}))
vi.mock('@/core/user/userConfig', () => ({ checkUserAuthAndJump: vi.fn(), USER_AUTH: {} }))
vi.mock('@/kit/overlays', () => ({ toast: vi.fn() }))
vi.mock('@/core/format/text', () => ({ sensitiveWords: async () => '内容不合适' }))

const answer = (data: object) =>
  vi.mocked(sendRequest).mockResolvedValue({ data } as Awaited<ReturnType<typeof sendRequest>>)

beforeEach(() => {
  // This forgets the recorded calls, which the call counts below rely on; the next two lines
  // replace answers that an earlier test left behind.
  vi.clearAllMocks()
  vi.mocked(checkUserAuthAndJump).mockReturnValue(true)
  answer({ retcode: 0, body: { cur_state: 1 } })
})

test('a follow answers the new state, null when refused, nothing before a phone is bound', async () => {
  expect(await focusUser('u1', 1)).toBe(1)
  vi.spyOn(console, 'error').mockReturnValue()
  answer({ retcode: 5 })
  expect(await focusUser('u1', 1)).toBeNull()
  vi.mocked(checkUserAuthAndJump).mockReturnValue(false)
  expect(await focusUser('u1', 1)).toBeUndefined()
  // The third follow stopped at the phone check, so just the first two reached the server.
  expect(sendRequest).toHaveBeenCalledTimes(2)
})

test('a collect calls back only when it succeeded', async () => {
  const callback = vi.fn()
  await collectOperate('t1', 1, 1, callback)
  answer({ retcode: 5 })
  await collectOperate('t1', 1, 0, callback)
  expect(callback).toHaveBeenCalledExactlyOnceWith(1)
})

test.each([
  ['t1', command.DeleteMyThread, { id: 't1' }],
  ['s1', command.answerDel, { answer_id: 's1' }],
  ['d1', command.diaryBookDelete, { id: 'd1' }],
])('deleting %s sends %s', async (id, path, data) => {
  expect(await deleMyArticle(id)).toBe(true)
  expect(sendRequest).toHaveBeenCalledExactlyOnceWith(path, data)
  answer({ retcode: 5 })
  expect(await deleMyArticle(id)).toBe(false)
})

// The delete table has no entry for q, nor for the empty string that charAt gives on an empty id.
test.each(['', 'q1'])('deleting "%s" sends nothing', async (id) => {
  expect(await deleMyArticle(id)).toBeUndefined()
  expect(sendRequest).not.toHaveBeenCalled()
})

test('a refused report and a failed one look the same', async () => {
  const onAccepted = vi.fn()
  answer({ retcode: 5 })
  await reportViolation('t1', 1, 2, 7, onAccepted)
  vi.mocked(sendRequest).mockRejectedValue(new Error('offline'))
  await reportViolation('t1', 1, 2, 7, onAccepted)
  expect(vi.mocked(toast).mock.calls).toEqual([[{ title: '内容不合适' }], [{ title: '内容不合适' }]])
  expect(onAccepted).not.toHaveBeenCalled()
})

test('only a report is thanked for', async () => {
  expect(await report(1, 't1', 1, 0)).toEqual({ cur_state: 1 })
  expect(toast).not.toHaveBeenCalled()
  await report(1, 't1', 2, 0, '广告')
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '举报成功' })
})

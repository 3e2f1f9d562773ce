/*
 * Runs deleMyArticle against a fake server and checks the request chosen by the id's first letter,
 * the boolean it answers and the toast after a refusal.
 */
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { deleMyArticle } from './deleteArticle'

beforeEach(() => actAs())

test.each([
  ['t1', 'DeleteMyThread', { id: 't1' }],
  ['q1', 'askDel', { ask_id: 'q1' }],
  ['s1', 'answerDel', { answer_id: 's1' }],
  ['d1', 'diaryBookDelete', { id: 'd1' }],
] as const)('deleting %s sends %s, and a refusal is told', async (id, name, data) => {
  const server = fakeServer({ [name]: {} })
  expect(await deleMyArticle(id)).toBe(true)
  expect(server.sent(name)).toEqual([data])
  server.answer({ [name]: refusal(errorCode.ERR_INVALID_USER_DELETE) })
  expect(await deleMyArticle(id)).toBe(false)
  expect(toastText()).toBe('操作失败，请重试')
})

// A c id does have a type, ThreadComment, but the switch in deleMyArticle has no case for it, so
// the call ends with undefined.
test.each(['', 'c1'])('deleting "%s" sends nothing', async (id) => {
  const server = fakeServer()
  expect(await deleMyArticle(id)).toBeUndefined()
  expect(server.arrived).toEqual([])
})

import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { collectOperate, toggleFollow } from './social'

test('a collect calls back only when it succeeded, and a failure is told', async () => {
  actAs()
  const callback = vi.fn()
  const server = fakeServer({ collectOperate: { cur_state: 1 } })
  await collectOperate('t1', 1, 1, callback)
  server.answer({ collectOperate: offline })
  await collectOperate('t1', 1, 0, callback)
  server.answer({ collectOperate: refusal(errorCode.ERR_MSG_PARAM) })
  await collectOperate('t1', 1, 0, callback)
  expect(callback).toHaveBeenCalledExactlyOnceWith(1)
  expect(toastText()).toBe('操作失败，请重试')
})

test('a follow shows at once, and is taken back when the server refuses it', async () => {
  actAs()
  const followed = ['a']
  const server = fakeServer({ focusUser: refusal(errorCode.ERR_MSG_PARAM) })
  const refused = toggleFollow(followed, 'b')
  expect(followed).toEqual(['a', 'b'])
  await refused
  expect(followed).toEqual(['a'])
  server.answer({ focusUser: { cur_state: 0 } })
  await toggleFollow(followed, 'a')
  expect(followed).toEqual([])
})

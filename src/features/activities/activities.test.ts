/*
 * Checks that a refused reward gives false and calls `reload` exactly once, whatever the code. The
 * toast differs: an undone activity is a quiet refusal and leaves its text empty, while the other
 * two codes show a message.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { takeReward } from './activities'

test.each([
  [errorCode.ERR_UNDONE_ACTIVITY, ''],
  [errorCode.ERR_RECEIVE_ACTIVITY, '领取过活动'],
  [errorCode.ERR_MSG_PARAM, '操作失败，请重试'],
])('a reward that is refused with %i says "%s", and is looked at anew', async (code, message) => {
  fakeServer({ cmdActivityReceive: refusal(code) })
  actAs()
  const reload = vi.fn()
  expect(await takeReward('a', 1, reload)).toBe(false)
  expect(toastText()).toBe(message)
  expect(reload).toHaveBeenCalledOnce()
})

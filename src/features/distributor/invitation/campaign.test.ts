/*
 * Checks the words in which a refused campaign permission is told, and that the answer is
 * 'refused' either way.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { askToTakePart } from './campaign'

// The first code has a message of its own; 1 has none and gets the general one.
test.each([
  [errorCode.ERR_NOT_DISTRIBUTOR, '您还不是分销员'],
  [1, '操作失败，请重试'],
])('the refusal %i is told: %s', async (retcode, message) => {
  actAs()
  fakeServer({ shopCheckPosterDis: refusal(retcode) })
  expect(await askToTakePart()).toBe('refused')
  expect(toastText()).toBe(message)
})

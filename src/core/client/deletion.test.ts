/*
 * Checks the answer, the message and the shared note of what is gone after submitDeletion, for
 * each way a deletion can end.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { submitDeletion } from './deletion'
import { isGone } from './gone'

// The first column is also the id. Each begins with a small letter, as only such ids are noted as
// gone, and each differs, so no case sees another's note.
it.each([
  ['gone', {}, true, ''],
  ['gone since an earlier try', refusal(errorCode.ERR_TARGET_DELETED), true, ''],
  ['still there after a refusal', refusal(errorCode.ERR_INVALID_USER_DELETE), false, '操作失败，请重试'],
  ['perhaps still there without an answer', offline, false, '网络请求失败,请切换网络重试!'],
])('tells whether a thing is gone: %s', async (id, DeleteMyThread, isDeleted, message) => {
  actAs()
  fakeServer({ DeleteMyThread })
  expect([await submitDeletion('DeleteMyThread', { id }), toastText()]).toEqual([isDeleted, message])
  expect(isGone(id), 'for all lists').toBe(isDeleted)
})

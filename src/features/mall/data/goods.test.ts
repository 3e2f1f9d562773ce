/*
 * Checks that the detail query answers MISSING for the three codes of a goods that no longer
 * exists, and undefined for other failures.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { MISSING } from '@/core/use/useRecord'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { queryProductDetail } from './goods'

it.each([
  ['an unknown goods', refusal(errorCode.ERR_ITEM_NOT_EXIST), MISSING],
  ['a removed goods', refusal(errorCode.ERR_ITEM_BEEN_REMOVE), MISSING],
  ['a removed course', refusal(errorCode.ERR_COURSE_NOT_EXIST), MISSING],
  ['any other refusal', refusal(errorCode.ERR_MSG_PARAM), undefined],
  ['no network', offline, undefined],
])('tells a goods that is gone from a failure that may pass: %s', async (_, shopItemDetail, outcome) => {
  fakeServer({ shopItemDetail })
  // The id must not be empty, since that gives MISSING without asking the server.
  expect(await queryProductDetail('1001', {}, { showError: false })).toBe(outcome)
})

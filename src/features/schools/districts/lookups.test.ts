/*
 * Checks which state a result ends in for an id and a server answer, and that an id that isn't all
 * digits sends no request.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { readSearchId, sendGetSchoolListByAddress, useResult } from './lookups'

// Either not-found refusal means missing, while a parameter refusal means failed.
test.each([
  ['7', { address: '松果家园' }, 'ready', [{ address_id: 7 }]],
  ['7', refusal(errorCode.ERR_TOOL_NOT_FOUND_HOUSE), 'missing', [{ address_id: 7 }]],
  ['7', refusal(errorCode.ERR_TOOL_NOT_FOUND_SCHOOL), 'missing', [{ address_id: 7 }]],
  ['7', refusal(errorCode.ERR_MSG_PARAM), 'failed', [{ address_id: 7 }]],
  ['NaN', {}, 'missing', []],
  ['', {}, 'missing', []],
])('the result for the id "%s" and the answer %j is %s', async (searchId, getSchoolListByAddress, state, sent) => {
  const server = fakeServer({ getSchoolListByAddress })
  const result = useResult(readSearchId({ searchId }), sendGetSchoolListByAddress)
  // The record loads without being awaited here, so its state is polled before the requests are
  // compared.
  await expect.poll(() => result.state).toBe(state)
  expect(server.sent('getSchoolListByAddress')).toEqual(sent)
})

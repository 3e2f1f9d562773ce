/*
 * Checks that collection marks follow what the server has accepted. A switched mark is taken back
 * after a failure, and a new reading of the relations replaces the previous listing. Both tests
 * look at the marks through isMarked, as a page would.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { isMarked } from './marks'
import { collectOperate, getMyRelations } from './social'

const isCollected = () => isMarked('collection', 't1')

test('what is collected stays so after a failure, which is told', async () => {
  actAs()
  const server = fakeServer({ collectOperate: { cur_state: 1 } })
  expect(await collectOperate('t1', 1, 1)).toBe(1)
  for (const failure of [offline, refusal(errorCode.ERR_MSG_PARAM)]) {
    server.answer({ collectOperate: failure })
    const outcome = collectOperate('t1', 1, 0)
    // Read before the await, since switchMark shows the wish synchronously. The failed answer then
    // restores the true that cur_state 1 had left.
    expect(isCollected()).toBe(false)
    expect([await outcome, isCollected()]).toEqual([undefined, true])
  }
  expect(toastText()).toBe('操作失败，请重试')
})

test('what the user has done on another phone shows once the relations are read', async () => {
  actAs(undefined, 'of two phones')
  const server = fakeServer({ getMyRelations: { collect_list: ['t1'] } })
  await getMyRelations()
  expect(isCollected()).toBe(true)
  // takeMarks also goes through the ids it already knows, so an empty list turns t1 to false.
  server.answer({ getMyRelations: { collect_list: [] } })
  await getMyRelations()
  expect(isCollected()).toBe(false)
})

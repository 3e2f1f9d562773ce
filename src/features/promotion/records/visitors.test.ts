/*
 * Checks the wording of a visitor's views and the behaviour of the visitors' list when side,
 * filter or account changes. The choosing functions return the reload, so awaiting them is enough
 * to see the result.
 */
import { expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useVisitors, viewText } from './visitors'

// Counts may arrive as numbers or strings, and a single view goes without its number.
test.each([
  [1, 1, '浏览'],
  [3, '10', '浏览10次'],
  [2, 1, '注册'],
  [2, 3, '注册并浏览3次'],
  [1, undefined, ''],
])('a visitor of type %i with %s views reads "%s"', (type, view_number, words) => {
  expect(viewText({ type, view_number })).toBe(words)
})

// Position 2 means guests, type 1, on the unpaid side and old users, type 3, on the paid side.
test('the filter keeps its position from one side to the other', async () => {
  const server = fakeServer({ cmdMarketShareRecordDetail: { list: [], anchor: '0' } })
  const { chooseSide, chooseKind } = useOnPage(() => useVisitors('p1'))
  await chooseKind(2)
  await chooseSide(1)
  await chooseSide(0)
  // The last three requests are compared, so one sent on opening doesn't matter.
  expect(server.sent('cmdMarketShareRecordDetail').slice(-3)).toMatchObject([
    { is_pay: 0, type: 1 },
    { is_pay: 1, type: 3 },
    { is_pay: 0, type: 1 },
  ])
})

test('a side that could not be loaded does not show the count of the other', async () => {
  fakeServer({ cmdMarketShareRecordDetail: ({ is_pay }) => (is_pay ? offline() : { list: [], total_num: 0 }) })
  const { total, chooseSide } = useOnPage(() => useVisitors('p1'))
  await chooseSide(0)
  expect(total.value).toBe(0)
  await chooseSide(1)
  // The last good reply still holds 0, so the total has to follow the list's failed state.
  expect(total.value).toBeUndefined()
})

test('the next account does not see the visitors of the last, even while the server fails', async () => {
  actAs(USER_AUTH.AUTH_PHONE, 'first')
  const server = fakeServer({ cmdMarketShareRecordDetail: { list: [{ name: '萌萌妈妈' }], total_num: 1 } })
  const { visitors, total, chooseSide } = useOnPage(() => useVisitors('p1'))
  await chooseSide(0)
  server.answer({ cmdMarketShareRecordDetail: offline })
  actAs(USER_AUTH.AUTH_PHONE, 'second')
  // The change of account starts the reload by itself, hence the wait instead of an await.
  await vi.waitFor(() => expect(visitors.state).toBe('failed'))
  expect([visitors.items, total.value]).toEqual([[], undefined])
})

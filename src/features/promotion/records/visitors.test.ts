import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useVisitors, viewText } from './visitors'

test.each([
  [1, 1, '浏览'],
  [3, '10', '浏览10次'],
  [2, 1, '注册'],
  [2, 3, '注册并浏览3次'],
  [1, undefined, ''],
])('a visitor of type %i with %s views reads "%s"', (type, view_number, words) => {
  expect(viewText({ type, view_number })).toBe(words)
})

test('the filter keeps its position from one side to the other', async () => {
  const server = fakeServer({ cmdMarketShareRecordDetail: { list: [], anchor: '0' } })
  const { chooseSide, chooseKind } = useOnPage(() => useVisitors('p1'))
  await chooseKind(2)
  await chooseSide(1)
  await chooseSide(0)
  expect(server.sent('cmdMarketShareRecordDetail').slice(-3)).toMatchObject([
    { is_pay: 0, type: 1 },
    { is_pay: 1, type: 3 },
    { is_pay: 0, type: 1 },
  ])
})

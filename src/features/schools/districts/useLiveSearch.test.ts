import { expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { sendQueryHousingList } from './lookups'
import { useLiveSearch } from './useLiveSearch'

const list = [
  { id: 1, name: '松果家园一区' },
  { id: 2, name: '松果家园 ' },
]

function setUp() {
  const server = fakeServer({ queryHousingList: { list } })
  return { server, ...useLiveSearch(sendQueryHousingList) }
}

test('searches from two characters on, and drops the hits below that', async () => {
  const { server, hits, showHits } = setUp()
  await showHits('松')
  await showHits('松果')
  expect(hits.value).toEqual(list)
  await showHits('松')
  expect(hits.value).toBeNull()
  expect(server.sent('queryHousingList')).toEqual([{ search: '松果' }])
})

test('an answer that comes after the field was cleared shows no hits', async () => {
  const { hits, showHits, clear } = setUp()
  const answered = showHits('松果')
  clear()
  await answered
  expect(hits.value).toBeNull()
})

test.each([
  ['without an answer the hits stay', offline, list],
  ['a refusal brings the recent searches back', refusal(errorCode.ERR_TARGET_NOT_EXISTS), null],
  ['a body without a list does so too', {}, null],
])('%s', async (_, queryHousingList, expected) => {
  const { server, hits, showHits } = setUp()
  await showHits('松果')
  server.answer({ queryHousingList })
  await showHits('松果家')
  expect(hits.value).toEqual(expected)
})

test('a name finds the hit of that very name, and neither fills the field nor shows hits', async () => {
  const { text, hits, findByName } = setUp()
  expect(await findByName('松果家园')).toEqual(list[1])
  expect(await findByName('松果')).toBeUndefined()
  expect([text.value, hits.value]).toEqual(['', null])
})

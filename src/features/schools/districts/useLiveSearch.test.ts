/*
 * Checks the live search against a fake server: which texts are sent, and what becomes of the hits
 * when an answer is late, fails or holds no list. The search by name is checked apart, since it
 * must leave the field and the hits alone.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { sendQueryHousingList } from './lookups'
import { useLiveSearch } from './useLiveSearch'

/**
 * The second name ends in a space, which findByName has to trim before it compares.
 */
const list = [
  { id: 1, name: '松果家园一区' },
  { id: 2, name: '松果家园 ' },
]

function setUp() {
  const server = fakeServer({ queryHousingList: { list } })
  return { server, ...useOnPage(() => useLiveSearch(sendQueryHousingList)) }
}

test('searches from two characters on, and drops the hits below that', async () => {
  const { server, hits, showHits } = setUp()
  await showHits('松')
  await showHits('松果')
  expect(hits.value).toEqual(list)
  await showHits('松')
  expect(hits.state).toBe('missing')
  // Three texts were shown but one request went out, as '松' has one character and the minimum is
  // two.
  expect(server.sent('queryHousingList')).toEqual([{ search: '松果' }])
})

test('an answer that comes after the field was cleared shows no hits', async () => {
  const { hits, showHits, clear } = setUp()
  // Not awaited yet, so that clear() empties the text while this search is still under way.
  const answered = showHits('松果')
  clear()
  await answered
  expect(hits.state).toBe('missing')
})

test.each([
  ['without an answer', offline, 'failed'],
  ['after a refusal', refusal(errorCode.ERR_MSG_PARAM), 'failed'],
  ['for a text that the server knows nothing about', refusal(errorCode.ERR_TOOL_NOT_FOUND_HOUSE), 'missing'],
  ['for a body without a list', {}, 'missing'],
])('the hits of the text before go %s, and the same text can be searched again', async (_, queryHousingList, state) => {
  const { server, hits, showHits } = setUp()
  await showHits('松果')
  server.answer({ queryHousingList })
  await showHits('松果家')
  // The hits of '松果' must not stay below the newer text '松果家'.
  expect([hits.value, hits.state]).toEqual([undefined, state])
  server.answer({ queryHousingList: { list } })
  // Refreshing without typing repeats the search for '松果家', as the text is still in place.
  await hits.refresh()
  expect(hits.value).toEqual(list)
})

test('a name finds the hit of that very name, and neither fills the field nor shows hits', async () => {
  const { text, hits, findByName } = setUp()
  expect(await findByName('松果家园')).toEqual(list[1])
  // '松果' begins both names but equals neither, so there is no hit.
  expect(await findByName('松果')).toBeUndefined()
  expect([text.value, hits.value]).toEqual(['', undefined])
})

/*
 * Checks which first tab, hot-word type and key for recent searches `entryOf` derives from a
 * page's query, and whether `hasHotWords` then offers words.
 */
import { expect, test } from 'vitest'
import { entryOf, hasHotWords } from './entries'

// 'constructor' exists on each object's prototype; `entryOf` compares own keys only, so it counts
// as unknown.
test.each([
  [{}, 3, 0, 'nearSearch', true],
  [{ from: 'constructor' }, 3, 0, 'nearSearch', true],
  [{ from: 'mall' }, 5, 8, 'nearSearchOfMall', true],
  [{ from: 'onlineApp', hotSearchType: '0' }, 3, 0, 'nearSearch', true],
  [{ from: 'onlineApp' }, 3, 10, 'nearSearch', true],
  [{ from: 'circle', circleId: 'c1' }, 12, 0, 'nearSearch', false],
  [{ from: 'extend_online_app' }, 10, -1, 'nearSearch', false],
])('%j opens tab %i with the hot-word type %i', (query, firstTab, hotSearchType, cacheKey, offersHotWords) => {
  expect(entryOf(query)).toMatchObject({ firstTab, hotSearchType, cacheKey })
  expect(hasHotWords(entryOf(query))).toBe(offersHotWords)
})

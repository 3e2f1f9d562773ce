/*
 * Saves a word to a stored list of searches and compares the result twice: in the open list and in
 * one opened afterwards.
 */
import { expect, test } from 'vitest'
import { ParamEnum } from '@/core/tables/parameters'
import { fakeServer } from '@/testing/fakeServer'
import { useNearSearch } from './useNearSearch'

const KEY = 'AddressNearSearchInSchoolDistrictHousing'
const open = () => useNearSearch(KEY, ParamEnum.SCHOOL_TOOLS_NEAR_SEARCH_MAX_STORAGE_COUNT)

// The full list holds ten words: `x` goes in front and 9, the last, drops out. A list with a
// single wrong entry is dropped whole.
test.each([
  ['a repeated word moves to the front', [...'abcde'], 'c', [...'cabde']],
  ['a full list loses its oldest word', [...'0123456789'], 'x', [...'x012345678']],
  ['blanks and letter case make another word', ['a', 'A '], 'A', ['A', 'a', 'A ']],
  ['blanks alone are no word', ['a'], '  ', ['a']],
  ['what is no list of texts counts as absent', ['a', 1], 'b', ['b']],
])('%s', async (_, stored, word, expected) => {
  fakeServer()
  // Must be stored before `open`, which reads the list at once.
  localStorage.setItem(KEY, JSON.stringify(stored))
  const { nearSearchList, saveNearSearch } = open()
  await saveNearSearch(word)
  expect(nearSearchList.value).toEqual(expected)
  // A second list starts from the storage, so this proves that the word was really written.
  expect(open().nearSearchList.value).toEqual(expected)
})

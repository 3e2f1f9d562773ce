/*
 * Exercises the search box without its screen: when a search runs or is dropped, and what the box
 * offers or puts back. The entry is picked by the page's query, which decides about hot words and
 * where recent searches are stored. The fake server answers with the typed word plus a mark, so
 * suggestions can be told from the input.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { requestBody } from '@/core/client/requests'
import type { Query } from '@/kit/pages'
import { fakeServer, pending } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { entryOf } from '../entries'
import { useSearchBox } from './useSearchBox'

function open(query: Query = {}) {
  const server = fakeServer({
    searchHotList: { hot_search_list: ['绘本'] },
    searchRecommendList: ({ keyword }) => ({ search_word_list: [`${keyword}…`] }),
  })
  return { server, box: useOnPage(() => useSearchBox(entryOf(query), () => {})) }
}

test('a search within 500 ms of the call before it is dropped, also after a dropped one', () => {
  const { box } = open({ from: 'circle' })
  // Only the date is faked, since the box compares times and sets no timer.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  // The calls come at 0, 300, 600 and 1200 ms. The third is 600 ms after the search that ran but
  // only 300 after the dropped one, so it is dropped too.
  const words = [0, 300, 300, 600].map((wait, place) => {
    vi.advanceTimersByTime(wait)
    box.search(`word ${place}`)
    return box.run.value?.word
  })
  expect(words).toEqual(['word 0', 'word 0', 'word 0', 'word 3'])
})

test('an empty box searches for its hot word, and in a circle for nothing', async () => {
  const { box } = open()
  await expect.poll(() => box.curHotSearch.value).toBe('绘本')
  box.search()
  expect([box.inputValue.value, box.run.value?.word]).toEqual(['绘本', '绘本'])

  const inCircle = open({ from: 'circle' }).box
  inCircle.search()
  // With neither a text nor a hot word the word is empty, and no run begins.
  expect(inCircle.run.value).toBeUndefined()
})

type Box = ReturnType<typeof useSearchBox>

// Both acts clear the suggestions, which also raises the counter that a reply must match to be
// shown.
test.each([
  ['the box was emptied', (box: Box) => box.changedSearchText('')],
  ['a search has started', (box: Box) => box.search()],
])('suggestions that come after %s are dropped', async (_, act) => {
  const { server, box } = open({ from: 'extend_mall' })
  const late = pending<{ search_word_list: string[] }>()
  server.answer({ searchRecommendList: late.answer })
  box.changedSearchText('台')
  act(box)
  late.resolve({ search_word_list: ['台灯'] })
  // Once this later request is answered, the late reply has been dealt with. Without it the list
  // would be empty merely because nothing had come yet.
  await requestBody('searchHotList', { type: 0 }) // commands are answered in their order

  expect(server.sent('searchRecommendList')).toEqual([{ keyword: '台', type: -1 }])
  expect(box.recommendSearch.value).toEqual([])
})

test('a tapped suggestion is kept at once, and an emptied box offers the recent searches over its results', async () => {
  const { box } = open({ from: 'mall' })
  box.onClickRecommendSearch('台灯')
  await expect.poll(() => localStorage.getItem('nearSearchOfMall')).toBe('["台灯"]')

  // Written behind the box's back, to show that emptying the box reads the stored words again.
  localStorage.setItem('nearSearchOfMall', '["书包","台灯"]')
  box.changedSearchText('')
  expect([box.isOffering.value, box.nearSearchList.value]).toEqual([true, ['书包', '台灯']])
  expect(box.closeOffer()).toBe(true)
  // Closing put the searched word back into the box, so nothing is on offer any more and a second
  // close reports false.
  expect([box.run.value?.word, box.inputValue.value, box.closeOffer()]).toEqual(['台灯', '台灯', false])
})

test('suggestions that are closed leave a typed text alone before a search, and give way to the word of the results', async () => {
  const { box } = open()
  // Types a text, waits for its suggestions and closes them, then reports what is left in the box.
  const suggest = async () => {
    box.changedSearchText('台')
    await expect.poll(() => box.isOffering.value).toBe(true)
    box.closeOffer()
    return [box.isOffering.value, box.inputValue.value]
  }
  expect(await suggest()).toEqual([false, '台'])
  box.search('绘本')
  // The same typing ends differently now: there are results for 绘本, and the box has to name what
  // they show.
  expect(await suggest()).toEqual([false, '绘本'])
})

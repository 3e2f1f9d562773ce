/*
 * Feeds start options to setupShareInfo and reads back what the session remembers, then checks how
 * addresses of the web build are taken apart.
 */
import { expect, it } from 'vitest'
import { ePagUserOerationType } from '@/core/phone/statistics'
import { getAppConfig } from '@/core/server/config'
import { getShareInfo } from '@/core/session/shareInfo'
import { fakeServer } from '@/testing/fakeServer'
import { getUrlTail, makeOptions, setupShareInfo } from './shareEntry'

const type = ePagUserOerationType.clickShare

// An id that starts with "f" selects the feed article, while any other, or none, gives a thread. A
// uid is decoded, and "100%", which is no valid escape, stays as it is. A path without a target
// leaves just the type.
it.each([
  ['pages/index/news/news', { id: 'f1', partitionId: '3' }, { route: 'FeedsArticle', id: 'f1', partitionId: '3' }],
  ['pages/index/news/news', { id: 't1' }, { route: 'ThreadArticle', id: 't1' }],
  ['pages/index/news/news', {}, { route: 'ThreadArticle' }],
  ['packageTools/school-choice/school-news-more/shool-news-more', { id: '7' }, { route: 'SchoolNewsMore', id: '7' }],
  ['mine/focus_fans', { uid: 'a%2Fb' }, { route: 'FocusAndFans', id: 'a/b' }],
  ['mine/focus_fans', { uid: '100%' }, { route: 'FocusAndFans', id: '100%' }],
  ['mine/setting', {}, {}],
])('recognises a shared %s', (path, query, target) => {
  setupShareInfo({ path, query: { share: '1', ...query } })
  expect(getShareInfo()).toMatchObject({ is_used: false, path })
  // toEqual passes over undefined properties, so an id missing from the query needs no mention in
  // the table.
  expect(getShareInfo().info).toEqual({ ...target, type })
})

it('keeps the query of the shared page as it was written, and forgets it when the app comes back without one', () => {
  setupShareInfo({ path: 'pages/index/index', query: { share: '1', id: 'f1', partitionId: '3' } })
  expect(getShareInfo().param).toBe('?share=1&id=f1&partitionId=3')
  setupShareInfo({ path: 'pages/index/index', query: { id: 'f1' } })
  expect(getShareInfo()).toEqual({ info: null, is_used: false, path: null, param: null })
})

it('reads an address of the web build', async () => {
  fakeServer()
  await getAppConfig()
  // Upper and lower case are ignored in comparing the start, but the tail is cut from the address
  // as given.
  expect(getUrlTail('HTTP://Web/Mine/person?id=A')).toBe('/Mine/person?id=A')
  expect(getUrlTail('https://other.example/mine/person')).toBeNull()
  expect(makeOptions('http://web/mine/person?id=1&tag=a&tag=b').query).toEqual({ id: '1', tag: ['a', 'b'] })
})

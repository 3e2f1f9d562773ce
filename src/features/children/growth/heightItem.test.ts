/*
 * Loads items from a fake lesson file with one calculator text and two lessons, going from the
 * address through the parsed query to the result.
 */
import { expect, test } from 'vitest'
import { MISSING } from '@/core/use/useRecord'
import { readLessonQuery, useLessonFiles } from '@/features/lessons'
import { parseAddress } from '@/kit/pages/address'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { loadItem } from './heightItem'

const text = (type: number, title: string) => ({ id: title, type, title, content_list: [{ text: title }] })
const file = { id: 1, content: [text(8, '预测'), text(2, '量准'), text(2, '长高')] }

// `index` 2 means the second lesson, and 0 still gives the first. A matching title wins over the
// index. A type that the loader doesn't handle, or a link without a usable file, ends as
// `MISSING`.
test.each([
  ['type=2&index=2', { lesson: { htmlContent: '长高' } }],
  ['type=2&index=0', { lesson: { htmlContent: '量准' } }],
  ['type=2&index=1&title=长高', { lesson: { htmlContent: '长高' } }],
  ['type=8', { introduction: '预测' }],
  ['type=3', MISSING],
  ['type=8&link=../x', MISSING],
])('the query %s opens its item', async (options, item) => {
  fakeServer({}, { 'fam_shengao.json': () => file })
  const query = readLessonQuery(parseAddress(`?link=fam_shengao&${options}`).options)
  expect({ item: await loadItem(query, useOnPage(useLessonFiles)) }).toMatchObject({ item })
})

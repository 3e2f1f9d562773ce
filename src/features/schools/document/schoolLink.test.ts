/*
 * Checks how a link becomes a school id and tab places, and how places that the document lacks are
 * replaced.
 */
import { expect, test } from 'vitest'
import type { Query } from '@/kit/pages'
import { readSchoolLink, withinTabs } from './schoolLink'

// 'school%26p2' decodes to 'school&p2', whose second piece is the id. An explicit id wins over it,
// and a piece that can't be decoded gives none.
test.each<[Query, object]>([
  [
    { id: 'p1', pt: '1', st: '2x' },
    { id: 'p1', tabIndex: [1, 2], openFromShare: false },
  ],
  [
    { id: 'p1', pt: 'x', share: '1' },
    { tabIndex: [0, 0], openFromShare: true },
  ],
  [{ scene: 'school%26p2' }, { id: 'p2', openFromShare: true }],
  [{ scene: 'school%26p2', id: 'p1' }, { id: 'p1' }],
  [{ scene: 'p2' }, { id: undefined }],
  [{ scene: '%E0%26p2' }, { id: undefined }],
])('reads the link %j', (query, read) => {
  expect(readSchoolLink(query)).toMatchObject(read)
})

const tab = { id: 0, name: '', modules: [] }
/**
 * The first primary tab has one secondary tab and the second has two, so [1, 2] falls back to [1,
 * 0].
 */
const tabs = [1, 2].map((length) => ({ ...tab, secondary_tab_list: Array.from({ length }, () => tab) }))

test.each([
  [1, 1, '1,1'],
  [1, 2, '1,0'],
  [2, 1, '0,0'],
  [-2, 0, '0,0'],
  [-1, 1, '-1,0'],
])('the tabs %i and %i open as %s', (pt, st, shown) => {
  expect(withinTabs(tabs, [pt, st]).join()).toBe(shown)
})

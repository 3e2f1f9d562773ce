/*
 * Loads another user's schools from a fake server whose tag pages hold unknown and repeated ids,
 * with one request failing on the way.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useFollowedSchools } from './followSchools'

/**
 * Tags 98 and 99 are not in `label_school` and 2 comes twice, so page `a` adds no row and loading
 * has to go on to `b`.
 */
const PAGES: Record<string, { school_tags: number[]; anchor: string }> = {
  '': { school_tags: [1, 99, 2], anchor: 'a' },
  a: { school_tags: [2, 98], anchor: 'b' },
  b: { school_tags: [3], anchor: '0' },
}

test('unknown and repeated tags are skipped, and a page that failed loses no school', async () => {
  actAs()
  const myFocusSchoolList = ({ id_list }: { id_list: string[] }) => ({ schoolInfos: id_list.map((id) => ({ id })) })
  const server = fakeServer({
    cmdCommunityInit: { feeds_channels: [], label_school: [1, 2, 3].map((Id) => ({ Id, Id_School: `p${Id}` })) },
    getSchoolTags: { school_tags: [2] },
    getSchoolTagsByUid: ({ anchor }) => PAGES[anchor]!,
    myFocusSchoolList,
  })
  const list = useOnPage(() => useFollowedSchools(() => 'another'))
  await list.refresh()
  // The tag ids still arrive; only the look-up of the school for tag 3 fails. The next `more` has
  // to ask for the tags again, or p3 would be missing.
  server.answer({ myFocusSchoolList: offline })
  await list.more()
  expect(list.state).toBe('failed')

  server.answer({ myFocusSchoolList })
  await list.more()
  expect(list.state).toBe('ended')
  // What the reader follows herself is known a moment later.
  await expect
    .poll(() => list.items.map(({ id, tagObj }) => [id, tagObj?.selected]))
    .toEqual([
      ['p1', false],
      ['p2', true],
      ['p3', false],
    ])
})

/*
 * Holds the search texts by id, in the shape TextsOf asks for.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const search: TextsOf<'search'> = {
  other_search: '搜索',
  other_synthesis: '综合',
  other_community: '社区',
}

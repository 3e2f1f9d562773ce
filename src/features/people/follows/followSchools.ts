/*
 * Builds the list of followed schools in two steps: the server gives a page of tag ids, which
 * `feedMgr` turns into tags, and a second request fetches the schools of those tags. When either
 * request fails, the loader returns nothing, so no half page is shown. Each row carries its tag,
 * and `toggleSchool` works on that tag.
 */
import { requestBody } from '@/core/client/requests'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { type ListPage, type PagedList, usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type CSchoolTagCategory, feedMgr } from '@/features/feed'
import type { SchoolBrief } from '@/features/schools'

/** Its tag knows whether the viewer follows the school. */
export type FollowedSchool = SchoolBrief & { tagObj?: CSchoolTagCategory }

/** The schools whose tags a user follows. The screen asks for the first page. */
export function useFollowedSchools(uid: () => string) {
  const list: PagedList<FollowedSchool> = usePagedList({ auto: false, load })

  async function load(anchor: string, page: number): Promise<ListPage<FollowedSchool> | undefined> {
    if (!anchor) {
      // Awaited because ids can't be turned into tags before this. The viewer's own follows only
      // decide `selected`, so they may arrive after the rows.
      await feedMgr.init()
      void feedMgr.refreshFollowedSchoolTag()
    }
    const body = feedMgr.isLoaded() && (await requestBody('getSchoolTagsByUid', { author_id: uid(), anchor }))
    if (!body) return
    // A first page replaces the rows, so those still in the list must not filter it; later pages
    // skip the tags already shown.
    const shown = page === 1 ? [] : list.items.map(({ tagObj }) => tagObj?.id)
    const items = await schoolsOf([...new Set(body.school_tags)].filter((id) => !shown.includes(id)))
    if (!items) return
    const ended = body.anchor === '0' || !body.school_tags.length
    // A page of repeated or unknown tags alone must not pass for the end.
    return items.length || ended ? { items, anchor: body.anchor, ended } : load(body.anchor, page)
  }

  return list
}

async function schoolsOf(tagIds: number[]): Promise<FollowedSchool[] | undefined> {
  // An id without a tag is dropped here: of 1, 99 and 2, with 99 unknown, two schools are asked
  // for.
  const tags = (await Promise.all(tagIds.map(feedMgr.getSchoolTagById))).flatMap((tag) => tag ?? [])
  if (!tags.length) return []
  const body = await requestBody('myFocusSchoolList', { id_list: tags.map(({ schoolId }) => schoolId) })
  // Matched by school id and not by position, so the reply may be shorter or in another order.
  return body?.schoolInfos.map((school) => ({ ...school, tagObj: tags.find(({ schoolId }) => schoolId === school.id) }))
}

export const toggleSchool = oneAtATime(async (tag: CSchoolTagCategory) => {
  if (checkUserAuthAndJump(USER_AUTH.REGISTED)) await (tag.selected ? tag.deselect() : tag.select())
})

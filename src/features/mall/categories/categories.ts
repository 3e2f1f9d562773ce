import { requestBody } from '@/core/client/requests'
import { push } from '@/kit/pages'
import { isHiddenCategory, querySecondary } from '../data/categories'
import { eSearchType } from '../enums'
import type { ShopCategory } from '../records'

/** The built-in category whose tiles are the school subjects */
const COURSES = 0

/** A secondary category or a subject, as it is shown */
export interface Tile {
  id: number
  title: string
  pic: string
}

/** Of several hidden categories only the first is left out. */
export function shownCategories(categories: ShopCategory[]): ShopCategory[] {
  const hidden = categories.find(({ title }) => isHiddenCategory(title))
  return categories.filter((category) => category !== hidden)
}

/** The tiles of a primary category; nothing when the server refuses. */
export async function loadTiles(primaryId: number): Promise<Tile[] | undefined> {
  if (primaryId === COURSES) {
    const body = await requestBody('getSubjectList', {})
    return body?.list.map(toTile)
  }
  return (await querySecondary(primaryId))?.map(toTile)
}

const toTile = (entry: { id: number; title?: string; name?: string; pic?: string; icon?: string }): Tile => ({
  id: entry.id,
  title: entry.title || entry.name || '',
  pic: entry.pic || entry.icon || '',
})

export const openTile = (primaryId: number, { id, title }: Tile) =>
  push('/mall-sub-pack/mall-product-list', {
    secondaryId: id,
    ...(primaryId === COURSES && { searchType: eSearchType.subject }),
    secondaryTitle: title,
    category: primaryId,
  })

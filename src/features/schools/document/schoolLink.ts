import { decode, linkTo, type QueryOf } from '@/kit/pages'
import type { PrimaryTab } from '../records'

/** The places of the primary and the secondary tab */
export type TabIndex = [primary: number, secondary: number]

/** In place of a primary tab: the page shows the school's news and threads. */
const NO_TAB = -1

/** A launch value names the school in its second piece. */
const idInScene = (scene = ''): string | undefined => decode(scene).split('&')[1]

export function readSchoolLink({
  id,
  pt = '',
  st = '',
  share,
  scene,
}: QueryOf<'/packageTools/school-choice/school-detail'>) {
  const tabIndex: TabIndex = [Number.parseInt(pt, 10) || 0, Number.parseInt(st, 10) || 0]
  return { id: id || idInScene(scene), tabIndex, openFromShare: Boolean(share || scene) }
}

export const sharePathOf = (id: string, [pt, st]: TabIndex) =>
  linkTo('/packageTools/school-choice/school-detail', { id, pt, st, share: 1 })

/** A tab that the document doesn't have gives way to the first. */
export function withinTabs(tabs: PrimaryTab[], [pt, st]: TabIndex): TabIndex {
  if (pt === NO_TAB) return [NO_TAB, 0]
  if (!tabs[pt]) return [0, 0]
  return [pt, tabs[pt].secondary_tab_list?.[st] ? st : 0]
}

/*
 * Turns a subject and its comparison matrix into the link, texts and image of a share, and picks
 * another title when the share goes to the moments.
 */
import { eShareType } from '@/core/share/enums'
import type { ShareData, ShareItem } from '@/core/share/share'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import type { SubjectDetail } from '@/features/courses'
import { linkTo } from '@/kit/pages'
import type { ContrastMatrix } from './contrastMatrix'

export async function comparisonShareData(
  { id, name }: SubjectDetail,
  { app_list, ele_list }: ContrastMatrix,
): Promise<ShareData> {
  const names = app_list.slice(0, 2).map(({ name }) => name)
  // Rows are counted across the groups: groups of 2 and 3 elements give "5".
  const rowCount = ele_list.flatMap((group) => group.ele_list).length
  // The opened page reads the subject and the app ids back from these JSON strings, so both sides
  // must agree on their form.
  return {
    path: linkTo('/mall-sub-pack/course-comparison/course-contrast', {
      share: 1,
      subjectDetail: JSON.stringify({ id, name }),
      appList: JSON.stringify(app_list.map(({ id }) => id)),
    }),
    title: await getTextById('share_app_compare_title', names.length === 2 ? names : ['', '']),
    title2: `我在Velmora对比${names.join('和')}，快来看看吧!`,
    desc: await getTextById('share_app_compare_content', [String(rowCount)]),
    imageUrl: await getImageRoute('icon_logo'),
  }
}

export const momentsWording = ({ type }: Pick<ShareItem, 'type'>, { title2 }: ShareData) =>
  type === eShareType.friends ? { title: title2 } : undefined

import { getUpImageFullUrl } from '@/core/format/pictures'
import { eShareType } from '@/core/share/enums'
import { EasyShare, type ShareData, type ShareItem } from '@/core/share/share'
import { getH5PageFullUrl } from '@/core/share/shareLinks'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import type { AppListItem } from '../../records'

const PAGES = '/mall-sub-pack/online-education'

export const appShareData = async ({ id, title, tags, pic }: AppListItem): Promise<ShareData> => ({
  path: `${PAGES}/online-education-detail?appId=${id}&share=1`,
  title: await getTextById('share_wechat_app', title),
  desc: await getTextById('share_wechat_app_summary', tags.join(',')),
  imageUrl: pic ? getUpImageFullUrl(pic) : await getImageRoute('icon_logo'),
})

export async function elementsShareData({ id, title }: AppListItem, rowCount: number): Promise<ShareData> {
  const logo = await getImageRoute('icon_logo')
  return {
    path: `${PAGES}/h5-subject?appId=${id}&share=1`,
    title: await getTextById('share_app_data_title', title),
    desc: await getTextById('share_app_data_content', String(rowCount)),
    imageUrl: logo,
    title2: `我在Velmora查看${title}的课程要素，快来看看吧`,
    imageUrl2: logo,
  }
}

/** Timelines get the second title, where there is one, and then no summary. */
export function shareBy({ type }: Pick<ShareItem, 'type'>, { title, title2, desc, imageUrl, path }: ShareData) {
  const isTimeline = type === eShareType.friends || type === eShareType.qZone
  const [heading, summary] = isTimeline && title2 ? [title2, ''] : [title, desc]
  return EasyShare({ type }, heading, summary, imageUrl, getH5PageFullUrl(path))
}

/*
 * Puts together what is handed over when an app, or the table of its course elements, is shared: a
 * path, a title, a summary and a picture. The texts and the logo come from tables that are read
 * asynchronously, so both builders return promises. `timelineWording` is applied afterwards, once
 * the channel is known.
 */
import { getUpImageFullUrl } from '@/core/server/pictures'
import { eShareType } from '@/core/share/enums'
import type { ShareData, ShareItem } from '@/core/share/share'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import type { AppListItem, OnlineApp } from '../../records'

const PAGES = '/mall-sub-pack/online-education'

type WrittenAbout = Pick<OnlineApp, 'review_num' | 'diary_num' | 'threads_num'>

/** Tells how much parents have written about the app, or invites them while nobody has. */
function titleOf({ title, review_num, diary_num, threads_num }: AppListItem & WrittenAbout) {
  // For 3 reviews, 2 diaries and 7 threads the title names 12; a sum of 0 chooses the other text,
  // which takes the title alone.
  const count = review_num + diary_num + threads_num
  return count ? getTextById('share_wechat_app', [title, String(count)]) : getTextById('share_wechat_app2', title)
}

export const appShareData = async (app: AppListItem & WrittenAbout): Promise<ShareData> => ({
  path: `${PAGES}/online-education-detail?appId=${app.id}&share=1`,
  title: await titleOf(app),
  desc: await getTextById('share_wechat_app_summary', app.tags.join(',')),
  imageUrl: app.pic ? getUpImageFullUrl(app.pic) : await getImageRoute('icon_logo'),
})

export async function elementsShareData({ id, title }: AppListItem, rowCount: number): Promise<ShareData> {
  // Loaded once and used for both pictures.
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
export function timelineWording({ type }: Pick<ShareItem, 'type'>, { title2 }: ShareData) {
  const isTimeline = type === eShareType.friends || type === eShareType.qZone
  // Undefined means that the usual title and summary stand, and can be spread over the data
  // without effect. Data from `appShareData` have no second title, so they keep their wording on
  // timelines too.
  return isTimeline && title2 ? { title: title2, desc: '' } : undefined
}

import { getUpImageFullUrl } from '@/core/format/pictures'
import { eShareType } from '@/core/share/enums'
import { EasyShare, type ShareData, type ShareItem } from '@/core/share/share'
import { getH5PageFullUrl } from '@/core/share/shareLinks'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import type { AppReview } from '../records'
import { reviewScore } from '../scores/scores'

const LONGEST_SUMMARY = 64

const appAndScore = ({ app_name, score_list }: AppReview) => [app_name, reviewScore(score_list)]

export async function reviewShareData(review: AppReview): Promise<ShareData> {
  const { id, app_id, app_icon, content } = review
  return {
    path: `/mall-sub-pack/online-education/remark-info?remarkId=${id}&appId=${app_id}&share=1`,
    title: await getTextById('share_wechat_appcomments', appAndScore(review)),
    desc: content.slice(0, LONGEST_SUMMARY),
    imageUrl: app_icon ? getUpImageFullUrl(app_icon) : await getImageRoute('icon_logo'),
  }
}

export async function onShareOperate({ type }: ShareItem, review: AppReview) {
  const { path, title, desc, imageUrl } = await reviewShareData(review)
  const map_title = { [eShareType.wechat]: await getTextById('share_moment_appcomments', appAndScore(review)) }
  await EasyShare({ type, map_title }, title, desc, imageUrl, getH5PageFullUrl(path))
}

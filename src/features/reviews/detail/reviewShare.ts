import { getUpImageFullUrl } from '@/core/server/pictures'
import { eShareType } from '@/core/share/enums'
import type { ShareData, ShareItem } from '@/core/share/share'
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

export async function chatWording({ type }: Pick<ShareItem, 'type'>, review: AppReview) {
  if (type === eShareType.wechat) return { title: await getTextById('share_moment_appcomments', appAndScore(review)) }
}

import { submitDeletion } from '@/core/client/deletion'
import { requestBody, requestRecord, submit } from '@/core/client/requests'
import type { Likeable } from '@/core/content/people/likes'
import { setMark } from '@/core/content/people/marks'
import { getMyRelations } from '@/core/content/people/social'
import { delete_tip } from '@/core/content/threads/deleteArticle'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { oneAtATime } from '@/core/use/oneAtATime'
import { MISSING } from '@/core/use/useRecord'
import { ask } from '@/kit/overlays'
import { back, push } from '@/kit/pages'
import { appScoreMgr } from '../appScoreMgr'
import type { AppReview, ScoreDimension } from '../records'

export interface ReviewDetail {
  review: AppReview
  dimensions: ScoreDimension[]
  /** The ids of what the user liked when the review was loaded. Only the replies need them. */
  likeList: Promise<string[]>
}

/** A load for useRecord. Dimensions and likes that fail to come stay as they were `before`. */
export async function loadReview(app_reviews_id: string, before?: ReviewDetail) {
  const review = await requestRecord('cmdAppReviewsDetail', { app_reviews_id })
  if (!review || review === MISSING) return review
  const model = await requestBody('cmdAppReviewsModelScore', { app_id: review.app_id })
  return {
    review,
    dimensions: model?.list ?? before?.dimensions ?? [],
    likeList: getMyRelations().then(({ like_list }) => like_list ?? before?.likeList ?? []),
  }
}

/** The like shows once the server has taken it. */
const toLike = oneAtATime(
  async (detail: ReviewDetail, is_like: boolean) => {
    const { id } = detail.review
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
    if (!(await submit('cmdAppReviewsLike', { id, is_like }))) return
    setMark('like', id, is_like)
    detail.review = (await requestBody('cmdAppReviewsDetail', { app_reviews_id: id })) ?? detail.review
  },
  { isQuiet: true },
)

export const likeOfReview = (detail: ReviewDetail): Likeable => ({
  id: detail.review.id,
  isOn: detail.review.is_like,
  count: detail.review.likes,
  send: (state) => toLike(detail, state === 1),
})

export function editReview({ app_id }: AppReview) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  void push('/mall-sub-pack/online-education/write-remark', { appId: app_id, isChange: 1 })
}

const sendDeletion = oneAtATime((app_reviews_id: string) => submitDeletion('appReviewsDel', { app_reviews_id }))

export async function deleteMews({ id }: AppReview) {
  if (!(await ask('请问确认要删除吗')) || !(await sendDeletion(id))) return
  appScoreMgr.resetData()
  commitTemporaryConfig('deletReview', { isRefresh: true, index: -1, id })
  await delete_tip()
  await back()
}

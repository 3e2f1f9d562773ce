import { requestBody, sendRequest } from '@/core/client/requests'
import { toast } from '@/kit/overlays'
import type { Place, ReviewContent } from '../commands'
import type { AppReview, ScoreDimension, ScoreValue } from '../records'

/** What one to five stars mean */
export const starDesc = ['很差', '较差', '还行', '推荐', '太棒了']

/** How an app is rated, and the user's own review of it. Nothing unless both are known. */
export async function loadMyReview(app_id: string) {
  const [model, own] = await Promise.all([
    requestBody('cmdAppReviewsModelScore', { app_id }),
    requestBody('cmdAppReviewsMy', { app_id }),
  ])
  return model && own && { model, review: own.list?.[0] }
}

/** A row for each dimension, with the stars that it has been given. */
export const starRows = (dimensions: ScoreDimension[], given: AppReview['score_list'] = []): ScoreValue[] =>
  dimensions.map(({ id, key }) => ({ id, name: key, value: given.find((score) => score.id === id)?.value ?? 0 }))

/** Whether every row has its stars; the user hears which one is missing. */
export function checkUpdate(scores: ScoreValue[]): boolean {
  const missing = scores.find(({ value }) => !value)
  if (missing) toast({ title: `请为${missing.name}评分` })
  return !missing
}

/** Changes the user's review, or adds one without an id. */
export const sendReview = (app_id: string, app_reviews_id: string | undefined, data: ReviewContent & Partial<Place>) =>
  app_reviews_id
    ? sendRequest('cmdAppReviewsUpdate', { ...data, app_reviews_id })
    : sendRequest('cmdAppReviewsAdd', { ...data, app_id, page_id: '' })

import { reactive } from 'vue'
import { checkRsp, sendRequest } from '@/core/server/client'
import type { ScoreValue } from './records'

/** What the user has given an education app, until it is sent. */
export const appScoreMgr = reactive({
  app_id: '',
  /** In fen */
  cost: 0,
  values: [] as ScoreValue[],
  /** The user's review of the app, '' without one */
  app_review_id: '',
})

/** Gets what an app is rated by, with the stars that the user gave it before. False when that failed. */
export async function loadScores(app_id: string): Promise<boolean> {
  Object.assign(appScoreMgr, { app_id: '', app_review_id: '', values: [] }) // or another app's stars would count
  const dimensions = await sendRequest('cmdAppReviewsModelScore', { app_id })
  if (!checkRsp(dimensions)) return false
  const own = await sendRequest('cmdAppReviewsMy', { app_id })
  const review = checkRsp(own) ? own.body.list[0] : undefined
  const starsOf = (dimension: number) => review?.score_list.find(({ id }) => id === dimension)?.value ?? 0
  appScoreMgr.app_id = app_id
  appScoreMgr.app_review_id = review?.id ?? ''
  appScoreMgr.values = dimensions.body.list.map(({ id, key }) => ({ id, name: key, value: starsOf(id) }))
  return true
}

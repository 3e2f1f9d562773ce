import { reactive } from 'vue'
import { checkRsp, command, sendRequest } from '@/core/server/client'

interface ScoreValue {
  id: number
  name: string
  /** From 1 to 5 stars, 0 for none yet */
  value: number
}

/** What the user has given an education app, until it is sent. */
export const appScoreMgr = reactive({
  app_id: '',
  /** In fen */
  cost: 0,
  values: [] as ScoreValue[],
  /** The user's review of the app, '' without one */
  app_review_id: '',
})

/** One of the things that an app is rated by; `key` is its name */
interface Dimension {
  id: number
  key: string
}

interface Review {
  id: string
  score_list: ScoreValue[]
}

/** Gets what an app is rated by, with the stars that the user gave it before. False when that failed. */
export async function loadScores(app_id: string): Promise<boolean> {
  Object.assign(appScoreMgr, { app_id: '', app_review_id: '', values: [] }) // or another app's stars would count
  const { data } = await sendRequest<{ list: Dimension[] }>(command.cmdAppReviewsModelScore, { app_id })
  if (!checkRsp(data)) return false
  const { data: own } = await sendRequest<{ list: Review[] }>(command.cmdAppReviewsMy, { app_id })
  const review = checkRsp(own) ? own.body.list[0] : undefined
  const starsOf = (dimension: number) => review?.score_list.find(({ id }) => id === dimension)?.value ?? 0
  appScoreMgr.app_id = app_id
  appScoreMgr.app_review_id = review?.id ?? ''
  appScoreMgr.values = data.body.list.map(({ id, key }) => ({ id, name: key, value: starsOf(id) }))
  return true
}

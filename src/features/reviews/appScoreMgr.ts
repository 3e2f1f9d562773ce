import { reactive } from 'vue'
import { sendRequest } from '@/core/client/requests'
import { knownUid, userInfo } from '@/core/session/userInfo'
import { loadMyReview, starRows } from './rating/myReview'
import type { ScoreValue } from './records'
import { meanOf } from './scores/scores'

interface Rating {
  /** The app and the user that the values were loaded for */
  app_id: string
  uid?: string
  /** In fen */
  cost: number
  values: ScoreValue[]
  /** The user's review of the app, '' without one */
  app_review_id: string
  need_save: boolean
}

const empty = (): Rating => ({ app_id: '', uid: '', cost: 0, values: [], app_review_id: '', need_save: false })

/** What the user has given an education app, until it is sent. */
export const appScoreMgr = reactive({
  ...empty(),

  resetData() {
    Object.assign(this, empty())
  },

  /** Makes it hold this user's rating of the app, unless it does already. False when that failed. */
  async updateAppValues(app_id: string, takesCost: boolean): Promise<boolean> {
    const uid = knownUid()
    if (this.app_id === app_id && this.uid === uid) return true
    // A screen may have set the amount for this app; the one that goes with another rating must not stay.
    const cost = takesCost && this.app_id ? 0 : this.cost
    Object.assign(this, empty(), { cost })
    const loaded = await loadMyReview(app_id)
    if (!loaded) return false
    const { model, review } = loaded
    const values = starRows(model.list, review?.score_list)
    Object.assign(this, { app_id, uid, values, app_review_id: review?.id ?? '' })
    if (takesCost && review) this.cost = review.cost
    return true
  },

  /** Not used yet. The mean of the values, cut after one decimal */
  getScore() {
    return Math.floor(10 * meanOf(this.values)) / 10
  },

  /** Not used yet. Whether there is anything to rate */
  checkValid() {
    return this.values.length > 0
  },

  /** The user has confirmed the rating, so `updateScore` may send it. */
  saveScore() {
    this.need_save = Boolean(this.app_id)
  },

  /** Not used yet. Sends a confirmed rating, and is empty after any reply. False when there is nothing to send. */
  async updateScore(page_id: string) {
    if (!this.need_save || this.uid !== userInfo.getUid) return false
    const { app_id, app_review_id, values, cost } = this
    const rating = { score_list: values, page_id, cost }
    const reply = app_review_id
      ? await sendRequest('cmdAppReviewsUpdateScoreAndCost', { ...rating, app_reviews_id: app_review_id })
      : await sendRequest('cmdAppReviewsAdd', { ...rating, app_id, content: '', pic_list: [] })
    this.resetData()
    return reply
  },

  /** Not used yet. Confirms the rating and sends it at once. */
  updateScoreAndCost(page_id: string) {
    this.saveScore()
    return this.updateScore(page_id)
  },
})

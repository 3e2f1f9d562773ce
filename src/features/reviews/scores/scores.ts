import { sumOf } from '@/core/format/numbers'
import { push } from '@/kit/pages'
import type { AppReview, ScoreDimension, ScoreValue } from '../records'

type Stars = { value: number }

export const meanOf = (scores: Stars[]) => scores.length && sumOf(scores, ({ value }) => value) / scores.length

/** The score of a review out of five, with one decimal; "0" for one without scores */
export const reviewScore = (scores: Stars[]) => (scores.length ? meanOf(scores).toFixed(1) : '0')

/** The scores of a review under the names of their dimensions; one that the app no longer has stays nameless. */
export const namedScores = ({ score_list }: AppReview, dimensions: ScoreDimension[]): ScoreValue[] =>
  score_list.map(({ id, value }) => ({ id, value, name: dimensions.find((one) => one.id === id)?.key ?? '' }))

export const openParaphrase = (appId: string) => push('/mall-sub-pack/online-education/paraphrase', { appId })

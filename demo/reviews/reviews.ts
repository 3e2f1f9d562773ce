import { sumOf } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { AppReview } from '../../src/features/reviews/records.ts'
import type { App } from '../courses/apps.ts'
import { DAY, now } from '../frame/clock.ts'
import { fail } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { dice } from '../pictures/dice.ts'
import { reviewSeeds } from './data/reviews.ts'
import { dimensions } from './dimensions.ts'

type Scores = AppReview['score_list']

export interface Review extends Omit<AppReview, 'app_name' | 'app_icon' | 'author_info' | 'is_like'> {
  /** The uid of its author */
  by: string
  /** From 2 to 10: the quick score or twice the mean of the scores, whichever was given last */
  star: number
  deleted?: boolean
}

const UNWRITTEN = { content: '', pic_list: [], cost: 0, likes: 0 }

export const starOf = (scores: Scores) => (2 * sumOf(scores, ({ value }) => value)) / scores.length

const scoresOf = (stars: number[]) => dimensions.map(({ id }, place) => ({ id, value: stars[place]! }))

const reviews = kept('appReviews', () =>
  reviewSeeds.map(
    ({ app_id, by, stars, yuan, daysAgo, likes, text, pictures = [] }, place): Review => ({
      ...{ id: `ar${place + 1}`, app_id, by, likes, content: text, cost: 100 * yuan, time: now() - daysAgo * DAY },
      score_list: scoresOf(stars),
      star: starOf(scoresOf(stars)),
      pic_list: pictures.map((name) => `demo/article/${name}.svg`),
    }),
  ),
)

const standing = () => reviews().filter(({ deleted }) => !deleted)

export const existingReview = (id: string) =>
  standing().find((review) => review.id === id) ?? fail(errorCode.ERR_APP_REVIEWS_NOT_EXIST)

export const reviewBy = (uid: string, appId: string) =>
  standing().find(({ by, app_id }) => by === uid && app_id === appId)

/** An empty one, for the caller to fill */
export function addReview(by: string, app_id: string): Review {
  const review = { ...UNWRITTEN, id: `ar${reviews().length + 1}`, app_id, by, star: 0, score_list: [], time: now() }
  reviews().push(review)
  return review
}

/** Those of raters whom the demo has no account for. They fall by chance around the app's reputation. */
function strangersReviews({ id, reputation }: App): Review[] {
  const { between, roll } = dice(`ratings/${id}`)
  return Array.from({ length: reputation && between(20, 60) }, (_, place) => {
    const mood = reputation / 2 + (roll() - roll()) * 1.6
    const score_list = scoresOf(dimensions.map(() => Math.min(5, Math.round(mood + roll() - 0.5))))
    const by = `rater${place}`
    return { ...UNWRITTEN, id: `${id}-${by}`, app_id: id, by, star: starOf(score_list), score_list, time: 0 }
  })
}

/** All grades, shares and counts of raters come from here. */
export const reviewsOf = (app: App) => [
  ...strangersReviews(app),
  ...standing().filter(({ app_id }) => app_id === app.id),
]

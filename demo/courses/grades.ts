import { sumOf } from '../../src/core/format/numbers.ts'
import { reviewsOf } from '../reviews/reviews.ts'
import type { App } from './apps.ts'

const STARS = [1, 2, 3, 4, 5]

/** From 0 to 10, with one decimal; 0 while nobody has rated the app */
export function gradeOf(app: App): number {
  const ratings = reviewsOf(app)
  const stars = sumOf(ratings, ({ star }) => star)
  return stars && Math.round((stars / ratings.length) * 10) / 10
}

/** What the app's page tells this user of its ratings */
export function ratingFigures(app: App, uid: string) {
  const ratings = reviewsOf(app)
  const own = ratings.find(({ by }) => by === uid)
  const countOf = (stars: number) => ratings.filter(({ star }) => Math.round(star / 2) === stars).length
  return {
    star_list: STARS.map((stars) => ratings.length && Math.round((100 * countOf(stars)) / ratings.length)),
    self_star: own ? 2 * Math.round(own.star / 2) : 0,
    self_app_reviews_id: own?.id ?? '',
    grade_user_num: ratings.length,
    review_num: ratings.filter(({ content }) => content).length,
  }
}

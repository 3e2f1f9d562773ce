import { dice } from '../pictures/dice.ts'
import type { App } from './apps.ts'

/** What a grade needs to know of a review */
interface Rating {
  id: string
  /** The uid of its author */
  by: string
  /** From 2 to 10 */
  star: number
  isWritten: boolean
}

const STARS = [1, 2, 3, 4, 5]

/** All grades, shares and counts of raters come from here. */
function ratingsOf({ id, reputation }: App): Rating[] {
  const { between, roll } = dice(`ratings/${id}`)
  return Array.from({ length: reputation && between(20, 60) }, (_, place) => {
    const stars = Math.round(reputation / 2 + (roll() - roll()) * 1.6)
    return { id: `${id}-${place}`, by: `rater${place}`, star: 2 * Math.min(5, stars), isWritten: false }
  })
}

/** From 0 to 10, with one decimal; 0 while nobody has rated the app */
export function gradeOf(app: App): number {
  const ratings = ratingsOf(app)
  const sum = ratings.reduce((sum, { star }) => sum + star, 0)
  return sum && Math.round((sum / ratings.length) * 10) / 10
}

/** What the app's page tells this user of its ratings */
export function ratingFigures(app: App, uid: string) {
  const ratings = ratingsOf(app)
  const own = ratings.find(({ by }) => by === uid)
  const countOf = (stars: number) => ratings.filter(({ star }) => Math.round(star / 2) === stars).length
  return {
    star_list: STARS.map((stars) => ratings.length && Math.round((100 * countOf(stars)) / ratings.length)),
    self_star: own ? 2 * Math.round(own.star / 2) : 0,
    self_app_reviews_id: own?.id ?? '',
    grade_user_num: ratings.length,
    review_num: ratings.filter(({ isWritten }) => isWritten).length,
  }
}

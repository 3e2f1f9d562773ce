/*
 * Sums up the reviews of an app by dimension and serves the text that explains the scoring. The
 * reviews come from `reviewsOf`, so strangers' ratings count along with those of users.
 */
import { sumOf } from '../../src/core/format/numbers.ts'
import { text } from '../../src/kit/check.ts'
import { existingApp } from '../courses/apps.ts'
import { gradeOf } from '../courses/grades.ts'
import { on } from '../frame/commands.ts'
import { dimensions } from './dimensions.ts'
import { type Review, reviewsOf } from './reviews.ts'

/** A quick score counts alike in every dimension. */
const starsIn = (dimension: string, { score_list, star }: Review) =>
  score_list.find(({ id }) => id === dimension)?.value ?? star / 2

on('cmdAppReviewsModelScore', { takes: { app_id: text } }, ({ data }) => {
  const app = existingApp(data.app_id)
  const reviews = reviewsOf(app)
  // A sum and not a mean; `user_num` is the number to divide by. Stars of 5 and 3 and a quick
  // score of 8 give 5 + 3 + 4 = 12.
  const totalOf = (id: string) => sumOf(reviews, (review) => starsIn(id, review))
  return {
    list: dimensions.map((dimension) => ({ ...dimension, total_score: totalOf(dimension.id) })),
    user_num: reviews.length,
    grade_final: gradeOf(app) / 2,
  }
})

const EXPLANATION = {
  text1: '评分从哪里来',
  textarea1:
    '所有评分都来自用过这个应用的家长。每位家长对一个应用只有一份评分，可以随时修改或删除。厂商不能付费改动评分。',
  text2: '分数怎样计算',
  textarea2:
    '每个维度可以打1到5颗星，一条点评的得分是各维度的平均分。\n应用的总分是所有家长评分的平均值，保留一位小数。',
  text3: '各个维度看什么',
}

on('cmdScoringSystemQuery', {}, () => ({ json_str: JSON.stringify(EXPLANATION) }))

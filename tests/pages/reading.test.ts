/*
 * Checks one article, t1008, for a text about a maths course.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/index/news/news': { query: 'id=t1008', shows: '用了四个月的数学启蒙课' },
})

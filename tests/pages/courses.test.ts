/*
 * Checks four course routes. Both pages opened for app a6 expect the same text, with or without
 * `share=1`.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/online-education/online-education': { query: 'id=102', shows: '思维小火车' },
  '/mall-sub-pack/online-education/online-education-detail': { query: 'appId=a6', shows: '课程类型' },
  '/mall-sub-pack/online-education/h5-subject': { query: 'appId=a6&share=1', shows: '课程类型' },
  '/mall-sub-pack/course-selection/course-selection': { shows: '思维小火车' },
})

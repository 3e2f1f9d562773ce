/*
 * Checks two comparison routes, the subject being JSON in one query and `subject_id` in the other.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/course-comparison/course-contrast': {
    query: 'comeFrom=1&appId=a1&subjectDetail={"id":"102","name":"数学"}',
    shows: '适合年龄',
  },
  '/mall-sub-pack/course-comparison/select-app': { query: 'subject_id=102', shows: '思维小火车' },
})

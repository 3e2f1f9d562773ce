import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/online-education/online-education': { query: 'id=102', shows: '思维小火车' },
})

import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/school-choice/school-news-more/school-news-more': { query: 'id=p1001', shows: '松果' },
})

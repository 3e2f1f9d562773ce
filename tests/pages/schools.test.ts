import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/school-choice/school-detail': { query: 'id=p1001&pt=1&st=1', shows: '校园开放日' },
  '/packageTools/school-choice/school-detail-gallery': { shows: '还没有照片' },
  '/packageTools/school-choice/school-choice': { shows: '松果实验小学北校区' },
  '/packageTools/school-choice/school-news-more/school-news-more': { query: 'id=p1001', shows: '松果' },
})

import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/family_education/contentDetails/contentDetails': {
    query: 'type=2&index=2&link=course_101&id=101',
    shows: '饭桌上的分工',
  },
})

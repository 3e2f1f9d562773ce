/*
 * Checks five lesson routes. Course 101 is opened by two different pages, each expecting its own
 * text, and the height record needs its name, link, id, type and category in the query.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/family_education/contentDetails/contentDetails': {
    query: 'type=2&index=2&link=course_101&id=101',
    shows: '饭桌上的分工',
  },
  '/packageTools/family_education/family_education': { shows: '好好睡觉' },
  '/packageTools/study_coach/study_coach': { query: 'type=0', shows: '谷雨' },
  '/packageTools/family_education/record_height/record_height': {
    query: 'name=身高管理&link=fam_shengao&id=201&type=0&categoryId=10',
    shows: '读懂身高曲线',
  },
  '/packageTools/family_education/I_Interactive/I_Interactive': {
    query: 'link=course_101&id=101&type=0&categoryId=10',
    shows: '帮孩子长高的一天',
  },
})

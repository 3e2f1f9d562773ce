/*
 * Checks thirteen routes in three groups: choosing a school, finding schools by address, and
 * matching primary with middle schools.
 */
import { checkPages } from '../support/checkPages.ts'

// The two result pages share `searchId=1001` but differ in `type` and in what they find: a price
// per square metre with 1, a middle school with 0. School p1001 serves both the detail page and
// its news. The gallery is opened without a query and must say that it has no photos.
await checkPages({
  '/packageTools/school-choice/school-detail': { query: 'id=p1001&pt=1&st=1', shows: '校园开放日' },
  '/packageTools/school-choice/school-detail-gallery': { shows: '还没有照片' },
  '/packageTools/school-choice/school-choice': { shows: '松果实验小学北校区' },
  '/packageTools/school-choice/school-news-more/school-news-more': { query: 'id=p1001', shows: '松果' },
  '/packageTools/school_district_housing/school_district_housing_main': { shows: '住址查学校' },
  '/packageTools/school_district_housing/school_district_housing_tools': { query: 'type=0', shows: '请输入您的住址' },
  '/packageTools/school_district_housing/school_district_housing_result': {
    query: 'searchId=1001&type=1',
    shows: '98500/㎡',
  },
  '/packageTools/school_district_housing/school_district_housing_rules_area': { shows: '海淀区' },
  '/packageTools/school_district_housing/school_district_housing_rules': { query: 'id=3', shows: '孩子户口在海淀区' },
  '/packageTools/school_counterpart/school_counterpart_main': { shows: '初中对口小学' },
  '/packageTools/school_counterpart/school_counterpart_tools': { query: 'type=1', shows: '请输入您要搜索的中学' },
  '/packageTools/school_counterpart/school_counterpart_result': {
    query: 'searchId=1001&type=0',
    shows: '松果实验中学',
  },
  '/packageTools/school_counterpart/school_counterpart_rules': { shows: '选择分区' },
})

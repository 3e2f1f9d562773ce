/*
 * Checks five routes on children's records and heights. The result page gets its range as text,
 * 166.5CM~181.5CM, and heightDetail expects exactly 8 records to be counted in its link.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/children_files/children_files': { shows: '谷雨' },
  '/packageTools/children_files/edit_file': { shows: '北京市-市辖区-东城区' },
  '/packageTools/family_education/contentDetails/heightDetail': {
    query: 'title=身高评估&type=9&index=0&link=fam_shengao&id=201',
    shows: '管理全部8条',
  },
  '/packageTools/family_education/contentDetails/heightResult': { query: 'height=166.5CM~181.5CM', shows: '小满' },
  '/packageTools/family_education/contentDetails/manage_height': { query: 'isHeight=false', shows: '小满' },
})

/*
 * Checks four feed routes, the last two narrowed by a `category` and a `schoolTag` in the query.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/index/index': { shows: '晚上十点才写完作业' },
  '/pages/index/editFeedsChannel/editFeedsChannel': { shows: '幼升小' },
  '/community/thread_list/thread_list': { query: 'category=13', shows: '凑十法讲了三遍没懂' },
  '/community/thread_list/school_tag_list': {
    query: 'schoolTag=1',
    cameFor: '期末改为闯关游园',
    shows: '松果一年级的午饭怎么样',
  },
})

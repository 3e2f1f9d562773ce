/*
 * Checks three review routes; write-remark is opened with `isChange=1`, and the other two concern
 * app a1.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/online-education/write-remark': { query: 'appId=a5&isChange=1', shows: '课程内容' },
  '/mall-sub-pack/online-education/remark-info': {
    query: 'remarkId=ar1&appId=a1',
    cameFor: '陪孩子用了四个月',
    shows: '寒假带孩子试一试',
  },
  '/mall-sub-pack/online-education/paraphrase': { query: 'appId=a1', shows: '评分从哪里来' },
})

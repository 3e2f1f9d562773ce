import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/index/index': { shows: '晚上十点才写完作业' },
  '/pages/index/editFeedsChannel/editFeedsChannel': { shows: '幼升小' },
})

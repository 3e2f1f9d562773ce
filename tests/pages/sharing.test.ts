import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/extend-goods/extend-poster': { shows: '还没有选择要推广的商品' },
  '/mall-sub-pack/extend-goods/new-poster': { shows: '还没有选择要推广的内容' },
})

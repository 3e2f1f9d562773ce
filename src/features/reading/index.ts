export { default as ArticleRecommend } from './article/ArticleRecommend.vue'
export { deleteMews, modifyContent } from './article/ownArticle'
export { default as ContentText } from './text/ContentText.vue'
export { isVisitor } from './visitor'

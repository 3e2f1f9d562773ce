export { default as FeedCard } from './cards/FeedCard.vue'
export type { CFeedsCategory } from './channels/categories'
export * as feedMgr from './feedMgr'
export * as newsListMgr from './newsListMgr'

import { defineAsyncComponent } from 'vue'

// They load when a screen first opens one.
export const CommonOperate = defineAsyncComponent(() => import('./components/CommonOperate.vue'))
export const MoreFun = defineAsyncComponent(() => import('./components/MoreFun.vue'))
export const ExtendShare = defineAsyncComponent(() => import('./components/ExtendShare.vue'))
export const InviteSheet = defineAsyncComponent(() => import('./components/InviteSheet.vue'))
export const CommonPoster = defineAsyncComponent(() => import('./posters/CommonPoster.vue'))
export const KsCenterDownload = defineAsyncComponent(() => import('./download/KsCenterDownload.vue'))
/** Not used yet. */
export const KsArticleDownload = defineAsyncComponent(() => import('./download/KsArticleDownload.vue'))
/** Not used yet. */
export const KsDownLoad = defineAsyncComponent(() => import('./download/KsDownLoad.vue'))
export const H5NavDownload = defineAsyncComponent(() => import('./download/H5NavDownload.vue'))

export { default as ShareBar } from './components/ShareBar.vue'
export { download, getApp } from './download/download'
export { ePosterType } from './enums'
export { getSharePath } from './invitationPath'
export type { PosterArticle, PosterDetail } from './posters/records'
export type { SharedPage } from './sharedPage'
export { useScreenShare } from './useScreenShare'

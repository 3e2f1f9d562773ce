import { defineAsyncComponent } from 'vue'

// They load when a screen first opens one.
export const CommonOperate = defineAsyncComponent(() => import('./components/CommonOperate.vue'))
export const MoreFun = defineAsyncComponent(() => import('./components/MoreFun.vue'))
export const ExtendShare = defineAsyncComponent(() => import('./components/ExtendShare.vue'))
export const CommonPoster = defineAsyncComponent(() => import('./posters/CommonPoster.vue'))

export { ePosterType } from './enums'
export { getSharePath } from './invitationPath'
export type { PosterArticle, PosterDetail } from './posters/records'

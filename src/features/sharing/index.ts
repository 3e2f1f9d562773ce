/*
 * Gathers what the rest of the program imports from the sharing feature. The sheets, the poster
 * and the download parts sit behind dynamic imports, whereas `ShareBar`, the functions and the
 * composable are re-exported directly and load together with this module. Re-exporting one of the
 * late components directly would load it at once for every importer.
 */
import { latePart, lateSheet } from '@/components/states/late'

// They load when a screen first opens one.
export const CommonOperate = lateSheet(() => import('./components/CommonOperate.vue'))
export const MoreFun = lateSheet(() => import('./components/MoreFun.vue'))
export const ExtendShare = lateSheet(() => import('./components/ExtendShare.vue'))
export const InviteSheet = lateSheet(() => import('./components/InviteSheet.vue'))
export const CommonPoster = lateSheet(() => import('./posters/CommonPoster.vue'))
export const KsCenterDownload = latePart(() => import('./download/KsCenterDownload.vue'))
/** Not used yet. */
export const KsArticleDownload = latePart(() => import('./download/KsArticleDownload.vue'))
/** Not used yet. */
export const KsDownLoad = latePart(() => import('./download/KsDownLoad.vue'))
export const H5NavDownload = latePart(() => import('./download/H5NavDownload.vue'))

export { default as ShareBar } from './components/ShareBar.vue'
export { download, getApp } from './download/download'
export { ePosterType } from './enums'
export { getSharePath } from './invitationPath'
export type { PosterArticle, PosterDetail } from './posters/records'
export type { SharedPage } from './sharedPage'
export { useScreenShare } from './useScreenShare'

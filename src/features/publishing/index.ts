/*
 * Gathers what the publishing feature offers to other code. The two sheets are imported
 * dynamically through lateSheet, so their components aren't loaded together with this module.
 */
import { lateSheet } from '@/components/states/late'

export { default as ThreadScore } from './app-score/ThreadScore.vue'
export * as editorMgr from './drafts/editorMgr'
export type { CVideoEditor } from './drafts/kinds/videoDraft'
export { lostReply } from './drafts/outcome'
export type { LocalVideoInfo } from './records'
export { uploadPicture } from './uploads/pictures'
export * as videoUploader from './uploads/videoUploader'
export * as voteMgr from './vote/voteMgr'

export const SelectEditor = lateSheet(() => import('./components/SelectEditor.vue'))
export const AgeSheet = lateSheet(() => import('./components/AgeSheet.vue'))

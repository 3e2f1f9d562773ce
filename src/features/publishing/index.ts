import { defineAsyncComponent } from 'vue'

export { default as ThreadScore } from './app-score/ThreadScore.vue'
export * as editorMgr from './drafts/editorMgr'
export type { CVideoEditor } from './drafts/kinds/videoEditor'
export type { LocalVideoInfo } from './records'
export { uploadPicture } from './uploads/pictures'
export * as videoUploader from './uploads/videoUploader'
export * as voteMgr from './vote/voteMgr'

export const SelectEditor = defineAsyncComponent(() => import('./components/SelectEditor.vue'))
export const AgeSheet = defineAsyncComponent(() => import('./components/AgeSheet.vue'))

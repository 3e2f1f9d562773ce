import { defineAsyncComponent } from 'vue'

export { parseCircle } from './drafts/circle'
export * as editorMgr from './drafts/editorMgr'
export { EditorType } from './drafts/editorType'
export type { CVideoEditor } from './drafts/kinds/videoEditor'
export * as publishEntry from './publishEntry'
export type { LocalVideoInfo } from './records'
export { uploadPicture } from './uploads/pictures'
export * as videoUploader from './uploads/videoUploader'
export * as voteMgr from './vote/voteMgr'

export const SelectEditor = defineAsyncComponent(() => import('./components/SelectEditor.vue'))
export const AgeSheet = defineAsyncComponent(() => import('./components/AgeSheet.vue'))

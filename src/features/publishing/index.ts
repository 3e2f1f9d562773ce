import { defineAsyncComponent } from 'vue'

export * as editorMgr from './drafts/editorMgr'
export { EditorType } from './drafts/editorType'
export * as publishEntry from './publishEntry'
export * as videoUploader from './uploads/videoUploader'
export * as voteMgr from './vote/voteMgr'

export const SelectEditor = defineAsyncComponent(() => import('./components/SelectEditor.vue'))
export const AgeSheet = defineAsyncComponent(() => import('./components/AgeSheet.vue'))

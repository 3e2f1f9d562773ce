import { defineAsyncComponent } from 'vue'

export { EditorType } from './drafts/editorType'
export * as editorMgr from './editorMgr'
export * as publishEntry from './publishEntry'
export * as videoUploader from './videoUploader'
export * as voteMgr from './voteMgr'

export const SelectEditor = defineAsyncComponent(() => import('./components/SelectEditor.vue'))
export const AgeSheet = defineAsyncComponent(() => import('./components/AgeSheet.vue'))

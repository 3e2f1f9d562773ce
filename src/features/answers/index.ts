import { defineAsyncComponent } from 'vue'

export * as askClient from './askClient'

export const NewBookSheet = defineAsyncComponent(() => import('./diary/NewBookSheet.vue'))

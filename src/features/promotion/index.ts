import { defineAsyncComponent } from 'vue'

export const KsPublishEmpty = defineAsyncComponent(() => import('./KsPublishEmpty.vue'))

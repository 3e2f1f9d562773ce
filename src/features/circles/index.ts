import { defineAsyncComponent } from 'vue'

/** Loads with the first menu that is opened. */
export const MoreOperation = defineAsyncComponent(() => import('./components/MoreOperation.vue'))

import { defineAsyncComponent } from 'vue'

export { useCardMenu } from './more-menu/useCardMenu'

/** Loads with the first menu that is opened. */
export const MoreOperation = defineAsyncComponent(() => import('./more-menu/MoreOperation.vue'))

/** The card of a thread. It loads with the first list that has one. */
export const KsCircleItem = defineAsyncComponent(() => import('./threads/KsCircleItem.vue'))

import { latePart, lateSheet } from '@/components/states/late'

export { useCardMenu } from './more-menu/useCardMenu'

/** Loads with the first menu that is opened. */
export const MoreOperation = lateSheet(() => import('./more-menu/MoreOperation.vue'))

/** The card of a thread. It loads with the first list that has one. */
export const KsCircleItem = latePart(() => import('./threads/KsCircleItem.vue'))

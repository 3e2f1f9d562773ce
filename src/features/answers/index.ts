/*
 * Exports the feature's requests as one namespace, and a sheet whose component is imported late.
 */
import { lateSheet } from '@/components/states/late'

export * as askClient from './askClient'

export const NewBookSheet = lateSheet(() => import('./diary/NewBookSheet.vue'))

import { lateSection } from '@/components/states/late'

export { goHeightDetail } from './lessonEntries'
export { useLessonFiles } from './lessonFiles'
export { default as LessonText } from './reader/LessonText.vue'
export { ketwordBack } from './reader/leaving'
export { getLinkText, paragraphsMarkup } from './reader/lessonMarkup'
export { type LessonQuery, placeOf, readLessonQuery } from './reader/lessonQuery'
export { lessonShare } from './reader/lessonShare'
export { courseKind, itemsOfType, itemType } from './records'
export { HEIGHT_PAGE, inAddress } from './routes'

/** The tabs of a course's or a district's feeds. They load with the first screen that places them. */
export const TopicTabs = lateSection(() => import('./topics/TopicTabs.vue'))

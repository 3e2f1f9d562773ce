import { computed, watch } from 'vue'
import { type LoadedRecord, useRecord } from '@/core/use/useRecord'
import type { Course } from './course'
import type { LinkContext } from './lessonLinks'
import { getLinkText } from './lessonMarkup'

/** The lessons of a course, at first with plain text for links: the server is asked where those lead. */
export function useLinkedLessons(course: LoadedRecord<Course>, context: LinkContext) {
  const linked = useRecord(async () => course.value && getLinkText(course.value.subjectList, context), { auto: false })
  watch(() => course.value, linked.refresh)
  return computed(() => linked.value ?? course.value?.subjectList ?? [])
}

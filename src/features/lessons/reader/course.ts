import { MISSING } from '@/core/use/useRecord'
import type { LessonFiles } from '../lessonFiles'
import { type FamLessonItem, itemsOfType, itemType } from '../records'
import { getLinkText, paragraphsMarkup } from './lessonMarkup'
import type { LessonQuery } from './lessonQuery'

/** The course's items by their use; MISSING when it has none of the type that the query asks for. */
export async function loadCourse(query: LessonQuery, files: LessonFiles) {
  const items = (await files.items(query.kind, query.link)) ?? []
  const course = {
    classroomList: itemsOfType(items, itemType.classroom),
    subjectList: await getLinkText(items),
    testList: itemsOfType(items, itemType.test).filter(({ content_list }) => content_list.data?.length),
    verdicts: itemsOfType(items, itemType.verdicts)[0]?.content_list ?? [],
    introduction: paragraphsMarkup(itemsOfType(items, itemType.introduction).at(-1)?.content_list ?? []),
  }
  return listOfType(course, query.type).length ? course : MISSING
}

export type Course = Exclude<Awaited<ReturnType<typeof loadCourse>>, typeof MISSING>

type Lists = Record<'classroomList' | 'subjectList' | 'testList', FamLessonItem[]>

/** A score belongs to the tests that gave it. */
export function listOfType(course: Lists, type: number): FamLessonItem[] {
  if (type === itemType.classroom) return course.classroomList
  if (type === itemType.lesson) return course.subjectList
  return type === itemType.test || type === itemType.score ? course.testList : []
}

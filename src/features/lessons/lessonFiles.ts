import { getSFamList, getStudyCoachFile } from '@/core/tables/dataMgr'
import { usePageSignal } from '@/core/use/usePageSignal'
import { loadCourses } from './courses'
import { type CourseKind, courseKind, type FamCourse, type FamLesson, type FamLessonItem } from './records'

/** Reads the lesson files and course tables for one page, each of them once. Retries end with the signal. */
export function lessonFiles(signal?: AbortSignal) {
  const files = new Map<string, Promise<FamLesson | null>>()
  const tables = new Map<CourseKind, Promise<FamCourse[]>>()

  /** Null when there is no such file */
  const file = (kind: CourseKind, name: string) =>
    once(files, `${kind}/${name}`, () =>
      (kind === courseKind.study ? getStudyCoachFile : getSFamList)<FamLesson>(name, signal),
    )

  /** The items of all files of a course's `Link`, in order; nothing when none of the files exists. */
  async function items(kind: CourseKind, link: string): Promise<FamLessonItem[] | undefined> {
    const names = kind === courseKind.study ? link.split(',') : [link]
    const found = (await Promise.all(names.map((name) => file(kind, name)))).filter((one) => one !== null)
    return found.length ? found.flatMap(withUniqueIds) : undefined
  }

  return { file, items, courses: (kind: CourseKind) => once(tables, kind, () => loadCourses(kind)) }
}

export type LessonFiles = ReturnType<typeof lessonFiles>

/** A load that is still retried when the screen closes fails with NoAnswer. */
export const useLessonFiles = () => lessonFiles(usePageSignal())

/** Every file counts its items from 1, so their ids get the file's in front. */
const withUniqueIds = ({ id, content }: FamLesson) =>
  (content ?? []).map((item) => ({ ...item, id: `${id}_${item.id}` }))

function once<Key, Value>(known: Map<Key, Value>, key: Key, make: () => Value) {
  const value = known.get(key) ?? make()
  known.set(key, value)
  return value
}

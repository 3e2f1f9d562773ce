import type { CourseCategory, FamCourse } from '../records'

/** A course with what a screen knows about it */
export interface ShownCourse extends FamCourse {
  hadRead?: boolean
  showRedDot?: boolean
  /** Its place in the catalogue, and the number of courses there */
  subIndex?: number
  length?: number
}

export type ShownCategory = CourseCategory<ShownCourse>

export const growthCourse = { height: '201', weight: '204' }

const CATALOGUE_AGE = 3

function groupByCate(courses: ShownCourse[]): ShownCategory[] {
  const names = new Set(courses.map(({ Cate }) => Cate))
  return [...names].map((name) => ({ name, sub: courses.filter(({ Cate }) => Cate === name) }))
}

/** The catalogue is for one age. Unlike the coach it leaves out the lower bound of a course and takes the upper one. */
export function catalogueCategories(courses: FamCourse[]): ShownCategory[] {
  const offered = courses.filter(
    (course) => Number(course.Enable) === 1 && CATALOGUE_AGE > course['Age-down'] && CATALOGUE_AGE <= course['Age-up'],
  )
  const numbered = offered.map((course, subIndex) => ({ ...course, subIndex, length: offered.length }))
  return groupByCate(numbered).map(({ name, sub }) => ({ name, sub: sub.sort((a, b) => a.Order - b.Order) }))
}

/** In the order of the file; only groups that are named by a whole number come first, as the keys of an object do. */
export const coachCategories = (courses: FamCourse[]): ShownCategory[] =>
  Object.values(Object.fromEntries(groupByCate(courses).map((category) => [category.name, category])))

export const filterCourseList = (categories: ShownCategory[], age: number): ShownCategory[] =>
  categories.map(({ name, sub }) => ({
    name,
    sub: sub.filter((course) => age >= course['Age-down'] && age < course['Age-up']),
  }))

/** Marks the courses that were read, and gives those in `dueIds` a red dot. */
export const setProgress = (categories: ShownCategory[], readIds: string[], dueIds: string[] = []): ShownCategory[] =>
  categories.map(({ name, sub }) => ({
    name,
    sub: sub.map((course) => ({
      ...course,
      hadRead: readIds.includes(String(course.Id)),
      showRedDot: dueIds.includes(String(course.Id)),
    })),
  }))

/** The groups that have enabled courses, each with those of them that are offered for this sex. */
export function offeredCategories(categories: ShownCategory[], sex: number): ShownCategory[] {
  const isSex = ({ Gender }: FamCourse) =>
    Gender === undefined || Gender === null || String(Gender).includes(String(sex))
  return categories.flatMap(({ name, sub }) => {
    const enabled = sub.filter(({ Enable }) => Number(Enable) === 1)
    return enabled.length ? { name, sub: enabled.filter(isSex) } : []
  })
}

import { back, push, replace, switchTab } from '@/kit/pages'
import { courseOfFiles, getLabelContent, loadCourses } from '../courses'
import { courseKind, courseType } from '../records'
import { INTERACTIVE_PAGE, kindInQuery, TOPIC_PAGE } from '../routes'
import type { LessonQuery } from './lessonQuery'

/** A new course that the study coach has opened gives way to its topic page, which marks it as read. */
export function leaveReader(query: LessonQuery) {
  const isStudy = query.kind === courseKind.study
  const isNewCourse = isStudy ? query.isFirst : query.from === 'family_education'
  if (!isNewCourse) return query.openFromShare ? switchTab('/pages/index/index') : back()
  return replace(INTERACTIVE_PAGE, {
    ...kindInQuery(query.kind),
    from: isStudy ? query.from : undefined,
    name: query.name,
    link: query.link,
    index: query.subIndex,
    length: query.subLength,
    id: query.id,
    tag_content: query.tagContent,
    cate: query.cateName,
  })
}

/**
 * From a lesson that a link has opened, on to the topic page of its course. That page is told the group of this one,
 * or with `inOwnGroup` the course's own.
 */
export async function ketwordBack(query: LessonQuery, { inOwnGroup = false } = {}) {
  const courses = await loadCourses(query.kind)
  const course = query.unitId
    ? courses.find(({ Id }) => String(Id) === query.unitId)
    : courseOfFiles(courses, query.link)
  if (!course) return back()
  const label = await getLabelContent(course.Name)
  return push(course.Type === courseType.topic ? TOPIC_PAGE : INTERACTIVE_PAGE, {
    ...kindInQuery(query.kind),
    from: query.from,
    name: course.Name,
    link: course.Link,
    index: query.subIndex,
    length: query.subLength,
    id: course.Id,
    ...(label !== undefined && { tag_content: label, cate: inOwnGroup ? course.Cate : query.cateName }),
  })
}

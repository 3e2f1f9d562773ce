import { ref } from 'vue'
import { ignoreNoAnswer } from '@/core/client/requests'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { type Link, linkTo, push, type QueryValues, usePage } from '@/kit/pages'
import { getLabelContent } from '../courses'
import { type LessonFiles, useLessonFiles } from '../lessonFiles'
import { type CourseKind, courseKind, courseType, type FamLessonItem, itemType } from '../records'
import { INTERACTIVE_PAGE, inAddress, kindInQuery, LESSON_PAGE, TOPIC_PAGE } from '../routes'
import { growthCourse, type ShownCourse } from './categories'

type FindAddress = (course: ShownCourse, files: LessonFiles) => Promise<Link | undefined>

/** What a tap on a tile does. A page that the user has left while the lesson files came opens nothing. */
export function useCourseOpener(findAddress: FindAddress) {
  const files = useLessonFiles()
  const { active } = usePage()
  /** The wait shows on this course's tile: a masked indicator would cover the dialog that retries a file. */
  const openingId = ref<ShownCourse['Id']>()

  async function openCourse(course: ShownCourse) {
    if (openingId.value !== undefined || !checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    openingId.value = course.Id
    try {
      const address = await findAddress(course, files).catch(ignoreNoAnswer)
      if (address && active.value) await push(address)
    } finally {
      openingId.value = undefined
    }
  }

  return { openingId, openCourse }
}

/** In the catalogue a new course opens on its classroom question. */
export async function catalogueAddress(course: ShownCourse, files: LessonFiles) {
  if (course.Type === courseType.topic) return topicAddress(course)
  if (course.Type !== courseType.lessons) return
  const classroom = await openingItem(course, courseKind.family, itemType.classroom, files)
  return classroom ? readerAddress(course, classroom) : interactiveAddress(course, courseKind.family)
}

/** In the coach a new course opens on its test. A study course has lessons whatever its type. */
export async function coachAddress(kind: CourseKind, course: ShownCourse, files: LessonFiles) {
  const isStudy = kind === courseKind.study
  const tag_content = await getLabelContent(course.Name)
  if (!isStudy && course.Type === courseType.topic)
    return topicAddress(course, { isHeight: String(course.Id) === growthCourse.height, tag_content })
  if (!isStudy && course.Type !== courseType.lessons) return

  const test = await openingItem(course, kind, itemType.test, files)
  if (!test) return interactiveAddress(course, kind, { tag_content, from: isStudy ? 'study_coach' : undefined })
  const origin = isStudy ? { from: 'study_coach', taskId: test.id } : { from: 'family_education', tag_content }
  return readerAddress(course, test, { isFirst: true, ...origin })
}

/** Nothing for a course that was read, or has no such item */
async function openingItem(course: ShownCourse, kind: CourseKind, type: number, files: LessonFiles) {
  if (course.hadRead) return
  return (await files.items(kind, course.Link))?.find((item) => item.type === type)
}

const courseQuery = ({ Name, Link, Id, Cate, length }: ShownCourse) => ({
  name: inAddress(Name),
  link: inAddress(Link),
  id: Id,
  length: length ?? '',
  cate: inAddress(Cate),
})

const readerAddress = (course: ShownCourse, { title, type, index }: FamLessonItem, more?: QueryValues) =>
  linkTo(LESSON_PAGE, {
    title: inAddress(title),
    type,
    index,
    ...courseQuery(course),
    subindex: course.subIndex ?? '',
    nav_title: inAddress(course.Name),
    ...more,
  })

const pageQuery = (course: ShownCourse, kind: CourseKind) => ({
  ...courseQuery(course),
  index: course.subIndex ?? '',
  ...kindInQuery(kind),
})

const topicAddress = (course: ShownCourse, more?: QueryValues) =>
  linkTo(TOPIC_PAGE, { ...pageQuery(course, courseKind.family), hadRead: Boolean(course.hadRead), ...more })

const interactiveAddress = (course: ShownCourse, kind: CourseKind, more?: QueryValues) =>
  linkTo(INTERACTIVE_PAGE, { ...pageQuery(course, kind), ...more })

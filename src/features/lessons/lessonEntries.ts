/*
 * Finds a height or weight lesson by title or type and opens its page. The two lesson files and
 * the course row are loaded together, then the height file is searched before the weight file.
 */
import { getDataTable, getSFamList } from '@/core/tables/dataMgr'
import { push } from '@/kit/pages'
import type { FamCourse, FamLesson, FamLessonItem } from './records'
import { HEIGHT_FILE, HEIGHT_PAGE } from './routes'

async function getSubDetail(link: string): Promise<FamCourse | undefined> {
  const courses = await getDataTable<FamCourse>('fam_sub')
  return courses.data_obj.data.find((course) => course.Link === link)
}

/** Opens the lesson on height or weight with that title, or the first of that type. */
export async function goHeightDetail(wanted: string | number) {
  // The comparison is strict, so a type has to be passed as a number: 9 matches type 9, '9' does
  // not.
  const isWanted = ({ title, type }: FamLessonItem) => title === wanted || type === wanted
  const [height, weight, course] = await Promise.all([
    getSFamList<FamLesson>(HEIGHT_FILE),
    getSFamList<FamLesson>('fam_tizhong'),
    getSubDetail(HEIGHT_FILE),
  ])
  const isHeight = height?.content?.some(isWanted)
  const content = (isHeight ? height : weight)?.content ?? []
  // Gives -1 without a match; `content[-1]` is then undefined and the guard below returns.
  const index = content.findIndex(isWanted)
  const lesson = content[index]
  // The height file is needed for a weight lesson too, since the page gets its id.
  if (!height || !course || !lesson) return
  push(HEIGHT_PAGE, {
    ...(!isHeight && { isHeight: false }),
    title: lesson.title,
    type: lesson.type,
    index,
    link: HEIGHT_FILE,
    id: height.id,
    nav_title: course.Name,
    cate: course.Cate,
  })
}

import { getDataTable, getSFamList } from '@/core/tables/dataMgr'
import { push } from '@/kit/pages'

/** A course of family education */
export interface FamCourse {
  Id: number
  Name: string
  Cate: string
  Link: string
}

export async function getSubDetail(link: string): Promise<FamCourse | undefined> {
  const courses = await getDataTable<FamCourse>('fam_sub')
  return courses.data_obj.data.find((course) => course.Link === link)
}

interface LessonFile {
  id: number | string
  content: { title: string; type: number }[]
}

const HEIGHT_FILE = 'fam_shengao'

/** Opens the lesson on height or weight with that title. */
export async function goHeightDetail(title: string) {
  const [height, weight, course] = await Promise.all([
    getSFamList<LessonFile>(HEIGHT_FILE, true),
    getSFamList<LessonFile>('fam_tizhong', true),
    getSubDetail(HEIGHT_FILE),
  ])
  const isHeight = height.content.some((lesson) => lesson.title === title)
  const { content } = isHeight ? height : weight
  const index = content.findIndex((lesson) => lesson.title === title)
  const lesson = content[index]
  if (!course || !lesson) return
  push('/packageTools/family_education/contentDetails/heightDetail', {
    ...(!isHeight && { isHeight: false }),
    title,
    type: lesson.type,
    index,
    link: HEIGHT_FILE,
    id: height.id,
    nav_title: course.Name,
    cate: course.Cate,
  })
}

import { services } from '@/core/app/services'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { getDataTable, getSFamList } from '@/core/tables/dataMgr'
import { push } from '@/kit/pages'

/** Loads the user's student-status folders and, with `navigate`, opens them, or the tool that makes the first one. */
export async function getGoStudentToolUrl(navigate = false) {
  await services.studentMgr.init()
  const folders = await services.studentMgr.sendGetStudentStatusList()
  if (!navigate) return
  push(`/packageTools/student_status/student_status_${folders?.length ? 'main' : 'tools'}`)
}

export interface SchoolDistrict {
  Id: number
  Area: string
}

/** The districts of Beijing, in the order of every list that shows them. */
export const toolDistricts: SchoolDistrict[] = [
  { Id: 3, Area: '海淀区' },
  { Id: 4, Area: '朝阳区' },
  { Id: 2, Area: '西城区' },
  { Id: 1, Area: '东城区' },
  { Id: 5, Area: '丰台区' },
  { Id: 6, Area: '石景山区' },
  { Id: 7, Area: '门头沟区' },
  { Id: 11, Area: '通州区' },
  { Id: 10, Area: '顺义区' },
  { Id: 8, Area: '房山区' },
  { Id: 15, Area: '怀柔区' },
  { Id: 9, Area: '昌平区' },
  { Id: 12, Area: '大兴区' },
  { Id: 13, Area: '密云区' },
  { Id: 16, Area: '延庆区' },
  { Id: 14, Area: '平谷区' },
]

/** The district that the user chose for the student tools; its Id is -1 before the first choice. */
export async function getToolsStudentCity(): Promise<SchoolDistrict | null> {
  const { data } = await sendRequest<{ city: number }>(command.getToolsStudentCity)
  if (!checkRsp(data)) return null
  const { city } = data.body
  return { Id: city, Area: toolDistricts.find(({ Id }) => Id === city)?.Area ?? '' }
}

export const setToolsStudentCity = (city: number) =>
  sendRequest(command.setToolsStudentCity, { city }).catch(() => null)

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
  if (!course || index < 0) return
  const query = [
    ...(isHeight ? [] : ['isHeight=false']),
    `title=${title}`,
    `type=${content[index]?.type}`,
    `index=${index}`,
    `link=${HEIGHT_FILE}`,
    `id=${height.id}`,
    `nav_title=${course.Name}`,
    `cate=${course.Cate}`,
  ]
  push(`/packageTools/family_education/contentDetails/heightDetail?${query.join('&')}`)
}

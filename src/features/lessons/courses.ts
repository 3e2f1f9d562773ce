import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { getDataTable, getFreshTable } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { type CourseKind, courseKind, type FamCourse } from './records'

/** All rows in the order of the file, also those that aren't offered. */
export async function loadCourses(kind: CourseKind): Promise<FamCourse[]> {
  const table = await getFreshTable<FamCourse>(kind === courseKind.study ? 'study_sub' : 'fam_sub')
  return table.data_obj.data
}

/** The course to which these lesson files belong. */
export const courseOfFiles = (courses: FamCourse[], names: string) =>
  courses.find(({ Link }) => `,${Link},`.includes(`,${names},`))

/** The ids of the courses that the user has read, as texts; nothing when the server doesn't tell. */
export async function loadReadIds(kind: CourseKind): Promise<string[] | undefined> {
  const body = await requestBody('famEduList', { type: kind })
  return body && (body.state_list ?? []).map(String)
}

/** The grade commands have this type for the courses of both kinds. */
export const GRADE_TYPE = 1

/** The score of the user's last attempt at a course's test; MISSING before the first. */
export async function getFamEduTestGrade(id: number): Promise<number | typeof MISSING | undefined> {
  const stored = await requestBody('getFamEduTestGrade', { id, type: GRADE_TYPE })
  return stored && (stored.grade < 0 ? MISSING : Math.ceil(stored.grade))
}

/** How many tests have been finished: the pages below read their score anew before the user is back. */
export const finishedTests = ref(0)

/** The label that threads about a course carry. */
export async function getLabelContent(courseName: string): Promise<number | undefined> {
  const labels = await getDataTable<{ Id: number; Name_Lang: string }>('label_content')
  return labels.data_obj.data.find(({ Name_Lang }) => Name_Lang === courseName)?.Id
}

export const kindNames = { [courseKind.family]: '家庭教育', [courseKind.study]: '学习辅导' }

/** The kind of course that the `type` of a query stands for. */
export const kindOfMode = (mode: number) => (mode === 0 ? courseKind.family : courseKind.study)

/** Whether a height or a weight is due, for red dots, which can wait; nothing when the server doesn't tell. */
export const loadGrowthPrompts = () => requestBody('comPromptFamEdu', {}, { canWait: true })

import { requestBody, submit } from '@/core/client/requests'
import { push } from '@/kit/pages'
import { sendGetStudentStatusList } from './student-status/studentMgr'

/** Loads the user's student-status folders and, with `navigate`, opens them, or the tool that makes the first one. */
export async function getGoStudentToolUrl(navigate = false) {
  const folders = await sendGetStudentStatusList()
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
  const body = await requestBody('getToolsStudentCity', {})
  if (!body) return null
  return { Id: body.city, Area: toolDistricts.find(({ Id }) => Id === body.city)?.Area ?? '' }
}

export const setToolsStudentCity = (city: number) => submit('setToolsStudentCity', { city })

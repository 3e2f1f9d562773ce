import { requestBody } from '@/core/server/client'
import { getDataTable } from '@/core/tables/dataMgr'

export const schoolInfoType = { discussion: 0, news: 1 } as const

interface SchoolTagRow {
  Id: number
  Id_School: string | number
}

/** A page of a school's news or discussions, by schoolInfoType; nothing when it could not be loaded. */
export async function request_school_news(schoolId: string | number, anchor: string, info_type: number) {
  const { map_data } = await getDataTable<SchoolTagRow>('label_school')
  const tag = Object.values(map_data).findLast(({ Id_School }) => String(Id_School) === String(schoolId))
  return requestBody('getThreadsListByTag', { info_type, anchor, tagId: tag?.Id ?? 0 })
}

import { requestBody } from '@/core/client/requests'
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

export const FULL_PAGE = 10

/** The first page of a school's news. One that is half full gets the next one added. */
export async function requestNews(schoolId: string) {
  const first = await request_school_news(schoolId, '', schoolInfoType.news)
  if (!first) return
  const { anchor, threads_list: entries } = first
  const isHalfFull = entries.length >= FULL_PAGE / 2 && entries.length < FULL_PAGE
  const second = isHalfFull ? await request_school_news(schoolId, anchor, schoolInfoType.news) : undefined
  return [...entries, ...(second?.threads_list ?? [])]
}

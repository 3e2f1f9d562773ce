import { requestBody, requestRecord } from '@/core/client/requests'
import { MISSING } from '@/core/use/useRecord'
import type { SchoolInfo, SchoolQuery } from './records'

let kept: SchoolInfo | undefined

/** A page of the school list; nothing when it could not be loaded. */
export const getSchoolInfos = (query: SchoolQuery) => requestBody('getSchoolInfos', query)

/** The document of a school; nothing when it could not be loaded. */
export async function getSchoolInfoById(id: string) {
  const body = await requestRecord('getSchoolInfoById', { id })
  if (!body || body === MISSING) return body
  kept = body.schoolInfo
  return kept ?? MISSING
}

/** The document that was loaded or kept last, which the gallery shows. */
export const doc = () => kept

export function keepDoc(school: SchoolInfo) {
  kept = school
}

import { requestRecord } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'
import { MISSING, useRecord } from '@/core/use/useRecord'
import type { Query } from '@/kit/pages'

/** The hits of a search; MISSING where the server has no list of them. */
async function findHits<Name extends 'querySchoolList' | 'queryHousingList'>(name: Name, data: DataOf<Name>) {
  const body = await requestRecord(name, data)
  return body && body !== MISSING ? (body.list ?? MISSING) : body
}

export const sendQuerySchoolList = (search: string, type: number) => findHits('querySchoolList', { search, type })

export const sendQueryHousingList = (search: string) => findHits('queryHousingList', { search })

export async function sendGetSchoolListByAddress(address_id: number) {
  const body = await requestRecord('getSchoolListByAddress', { address_id })
  if (!body || body === MISSING) return body
  return { asked: body.address, rows: body.school_list ?? [], areaId: body.area_id }
}

export async function sendGetHousingListBySchool(school_id: number) {
  const body = await requestRecord('getHousingListBySchool', { school_id })
  if (!body || body === MISSING) return body
  return { asked: body.school_name, rows: body.housing_list ?? [], areaId: body.area_id }
}

export const sendGetCounterpartSchoolList = (school_id: number, type: number) =>
  requestRecord('getUpgradeSchoolList', { school_id, type })

/** The id in the query of a result screen, '' when it is no number. */
export const readSearchId = ({ searchId = '' }: Query) => (/^\d+$/.test(searchId) ? searchId : '')

/** The record of a result screen. Without an id it is missing, and nothing is sent. */
export function useResult<Result>(
  searchId: string,
  send: (id: number) => Promise<Result | typeof MISSING | undefined>,
) {
  return useRecord<Result>(async () => (searchId ? send(Number(searchId)) : MISSING))
}

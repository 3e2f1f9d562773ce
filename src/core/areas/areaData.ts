import { requestBody } from '@/core/client/requests'
import { getDataTable } from '@/core/tables/dataMgr'

export interface AreaOption {
  label: string
  value: string | number
}

/** What someone chose; without names where they chose nothing */
export interface Area {
  province: Place
  city: Place
}

interface Place {
  id: string | number
  name: string
}

type Areas = [provinces: AreaOption[], citiesByProvince: AreaOption[][]]

let areas: Areas | undefined

/** All provinces and, in the same order, their cities; nothing when they could not be loaded. */
export async function getAreaData(): Promise<Areas | []> {
  if (areas) return areas
  const body = await requestBody('getAreaData', {})
  if (!body) return []
  const { province } = body
  areas = [province, province.map(({ city_list }) => city_list)]
  return areas
}

/** Not used yet. Province, city and district of an area label; nothing when there is no such label. */
export async function getArea(id: string | number): Promise<string[] | undefined> {
  const labels = await getDataTable<{ Province: string; City: string; District: string }>('label_area')
  const label = labels.getRowByKey(id)
  return label && [label.Province, label.City, label.District]
}

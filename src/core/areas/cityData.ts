import { getSCityList } from '@/core/tables/dataMgr'

export interface AreaEntry {
  label: string
  /** The area code */
  value: string
}

/** The provinces; the cities of each province; the districts of each of those cities. */
export const loadCityData = () =>
  Promise.all([
    getSCityList<AreaEntry[]>('province'),
    getSCityList<AreaEntry[][]>('city'),
    getSCityList<AreaEntry[][][]>('area'),
  ])

import { getSCityList } from '@/core/tables/dataMgr'

export interface AreaEntry {
  label: string
  /** The area code */
  value: string
}

/** The provinces; the cities of each province; the districts of each of those cities. */
export type CityData = [AreaEntry[], AreaEntry[][], AreaEntry[][][]]

export const loadCityData = () =>
  Promise.all([
    getSCityList<CityData[0]>('province'),
    getSCityList<CityData[1]>('city'),
    getSCityList<CityData[2]>('area'),
  ])

import { type AreaEntry, type CityData, loadCityData } from './cityData'
import { MgrDFAPattern } from './keywordTrie'

/** A province, a city or a district. */
export interface AreaItem {
  /** The area code, filled up to six digits */
  id: string
  /** The area code as the server knows it */
  dataId: string
  name: string
  /** From the province down, joined by "-" */
  fullName: string
}

const DIRECT_CITY = '市辖区'

const byId = new Map<string, AreaItem>()
const byDataId = new Map<string, AreaItem>()
const byFullName = new Map<string, AreaItem>()
const search = new MgrDFAPattern<AreaItem>()

let cityData: CityData = [[], [], []]
let built: Promise<void> | undefined

export function init(): Promise<void> {
  built ??= build()
  return built
}

async function build() {
  cityData = await loadCityData()
  const [provinces, cities, districts] = cityData
  provinces.forEach((province, i) => {
    addArea(province, province.label)
    cities[i]?.forEach((city, j) => {
      const isDirect = city.label === DIRECT_CITY
      const cityName = isDirect ? province.label : `${province.label}-${city.label}`
      if (!isDirect) addArea(city, cityName)
      for (const district of districts[i]?.[j] ?? []) addArea(district, `${cityName}-${district.label}`)
    })
  })
}

function addArea({ label, value }: AreaEntry, fullName: string) {
  const area = { id: value.padEnd(6, '0'), dataId: value, name: label, fullName }
  byId.set(area.id, area)
  byDataId.set(area.dataId, area)
  byFullName.set(area.fullName, area)
}

/** The areas whose full name contains the text; none before init has ended. */
export function getAllContainingArea(text: string): AreaItem[] {
  // The search index is built at the first search: at the start of the app it would hold up the first cards.
  if (byFullName.size) search.InitByMap(byFullName)
  return search.GetAllContainingFields(text)
}

export const getAreaById = (id: string) => byId.get(id)
export const getAreaByDataId = (dataId: string) => byDataId.get(dataId)
/** Not used yet. */
export const getAllAreaList = () => [...byFullName.values()]

// The lists from which the areas are made, as copies that the caller may change; empty before init has ended.

/** Not used yet. */
export const getProvinceKeyList = () => structuredClone(cityData[0])
/** Not used yet. The cities of each province */
export const getCityKeyList = () => structuredClone(cityData[1])
/** Not used yet. The districts of each city of each province */
export const getAreaKeyList = () => structuredClone(cityData[2])

import { type AreaEntry, loadCityData } from './cityData'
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

let built: Promise<void> | undefined

export function init(): Promise<void> {
  built ??= build()
  return built
}

async function build() {
  const [provinces, cities, districts] = await loadCityData()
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
export const getAllAreaList = () => [...byFullName.values()]

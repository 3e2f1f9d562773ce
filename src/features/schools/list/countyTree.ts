import { type DataTable, getDataTable } from '@/core/tables/dataMgr'

/** A division with its six-digit code: PP0000 is a province, PPCC00 a city, PPCCDD a county. */
export interface RegionArea {
  area_code: number
  name: string
}

type City = RegionArea & { country_map: Map<number, RegionArea> }
type Province = RegionArea & { city_map: Map<number, City> }

/** The provinces in the order of the table. A division that comes after one of its parts keeps the name of that part. */
export function buildTree(table: DataTable<{ County: string }>) {
  const provinces = new Map<number, Province>()
  for (const key of table.getKeyList()) {
    const code = Number(key)
    const name = table.getRowByKey(key)?.County ?? ''
    const provinceCode = code - (code % 10000)
    const province = keepFirst(provinces, provinceCode, { area_code: provinceCode, name, city_map: new Map() })
    if (code === provinceCode) continue
    const cityCode = code - (code % 100)
    const city = keepFirst(province.city_map, cityCode, { area_code: cityCode, name, country_map: new Map() })
    if (code !== cityCode) keepFirst(city.country_map, code % 100, { area_code: code, name })
  }
  return provinces
}

function keepFirst<Area>(areas: Map<number, Area>, key: number, area: Area) {
  const first = areas.get(key) ?? area
  areas.set(key, first)
  return first
}

let tree: Promise<Map<number, Province>> | undefined

function init() {
  tree ??= getDataTable<{ County: string }>('state_county').then(buildTree)
  return tree
}

export const getProvinceArray = async () => [...(await init()).values()]

/** Null for an unknown province */
export async function getCityArray(provinceCode: number) {
  const province = (await init()).get(provinceCode)
  return province ? [...province.city_map.values()] : null
}

/** Null for an unknown province or city */
export async function getCountryArray(provinceCode: number, cityCode: number) {
  const city = (await init()).get(provinceCode)?.city_map.get(cityCode)
  return city ? [...city.country_map.values()] : null
}

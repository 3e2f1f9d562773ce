import { type AreaEntry, loadCityData } from './cityData'

export interface RegionNames {
  province: string
  city: string
  district: string
}

/** A province with its cities, a city with its counties, or a county */
export interface Region {
  text: string
  value: string
  children?: Region[]
}

export async function loadRegions(): Promise<Region[]> {
  const [provinces, cities, counties] = await loadCityData()
  const toRegion = ({ label, value }: AreaEntry) => ({ text: label, value })
  return provinces.map((province, p) => ({
    ...toRegion(province),
    children: cities[p]?.map((city, c) => ({ ...toRegion(city), children: counties[p]?.[c]?.map(toRegion) })),
  }))
}

/** The codes at which the three wheels start. A name that its list doesn't hold gives the first entry. */
export function codesOfNames(provinces: Region[], { province, city, district }: RegionNames): string[] {
  return descend(provinces, 'text', [province, city, district]).map(({ value }) => value)
}

/** What the wheels stand at; nothing while there is no county to stand at. */
export function regionOfCodes(provinces: Region[], codes: (string | number)[]) {
  const [province, city, county] = descend(provinces, 'value', codes)
  if (!province || !city || !county) return undefined
  return { province: province.text, city: city.text, district: county.text, area_id: Number(county.value) }
}

function descend(regions: Region[] | undefined, key: 'text' | 'value', [wanted, ...below]: unknown[]): Region[] {
  const region = regions?.find((one) => one[key] === wanted) ?? regions?.[0]
  return region ? [region, ...descend(region.children, key, below)] : []
}

import { areaList } from '@vant/area-data'

export interface Region {
  label: string
  /** The six-digit area code */
  value: string
}

const regionsOf = (list: Record<string, string>): Region[] =>
  Object.entries(list).map(([value, label]) => ({ label, value }))

const allCities = regionsOf(areaList.city_list)
const allDistricts = regionsOf(areaList.county_list)

const DIRECT_CITY = '市辖区'
const MUNICIPALITIES = ['110000', '120000', '310000', '500000']

/** A municipality has one city, which only stands between it and its districts. */
function citiesOf({ value: province }: Region): Region[] {
  if (MUNICIPALITIES.includes(province)) return [{ label: DIRECT_CITY, value: province.replace(/0000$/, '0100') }]
  return allCities.filter((city) => city.value.startsWith(province.slice(0, 2)))
}

function districtsOf({ label, value: city }: Region): Region[] {
  const shared = label === DIRECT_CITY ? city.slice(0, 2) : city.slice(0, 4)
  return allDistricts.filter((district) => district.value.startsWith(shared))
}

export const provinces = regionsOf(areaList.province_list)
/** The cities of each province, in the order of the provinces. */
export const cities = provinces.map(citiesOf)
/** The districts of each city of each province. */
export const districts = cities.map((list) => list.map(districtsOf))

/** What a post can be about within a province: its cities, or the districts of a municipality. */
export function placesIn(province: number): Region[] {
  const list = cities[province] ?? []
  return list[0]?.label === DIRECT_CITY ? (districts[province]?.[0] ?? []) : list
}

/** Every region once, each followed by what lies in it, as the names from the province down. */
export const regionPaths = provinces.flatMap((province, p) => [
  [province],
  ...cities[p]!.flatMap((city, c) => [
    [province, city],
    ...districts[p]![c]!.map((district) => [province, city, district]),
  ]),
])

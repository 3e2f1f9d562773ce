/** A school or an address that a search has found */
export interface ToolSearchItem {
  id: number
  name: string
}

export interface ResultRow {
  name: string
  /** Of an estate: yuan for a square metre, 0 when it isn't known */
  price?: number
}

interface InDistrict {
  /** The key of the district's housing rules; empty or 0 when the district isn't known */
  area_id?: number | string
  /** Of the district */
  name?: string
}

export interface SchoolsOfAddress extends InDistrict {
  address: string
  school_list?: ResultRow[]
}

export interface HousingOfSchool extends InDistrict {
  school_name: string
  housing_list?: ResultRow[]
}

export interface CounterpartResult {
  school_name: string
  school_district_name: string
  /** By direct promotion */
  direct_school_list?: ResultRow[]
  /** By allocation */
  upgrade_school_list?: ResultRow[]
}

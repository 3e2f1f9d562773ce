/** What the school list asks for. A number is -1 where it sets no limit. */
export interface SchoolQuery {
  anchor: string
  provinceId: number
  cityId: number
  districtId: number
  schoolProperty: number
  secondaryProperty: number
  schoolLevel: number
  minAgeReq: number
  maxAgeReq: number
  schoolRool: number
  minScore: number
  maxScore: number
  lodge: number
  name: string
  search_type: number
}

export interface SchoolBrief {
  id: string
  name: string
  badge: string
  /** The name of its district */
  district: string
  addr: string
  tag_list: string[]
}

export const ElementKind = {
  text: 0,
  titledList: 1,
  list: 2,
  location: 3,
  schools: 4,
  brief: 5,
  table: 6,
  pie: 8,
  districts: 13,
} as const

export interface ListItem {
  /** "c_0" is markup, "p_0" the path of a picture. */
  type: string
  content: string
  style?: string[]
}

/** An element of any kind may name a place. */
export interface Located {
  /** Longitude and latitude */
  center?: number[]
  /** The label of the place */
  content?: string
}

interface Kind<Name extends keyof typeof ElementKind, Content> {
  type: (typeof ElementKind)[Name]
  content: Content & Located
}

export type SchoolElement =
  | Kind<'text', { header?: string; value: string }>
  | Kind<'titledList', { title: string; value: ListItem[] }>
  | Kind<'list', { value: ListItem[] }>
  | Kind<'location', Located>
  | Kind<'schools', { schools: { id?: number; name: string }[] }>
  | Kind<'brief', { brief: string }>
  | Kind<'table', { tableLabel: string[]; tableData: string[][] }>
  | Kind<'pie', { pieData: { id: number | string; opinionData: { name: string; value: number }[] } }>
  | Kind<'districts', { districts: (number | string)[] }>
  // The server has further kinds, of which the app shows nothing.
  | { type: 7 | 9 | 10 | 11 | 12 | 20; content: Located }

interface Named {
  id: number | string
  name: string
}

export type SchoolModule = Named & { elements: SchoolElement[] }
export type SecondaryTab = Named & { modules: SchoolModule[] }
export type PrimaryTab = Named & { secondary_tab_list: SecondaryTab[] }
export type PictureGroup = Named & { gallery: { imgsrc: string }[] }

/** The document of a school */
export interface SchoolInfo {
  id: string
  name: string
  badge: string
  tag_list?: string[]
  primary_tab_list: PrimaryTab[]
  gallery: PictureGroup[]
}

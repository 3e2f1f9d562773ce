export interface SchoolBrief {
  id: string
  name: string
  addr: string
  tag_list: string[]
}

interface Named {
  id: number | string
  name: string
}

/** A piece of a school's page: a text (type 5) or a table (type 6). */
interface SchoolElement {
  type: number
  content: { brief: string } | { tableLabel: string[]; tableData: string[][] }
}

type SchoolModule = Named & { elements: SchoolElement[] }
type SecondaryTab = Named & { modules: SchoolModule[] }

export interface SchoolInfo {
  id: string
  name: string
  badge: string
  primary_tab_list: (Named & { secondary_tab_list: SecondaryTab[] })[]
  gallery: (Named & { gallery: { imgsrc: string }[] })[]
}

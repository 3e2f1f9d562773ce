import type { Region } from './areaData'

interface Province extends Region {
  city_list: Region[]
}

/** A place of a user: `type` is of eAreaTagType, `id` the area code. */
export interface AreaTag {
  type: number
  id: string
}

declare module '@/core/server/contract' {
  interface Commands {
    getAreaData: Command<Nothing, { province: Province[] }>
    getMyAreaTags: Command<{ type: number }, { list: AreaTag[] }>
    setMyAreaTag: Command<AreaTag>
  }
}

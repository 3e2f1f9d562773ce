import type { AreaOption } from './areaData'

interface Province extends AreaOption {
  city_list: AreaOption[]
}

/** A place of a user: `type` is of eAreaTagType, `id` the area code. */
export interface AreaTag {
  type: number
  id: string
}

declare module '@/core/server/contract' {
  interface Commands {
    getAreaData: Reading<Nothing, { province: Province[] }>
    getMyAreaTags: Reading<{ type: number }, { list: AreaTag[] }>
    setMyAreaTag: Command<AreaTag>
  }
}

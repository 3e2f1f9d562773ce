import type { ChildInfo } from '@/core/session/records'

export type GrowthKind = 'height' | 'weight'

/** A measurement in cm or kg. One made in the app has 00:00 UTC of its day as `date`, and its value as it was typed. */
export type GrowthEntry<Kind extends GrowthKind = GrowthKind> = { date: number } & Partial<
  Record<Kind, string | number>
>

export type ChildGrowth<Kind extends GrowthKind = GrowthKind> = Pick<
  ChildInfo,
  'id' | 'sex' | 'birthday' | 'avatar'
> & {
  name: string
} & Partial<Record<Kind, GrowthEntry<Kind>[]>>

/** In cm; 0 until they are known */
export interface ParentHeights {
  papa_height: number
  mama_height: number
}

declare module '@/core/server/contract' {
  interface Commands {
    childHeightList: Reading<Nothing, { child_list: ChildGrowth<'height'>[]; parent?: ParentHeights }>
    childWeightList: Reading<Nothing, { child_list: ChildGrowth<'weight'>[] }>
    /** Each replaces the child's whole list. */
    setChildHeight: Command<{ child_id: ChildInfo['id']; height: GrowthEntry<'height'>[] }>
    setChildWeight: Command<{ child_id: ChildInfo['id']; weight: GrowthEntry<'weight'>[] }>
    setParentHeight: Command<ParentHeights>
  }
}

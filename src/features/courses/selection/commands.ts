import type { AppListItem } from '../records'
import type { AppFilter, FilterContent, FilterType } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** Every group stands before its choices. */
    filterFilter: Reading<Nothing, { list: (FilterType | FilterContent)[] }>
    /** The `sort_value` -1 puts the highest first. */
    appFilter: Reading<
      AppFilter & { anchor: string; limit: number; sort_key: string; sort_value: -1 },
      { list: AppListItem[]; anchor: string }
    >
    appFilterCount: Reading<AppFilter, { count: number }>
  }
}

import type { PagedList } from '@/core/use/lists/usePagedList'

export interface ListProps<Item> {
  list: PagedList<Item>
  /** What stands in place of a list without rows; the slot "empty" adds to it, a button for example. */
  emptyText?: string
  emptyPicture?: string
  /** Stands under the last row, once there are that many; "" for nothing. */
  endText?: string
  endFrom?: number
}

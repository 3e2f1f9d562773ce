/*
 * Gives each search entry a fixed number, with gaps, independent of its position.
 */
import { newEnum } from '@/core/base/enumeration'

export const SearchEntryType = newEnum({
  index: 0,
  school: 1,
  mall: 8,
  course_selection: 10,
  community: 11,
  onlineApp: 12,
  extend_mall: 13,
  extend_online_app: 14,
  extend_goods_2nd: 15,
  circle: 16,
})

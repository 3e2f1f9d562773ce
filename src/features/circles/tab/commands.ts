import type { CircleInfo } from '@/core/content/records'

/** A circle that the user follows */
export interface MyCircle {
  /** Of this entry */
  _id: string
  circle_id: string
  name: string
  /** The stored path of its picture */
  inco: string
  /** Its place in the user's own order */
  index: number
}

interface CircleQuery {
  anchor: string
  limit: number
  search_key: string
  dist_id: string
  /** The ids of the channels without subjects */
  class_type_list: string[]
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdQueryCircle1: Reading<CircleQuery, { circle_list: CircleInfo[] }>
    cmdQueryMyCircle: Reading<Nothing, { circle_list: MyCircle[] }>
    cmdRecommendCircle: Reading<Nothing, { recommend_list: CircleInfo[] }>
    /** Records the user's first visit to the community. */
    cmdEnterCommunity: Command<Nothing>
  }
}

import { wholeCountry } from './editor'

interface Place {
  id: string | number
  name: string
}

/** What the server tells of a thread that is to be edited. */
export interface ThreadDetail {
  type?: number
  title: string
  contentHtml: string
  lower_age: number
  upper_age: number
  circle_list: { _id: string; title: string; app_id: string; dist_id: string; dist_name: string }[]
  /** A province and perhaps a city */
  tag_area?: Place[]
  /** The goods and education apps that it is about; `type` is one of threadItemType */
  items: { type: number; item_id: string; item_title: string }[]
  tag_content?: unknown[]
  activity_id?: string
  star?: number | string
  cost?: number
  cover?: string
  video_id?: string
}

/** The fields of a draft that every thread fills. */
export function commonFields({ title, lower_age, upper_age, circle_list: [circle], tag_area }: ThreadDetail) {
  const [province, city = { id: '0', name: '全部' }] = tag_area ?? []
  return {
    title,
    lower_age,
    upper_age,
    area: province ? { province, city } : wholeCountry(),
    circleId: circle?._id ?? '',
    circleName: circle ? `${circle.dist_name}-${circle.title}` : '',
    circleAppId: circle?.app_id ?? '',
    circleAppName: circle?.title ?? '',
    dist_id: circle?.dist_id ?? '',
  }
}

/*
 * Turns a fetched thread into the draft fields shared by several kinds, taking only the first
 * circle of its list.
 */
import type { ThreadDetail } from '@/core/content/records'
import { wholeCountry } from '../draft'

/** The fields of a draft that every thread fills. */
export function commonFields({ title, lower_age, upper_age, circle_list: [circle], tag_area }: ThreadDetail) {
  // A province without a city gets the city '0'; no region at all becomes the whole country.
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

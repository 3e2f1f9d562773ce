import { listOf, number, text } from '@/kit/check'
import type { Place } from '@/kit/phone/location'

/** The place at a point of the server, which names the longitude first; nothing when that is no point on the earth. */
export function placeAt(center: unknown, label: unknown): Place | undefined {
  if (!listOf(number)(center) || center.length !== 2 || !text(label)) return undefined
  const [longitude = 0, latitude = 0] = center
  return Math.abs(longitude) <= 180 && Math.abs(latitude) <= 90 ? { latitude, longitude, label } : undefined
}

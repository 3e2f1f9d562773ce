import { host } from '#host'
import { settings } from '@/settings'
import type { Address } from '../host'
import { TIME_LIMIT, withTimeLimit } from '../io/timeLimit'
import { showModal } from '../overlays'
import { openUrl } from './device'

export type { Address }

export interface Position {
  latitude: number
  longitude: number
  /** Missing when the host has no name for the place */
  address?: Address
}

export function currentPosition(timeout = 5000): Promise<GeolocationPosition> {
  const position = new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout })
  })
  return withTimeLimit(position, timeout + TIME_LIMIT) // the browser's limit waits for the person's permission
}

export async function getLocation({ timeout }: { timeout?: number } = {}): Promise<Position> {
  const { latitude, longitude } = (await currentPosition(timeout)).coords
  return { latitude, longitude, address: await host.addressAt(latitude, longitude) }
}

export interface Place {
  latitude: number
  longitude: number
  label: string
}

/** Shows a place on a map outside the app. A build that knows no such map tells its coordinates. */
export function openLocation(place: { latitude: number; longitude: number; name: string; address: string }) {
  const { latitude, longitude, name } = place
  if (!settings.mapLinkUrl) {
    return void showModal({ title: name, content: `经度 ${longitude}，纬度 ${latitude}`, showCancel: false })
  }
  const fill = (url: string, [key, value]: [string, string | number]) =>
    url.replaceAll(`{${key}}`, encodeURIComponent(value))
  openUrl(Object.entries(place).reduce(fill, settings.mapLinkUrl))
}

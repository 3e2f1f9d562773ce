import { host } from '#host'
import type { Address } from '../host'
import { TIME_LIMIT, withTimeLimit } from '../io/timeLimit'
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

/** Shows a place on a map outside the app. */
export function openLocation({ latitude, longitude }: { latitude: number; longitude: number }) {
  openUrl(`https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`)
}

import { TIME_LIMIT, withTimeLimit } from '../io/timeLimit'
import { openUrl } from './device'

export interface Address {
  province: string
  city: string
  district: string
}

export interface Position {
  latitude: number
  longitude: number
  /** Missing far from every known place */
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
  const { addressNear } = await import('../emulator/places')
  return { latitude, longitude, address: addressNear(latitude, longitude) }
}

/** Shows a place on a map outside the app. */
export function openLocation({ latitude, longitude }: { latitude: number; longitude: number }) {
  openUrl(`https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`)
}

import { currentPosition } from './location'

/** 1 granted, 0 refused this time, -1 refused for good. */
export type PermissionAnswer = 1 | 0 | -1

const LOCATION = 'android.permission.ACCESS_FINE_LOCATION'
const ANSWERS: Record<PermissionState, PermissionAnswer> = { granted: 1, prompt: 0, denied: -1 }

/** A browser lets the app ask for the location only; pictures and the camera need no permission beforehand. */
export async function requestPermission(name: string): Promise<PermissionAnswer> {
  if (name !== LOCATION) return 1
  if ((await locationState()) === 'prompt') await currentPosition().catch(() => {})
  return ANSWERS[await locationState()]
}

export const isIosPermissionGranted = async (id: string) => id !== 'location' || (await locationState()) === 'granted'

export const isLocationServiceOn = () => 'geolocation' in navigator

/** Without https a browser neither tells its permissions nor gives the location. */
const locationState = async () => (await navigator.permissions?.query({ name: 'geolocation' }))?.state ?? 'denied'

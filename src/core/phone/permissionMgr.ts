import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { showModal } from '@/kit/overlays'
import { openAppSettings, systemInfo } from '@/kit/phone/device'
import {
  isIosPermissionGranted,
  isLocationServiceOn,
  type PermissionAnswer,
  requestPermission,
} from '@/kit/phone/permissions'
import type { AndroidPermission } from './keys'

export const checkSystemEnableLocation = isLocationServiceOn
/** Not used yet. */
export const judgeIosPermission = isIosPermissionGranted
/** Not used yet. */
export const gotoAppPermissionSetting = openAppSettings
/** Not used yet. */
export const requestAndroidPermission = requestPermission

const inFlight = new Set<string>()

/**
 * Asks for a permission; after a first refusal it explains once why the app needs it, and asks again. While a request
 * for the same permission runs, a further call ends without a callback.
 */
export async function checkAndRequestAndroidPermission(
  name: AndroidPermission,
  explanation: string,
  callback: (answer: PermissionAnswer) => void,
  force = false,
) {
  if (systemInfo().platform === 'ios') return callback(1)
  const isExplained = getTemporaryConfig(name) === true
  if (isExplained && !force) return callback(0)
  if (inFlight.has(name)) return

  inFlight.add(name)
  const answer = await requestPermission(name).finally(() => inFlight.delete(name))
  if (answer !== 0 || isExplained) return callback(answer)

  commitTemporaryConfig(name, true)
  showModal({
    content: explanation,
    showCancel: false,
    confirmText: '同意',
    success: () => checkAndRequestAndroidPermission(name, explanation, callback, true),
    fail: () => callback(0),
  })
}

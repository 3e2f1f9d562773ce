/*
 * Reports usage events, with a device id made on first use and stored for later calls. Reports
 * pass through sendEvent, which turns the record into plain strings for the tracker. Start and
 * login differ only in the event name, and a share click is reported only when share info exists.
 */
import { getShareInfo } from '@/core/session/shareInfo'
import { text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { type SystemInfo, trackEvent } from '@/kit/phone/device'

/** What a user did with a page. */
export const ePagUserOerationType = {
  clickShare: 1,
  clickShareReg: 2,
  clickShareHome: 3,
  schoolErrorFeedback: 4,
  fileErrorFeedback: 5,
  primaryShoolCounterpartErrorFeedback: 6,
  middleShoolCounterpartErrorFeedback: 7,
  shoollHousingErrorFeedback: 8,
  houseNearbyShoollErrorFeedback: 9,
  shoolCounterpartRulesErrorFeedback: 10,
  shoollHousingRulesErrorFeedback: 11,
} as const

/** Identifies this installation. */
export function getDeviceId() {
  const stored = readStorage('device_id', text)
  if (stored) return stored
  // Sixteen random bytes become 32 hex digits. The padding keeps the length fixed: byte 10 gives
  // "0a", not "a".
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const id = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
  writeStorage('device_id', id)
  return id
}

export function sendEvent(name: string, record: object) {
  // Undefined values must go before the conversion, or they would be sent as the text "undefined".
  // A null stays and is sent as "null".
  const known = Object.entries(record).filter(([, value]) => value !== undefined)
  trackEvent(name, Object.fromEntries(known.map(([key, value]) => [key, String(value)])))
}

export const init = (phone: SystemInfo) => sendDevice('onStart', phone)

export const sendDeviceInfo = (phone: SystemInfo) => sendDevice('onLogin', phone)

function sendDevice(event: string, { platform, system }: SystemInfo) {
  sendEvent(event, { deviceId: getDeviceId(), platform, system })
}

/** Reports the share link that opened the app. */
export function sendClickShare() {
  const { info } = getShareInfo()
  if (info) sendEvent('onClikeOperation', info)
}

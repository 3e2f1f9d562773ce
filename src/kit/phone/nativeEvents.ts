import type { NativeReply } from '../host'

const listeners = new Map<string, NativeReply>()

/** Each event has one listener: a new one takes the place of the old. */
export function listenToNativeEvent(name: string, listener: NativeReply) {
  listeners.set(name, listener)
}

/** What the native module reports on its own, to the reply of the message that asked for it. */
export function reportNativeEvent(name: string, text = '') {
  listeners.get(name)?.(text)
}

import { played } from '../emulator/played'
import { registerLayer } from '../overlays/layers'

export type NativeReply = (text: string) => void

const LISTENING = ['set_wx_share_handler', 'set_up_video_listener', 'get_video_list_cover']
const listeners = new Map<string, NativeReply>()

/** Sends a message to the app's native module, which a browser plays itself. */
export function sendNativeMessage(name: string, argument: string | null, reply: NativeReply | null) {
  if (name === 'get_app_source') queueMicrotask(() => reply?.(played('appSource') ?? '0'))
  else if (name === 'clear_back_press_listener') clearBackPressListener()
  else if (reply && LISTENING.includes(name)) listeners.set(name, reply)
  else void import('../emulator/nativeModule').then((module) => module.receive(name, argument ?? '', reply))
}

/** What the native module reports on its own, to the reply of the message that asked for it. */
export function reportNativeEvent(name: string, text = '') {
  listeners.get(name)?.(text)
}

let stopListening = () => {}

/** While it is set, the listener gets the back key and the page stays. */
export function setBackPressListener(listener: () => void) {
  stopListening()
  stopListening = registerLayer(listener)
}

export function clearBackPressListener() {
  stopListening()
}

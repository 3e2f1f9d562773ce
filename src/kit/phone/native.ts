import { host } from '#host'
import type { NativeReply } from '../host'
import { registerLayer } from '../overlays/layers'
import { listenToNativeEvent } from './nativeEvents'

export { reportNativeEvent } from './nativeEvents'

/** The reply of these messages hears every event of that name. */
const LISTENING = ['set_wx_share_handler', 'set_up_video_listener', 'get_video_list_cover']

/** Sends a message to the app's native module. What the kit knows itself, it answers without asking. */
export function sendNativeMessage(name: string, argument: string | null, reply: NativeReply | null) {
  if (name === 'get_app_source') queueMicrotask(() => reply?.(host.phone().appSource))
  else if (name === 'clear_back_press_listener') clearBackPressListener()
  else if (reply && LISTENING.includes(name)) listenToNativeEvent(name, reply)
  else host.sendMessage(name, argument ?? '', reply ?? (() => {}))
}

export const addVideos = host.addVideos

let stopListening = () => {}

/** While it is set, the listener gets the back key and the page stays. */
export function setBackPressListener(listener: () => void) {
  stopListening()
  stopListening = registerLayer(listener)
}

export function clearBackPressListener() {
  stopListening()
}

import { safely } from './safely'

/** What the kit tells the whole app, beside the app's own event bus. */
export interface KitEvents {
  /** A web page in a web view posted data */
  web_view_message: { tag: string; arr_data: unknown[] }
  /** In px, 0 when the keyboard is closed. The pages end above it by themselves. */
  keyboardHeight: number
  resize: { windowWidth: number; windowHeight: number }
}

type Listener = (value: never) => void

const listeners = new Map<keyof KitEvents, Set<Listener>>()

export function onKitEvent<Name extends keyof KitEvents>(name: Name, listener: (value: KitEvents[Name]) => void) {
  const all = listeners.get(name) ?? new Set()
  listeners.set(name, all.add(listener))
  return () => {
    all.delete(listener)
  }
}

export function sendKitEvent<Name extends keyof KitEvents>(name: Name, value: KitEvents[Name]) {
  for (const listener of [...(listeners.get(name) ?? [])]) safely(() => listener(value as never))
}

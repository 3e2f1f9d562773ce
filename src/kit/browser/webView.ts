import { onBeforeUnmount, type Ref } from 'vue'

/** Hears what the page in a frame posts, as long as the component lives and `isHeard` takes the origin of the page. */
export function useFrameMessages(
  frame: Readonly<Ref<HTMLIFrameElement | null>>,
  isHeard: (origin: string) => boolean,
  onMessage: (data: unknown) => void,
) {
  const listen = ({ source, origin, data }: MessageEvent) => {
    if (source && source === frame.value?.contentWindow && isHeard(origin)) onMessage(data)
  }
  addEventListener('message', listen)
  onBeforeUnmount(() => removeEventListener('message', listen))
}

/** Whether a frame can load the address. The oldest browsers of the app have no `URL.canParse`. */
export function isWebAddress(address: string) {
  try {
    return /^https?:\/\//i.test(address) && Boolean(new URL(address))
  } catch {
    return false
  }
}

import { ref } from 'vue'
import { onPageScroll } from '@/kit/pages'
import { systemInfo } from '@/kit/phone/device'

/** Whether the page is scrolled by more than so many px, by default a screen, so that it needs a `back-top`. */
export function useFarDown(distance = systemInfo().windowHeight) {
  const isFarDown = ref(false)
  onPageScroll((top) => {
    isFarDown.value = top > distance
  })
  return isFarDown
}

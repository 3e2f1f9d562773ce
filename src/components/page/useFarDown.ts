import { ref } from 'vue'
import { onPageScroll } from '@/kit/pages'
import { systemInfo } from '@/kit/phone/device'

/** Whether the page is scrolled by more than a screen, so that it needs a `back-top`. */
export function useFarDown() {
  const isFarDown = ref(false)
  const { windowHeight } = systemInfo()
  onPageScroll((top) => {
    isFarDown.value = top > windowHeight
  })
  return isFarDown
}

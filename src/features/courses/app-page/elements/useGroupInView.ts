import { type Ref, ref } from 'vue'
import { measure, scrollToElement } from '@/kit/browser/measure'
import { onPageScroll } from '@/kit/pages'

type Box = Readonly<Ref<Element | null>>

/** The group that a sticky bar names while the page scrolls. The groups are the children of `list`. */
export function useGroupInView(bar: Box, list: Box) {
  const current = ref(0)
  const groups = () => [...(list.value?.children ?? [])]
  let isJumping = false

  // A group near the end can't come up to the bar, and must stay the chosen one all the same.
  onPageScroll(() => {
    if (isJumping) isJumping = false
    else follow()
  })

  /** The last group becomes current only by choice. */
  function follow() {
    if (!bar.value) return
    const { top, height } = measure(bar.value)
    const next = groups().findIndex((group) => measure(group).top > top + height / 2)
    if (next >= 0) current.value = Math.max(next - 1, 0)
  }

  function jumpTo(index: number) {
    const group = groups()[index]
    if (!group) return
    current.value = index
    isJumping = true
    scrollToElement(group)
  }

  /** Brings the bar up to where it sticks, so that what unfolds under it has room. */
  function raiseBar() {
    if (bar.value && list.value && measure(list.value).top >= measure(bar.value).bottom - 1) jumpTo(0)
  }

  return { current, jumpTo, raiseBar }
}

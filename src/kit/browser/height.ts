import type { Directive } from 'vue'

const handlers = new WeakMap<Element, (height: number) => void>()

const observer = new ResizeObserver((entries) => {
  for (const { target, contentRect } of entries) if (contentRect.height) handlers.get(target)?.(contentRect.height)
})

/** Tells the height of the element in px before it is first painted, and each time it changes. */
export const vHeight: Directive<Element, (height: number) => void> = {
  mounted(element, { value }) {
    handlers.set(element, value)
    observer.observe(element)
  },
  unmounted: (element) => observer.unobserve(element),
}

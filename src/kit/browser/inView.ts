import type { Directive } from 'vue'

const handlers = new WeakMap<Element, () => void>()

const observer = new IntersectionObserver((entries) => {
  for (const { isIntersecting, target } of entries) if (isIntersecting) handlers.get(target)?.()
})

/** Calls the function each time the element comes into sight, also when it is there from the start. */
export const vInView: Directive<Element, () => void> = {
  mounted(element, { value }) {
    handlers.set(element, value)
    observer.observe(element)
  },
  unmounted: (element) => observer.unobserve(element),
}

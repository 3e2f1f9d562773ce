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

/** Scrolls a row sideways, so that the element stands in its middle when the value turns true. */
export const vRevealed: Directive<HTMLElement, boolean> = (element, { value, oldValue }) => {
  const row = element.parentElement
  if (!value || oldValue || !row) return
  const left = element.getBoundingClientRect().left - row.getBoundingClientRect().left
  row.scrollLeft += left - (row.clientWidth - element.offsetWidth) / 2
}

import { nextTick, ref, shallowReactive, shallowRef } from 'vue'
import { rememberFocus, takeFocus } from './focus'
import type { Page } from './page'
import { isTab } from './registry'

/** All pages that are alive, in the order in which they came: an element that moves loses its scroll position. */
export const alive = shallowReactive<Page[]>([])
export const topPage = shallowRef<Page>()
/** How the next change of the top page looks */
export const motion = ref<'push' | 'pop' | 'none'>('none')

let stack: Page[] = []
let covers = 0

/** The pages under each other, the top last. */
export const currentStack = () => stack

/**
 * Makes these the pages of the stack. What isn't among them closes from the top down before the new top page opens;
 * tabs stay alive beside the stack unless `closesTabs` is set.
 */
export async function changeStack(next: Page[], { closesTabs = false, isStill = false } = {}) {
  const old = topPage.value
  const top = next.at(-1)!
  const stays = (page: Page) => next.includes(page) || (!closesTabs && isTab(page.route))
  const closing = alive.filter((page) => !stays(page)).sort((a, b) => stack.indexOf(b) - stack.indexOf(a))
  motion.value = isStill ? 'none' : motionTo(next)
  stack = next

  for (const page of closing) page.close()
  if (old && old !== top) {
    rememberFocus(old)
    old.hide()
  }
  if (closing.length) {
    alive.splice(0, alive.length, ...alive.filter(stays))
    await nextTick() // the components of closed pages end before those of the new one begin
  }
  if (!alive.includes(top)) alive.push(top)
  topPage.value = top
  await nextTick()
  takeFocus(top)
  showTop()
}

function motionTo(next: Page[]) {
  if (next.includes(topPage.value!)) return 'push'
  return stack.includes(next.at(-1)!) ? 'pop' : 'none'
}

function showTop() {
  if (!covers) topPage.value?.show()
}

/** Something covers the pages, or the app is in the background: the top page counts as hidden until it is uncovered. */
export function coverPages() {
  covers++
  topPage.value?.hide()
  return function uncover() {
    covers--
    showTop()
  }
}

import { onHide, onLoad, onReady, onShow, onUnload } from '@/kit/pages'

/** Writes down what happens to the page of a component. */
export function keepJournal(name: () => string) {
  onLoad(() => journal.push(`${name()} load`))
  onReady(() => journal.push(`${name()} ready`))
  onShow(() => journal.push(`${name()} show`))
  onHide(() => journal.push(`${name()} hide`))
  onUnload(() => journal.push(`${name()} unload`))
}

/**
 * The place to which an arrow key carries an entry of a grid, as a finger would. Nothing for other keys, and where the
 * grid ends.
 */
export function arrowTarget(event: KeyboardEvent, place: number, count: number, columns: number) {
  const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns }
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const target = place + step
  if (target >= 0 && target < count) return target
}

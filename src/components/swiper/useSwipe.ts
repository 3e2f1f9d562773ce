import { type Ref, shallowRef } from 'vue'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { isZoomed } from '@/kit/browser/zoom'

/** How long pages take to settle, in ms; a touch that ends sooner was a flick. */
const SETTLE_TIME = 200
/** A finger or a mouse that only taps still moves by some px. */
const TREMBLE = 5

export type SwipeEvent = 'changebegin' | 'transitionbegin' | 'changed' | 'changecanceled'

interface SwipeOptions {
  /** Moves sideways with the page in it. The incoming page stands in it too, one width beside. */
  track: Readonly<Ref<HTMLElement | null>>
  /** Positions count from 0 */
  current: Ref<number>
  count(): number
  width(): number
  /** No drag is taken. */
  isLocked?(): boolean
  /** The pages stay where they are, though the swipe takes its course. */
  isStill?(): boolean
  /** A turn that the screen asks for sends `transitionbegin` too. */
  tellsTurns?(): boolean
  notify(event: SwipeEvent, from: number, to?: number): void
}

/**
 * Turns pages with a finger or a mouse. A flick, or a drag past half the width, turns to the neighbour; all else springs
 * back. Moves go straight to the element: to render the pages again for each would cost frames.
 */
export function useSwipe({ track, current, count, width, isLocked, isStill, tellsTurns, notify }: SwipeOptions) {
  /** While pages move, the one that comes in, on the right (1) or on the left (-1); it may lie past an end. */
  const incoming = shallowRef<{ index: number; side: 1 | -1 }>()
  let touch: PointerEvent | undefined
  let offset = 0
  let waiting: number | undefined
  const { after } = usePageTimers()

  const exists = (index: number) => index >= 0 && index < count()

  function shift(x: number) {
    offset = x
    const moves = x !== 0 && !isStill?.()
    track.value!.style.willChange = moves ? 'transform' : ''
    track.value!.style.transform = moves ? `translate3d(${x}px, 0, 0)` : ''
  }

  function press(event: PointerEvent) {
    if (event.isPrimary && !isZoomed.value && !incoming.value && count()) touch = event
  }

  function move(event: PointerEvent) {
    if (event.pointerId !== touch?.pointerId || event.buttons !== 1 || isLocked?.()) return
    const [x, y] = [event.clientX - touch.clientX, event.clientY - touch.clientY]
    if (!incoming.value) {
      if (Math.abs(x) <= Math.max(Math.abs(y), TREMBLE)) return
      track.value!.setPointerCapture(event.pointerId)
      begin(current.value - Math.sign(x))
    }
    shift(x)
  }

  /** A touch that the phone takes away, for its own back gesture say, turns nothing. */
  function release(event: PointerEvent) {
    if (event.pointerId !== touch?.pointerId) return
    const isFlick = event.timeStamp - touch.timeStamp < SETTLE_TIME
    touch = undefined
    if (!incoming.value) return
    const { index, side } = incoming.value
    const isFar = -side * offset > Math.ceil(width() / 2)
    const turns = event.type === 'pointerup' && exists(index) && (isFlick || isFar)
    notify('transitionbegin', current.value, turns ? index : undefined)
    settle(turns)
  }

  function begin(index: number) {
    incoming.value = { index, side: index > current.value ? 1 : -1 }
    notify('changebegin', current.value)
  }

  function settle(turns: boolean) {
    const { index, side } = incoming.value!
    track.value!.style.transition = `transform min(var(--calm), ${SETTLE_TIME}ms) var(--ease)`
    shift(turns && index !== current.value ? -side * width() : 0)
    after(SETTLE_TIME, () => end(turns, index))
  }

  function end(turns: boolean, index: number) {
    track.value!.style.transition = ''
    shift(0)
    incoming.value = undefined
    const from = current.value
    if (turns) current.value = index
    notify(turns ? 'changed' : 'changecanceled', from, turns ? index : undefined)
    const next = waiting
    waiting = undefined
    if (next !== undefined && next !== current.value) after(0, () => swipeTo(next))
  }

  /** Turns to any page, after what is still moving has come to rest. */
  function swipeTo(index: number) {
    if (incoming.value) waiting = index
    else if (exists(index)) {
      begin(index)
      after(16, () => turn(index)) // the incoming page is drawn before it moves
    }
  }

  function turn(index: number) {
    if (tellsTurns?.()) notify('transitionbegin', current.value, index)
    settle(true)
  }

  return { incoming, press, move, release, swipeTo }
}

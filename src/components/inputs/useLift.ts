import { shallowRef } from 'vue'

/** A finger that only taps still moves by some px. */
const TREMBLE = 5

interface LiftOptions<Item> {
  lift?(item: Item): void
  /** The finger has gone so many px since it touched the item. */
  carry(item: Item, x: number, y: number, event: PointerEvent): void
  drop?(item: Item): void
}

/** Lets a finger or a mouse lift elements off their places and carry them. */
export function useLift<Item>({ lift, carry, drop }: LiftOptions<Item>) {
  const lifted = shallowRef<Item>()
  let touch: PointerEvent | undefined
  let wasTap = true

  function press(event: PointerEvent) {
    if (!event.isPrimary) return
    touch = event
    wasTap = true
  }

  function move(event: PointerEvent, item: Item) {
    if (event.pointerId !== touch?.pointerId || event.buttons !== 1) return
    const element = event.currentTarget as HTMLElement
    const [x, y] = [event.clientX - touch.clientX, event.clientY - touch.clientY]
    if (wasTap) {
      if (Math.hypot(x, y) <= TREMBLE) return
      wasTap = false
      element.setPointerCapture(event.pointerId)
      lifted.value = item
      lift?.(item)
    }
    element.style.translate = `${x}px ${y}px`
    carry(item, x, y, event)
  }

  /** A touch that the phone takes away drops nothing. */
  function release({ type, pointerId, currentTarget }: PointerEvent) {
    if (pointerId !== touch?.pointerId) return
    const item = lifted.value
    touch = undefined
    lifted.value = undefined
    ;(currentTarget as HTMLElement).style.translate = ''
    if (item && type === 'pointerup') drop?.(item)
  }

  return { lifted, press, move, release, wasTap: () => wasTap }
}

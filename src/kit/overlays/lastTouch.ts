const place = { x: 0, y: 0 }

addEventListener(
  'pointerdown',
  ({ clientX, clientY }) => {
    place.x = clientX
    place.y = clientY
  },
  { capture: true, passive: true },
)

/** Where the person touched the window last, for what opens at that place. */
export const lastTouch = () => ({ ...place })

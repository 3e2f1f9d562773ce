/*
 * Drags the thumbs of a mounted slider with made-up pointer events and reads their values from
 * `aria-valuenow`. A faked track size turns pixels into values, and a parent that renders on each
 * change shows whether the slider keeps its place.
 */
import { expect, it, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import SliderRange from './SliderRange.vue'

// A track of 180 pixels for a scale up to 18 makes ten pixels one step.
vi.mock('@/kit/browser/measure', () => ({ measure: () => new DOMRect(0, 0, 180, 10) }))

function show(props: InstanceType<typeof SliderRange>['$props']) {
  const last = ref<unknown>()
  const root = document.createElement('div')
  // The screen shows the range, so that each change renders the slider again with the same start value.
  const screen = () => [
    h(SliderRange, { max: 18, ...props, onChange: (range) => (last.value = range) }),
    `${last.value}`,
  ]
  createApp(screen).mount(root)
  const thumbs = [...root.querySelectorAll('[role=slider]')]
  return { thumbs, last, values: () => thumbs.map((thumb) => Number(thumb.getAttribute('aria-valuenow'))) }
}

/**
 * Each move waits for the render it causes. The finger is lifted at 0, far from the last move, so
 * a slider that took that position as well would fail.
 */
async function drag(thumb: Element | undefined, from: number, ...path: number[]) {
  const finger = (type: string, clientX: number) =>
    thumb?.dispatchEvent(new PointerEvent(type, { clientX, isPrimary: true }))
  finger('pointerdown', from)
  for (const x of path) {
    finger('pointermove', x)
    await nextTick()
  }
  finger('pointerup', 0)
}

it('follows the finger and reports the range', async () => {
  const { thumbs, values, last } = show({ value: [3, 12] })
  // 92 pixels are 9.2 steps, which rounds to 9; the lower end stays at 3.
  await drag(thumbs[1], 120, 110, 92)
  expect(values()).toEqual([3, 9])
  expect(last.value).toMatchObject({ minValue: 3, maxValue: 9 })
})

it('moves the nearer of two thumbs that cover each other', async () => {
  const { thumbs, values } = show({ value: [17, 18] })
  // The grip is on the upper thumb, but 172 lies nearer to 17 (170) than to 18 (180). So the lower
  // one moves, to 102 pixels or 10.
  await drag(thumbs[1], 172, 102)
  expect(values()).toEqual([10, 18])
})

it('does not move while it is disabled', async () => {
  const { thumbs, values } = show({ value: [3, 12], disabled: true })
  await drag(thumbs[1], 120, 60)
  expect(values()).toEqual([3, 12])
})

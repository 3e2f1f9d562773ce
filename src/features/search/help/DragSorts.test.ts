/*
 * Drives the DragSorts grid with made-up pointer events and reads the order back from the list
 * that `onChange` replaces. `show` mounts the grid, `drag` takes a tile along a path and lets go,
 * and the tests check the sorting, the tap that opens the preview, and the removal.
 */
import { expect, it, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import { previewImages } from '@/kit/overlays'
import DragSorts from './DragSorts.vue'

vi.mock('@/kit/overlays', () => ({ previewImages: vi.fn() }))
vi.mock('@/kit/phone/device', () => ({ systemInfo: () => ({ windowWidth: 500 }) })) // tiles stand 120 px apart

/** A grid whose screen takes over each change. */
function show(names: string) {
  const list = ref([...names].map((label) => ({ label })))
  const root = document.createElement('div')
  createApp(() => h(DragSorts<{ label: string }>, { list: list.value, onChange: (next) => (list.value = next) })).mount(
    root,
  )
  const tile = (name: string) => root.querySelector(`[src="${name}"]`)!.closest('.tile')!
  return { tile, order: () => list.value.map(({ label }) => label).join('') }
}

function drag(tile: Element, ...path: [x: number, y: number][]) {
  const finger = (type: string, clientX = 0, clientY = 0) =>
    tile.dispatchEvent(new PointerEvent(type, { clientX, clientY, buttons: 1, isPrimary: true, bubbles: true }))
  // The press is at 0, 0, so a point of the path is also the distance from the start.
  finger('pointerdown')
  for (const point of path) finger('pointermove', ...point)
  finger('pointerup')
  // A browser sends a click after a drag too, so the grid has to tell a drag from a tap.
  tile.querySelector('img')!.dispatchEvent(new MouseEvent('click', { bubbles: true }))
}

// From index 1, [-110, 115] leads one column left and one row down, to index 4 in rows of four.
// [55, 55] stays under 60, half of a tile's 120 px.
it.each<[string, string, [number, number][], string]>([
  [
    'over two others',
    'a',
    [
      [130, 0],
      [230, 10],
    ],
    'bcadef',
  ],
  ['back to the front', 'd', [[-370, -20]], 'dabcef'],
  ['to the row below', 'b', [[-110, 115]], 'acdebf'],
  [
    'there and back',
    'a',
    [
      [240, 0],
      [10, 0],
    ],
    'abcdef',
  ],
  ['past the last one', 'a', [[400, 300]], 'bcdefa'],
  ['less than half the way', 'a', [[55, 55]], 'abcdef'],
])('moves a picture %s', (_, name, path, order) => {
  const grid = show('abcdef')
  drag(grid.tile(name), ...path)
  expect(grid.order()).toBe(order)
  expect(previewImages).not.toHaveBeenCalled()
})

it('shows all pictures, in their order, from the tapped one on', async () => {
  const grid = show('abc')
  drag(grid.tile('a'), [120, 0])
  // Vue has to draw the new order b, a, c before the next tile is touched.
  await nextTick()
  // A finger that slips by 2 px and 1 px still taps.
  drag(grid.tile('c'), [2, 1])
  expect(previewImages).toHaveBeenCalledExactlyOnceWith(['b', 'a', 'c'], 2)
})

it('removes a picture by its cross', () => {
  const grid = show('abc')
  grid.tile('b').querySelector<HTMLElement>('.remove')?.click()
  expect(grid.order()).toBe('ac')
})

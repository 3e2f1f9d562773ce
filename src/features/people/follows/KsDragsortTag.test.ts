/*
 * Mounts the sortable tags over a reactive array of three and moves them by pointer and by
 * keyboard. `order()` reads that same array, so the component has to reorder it in place for a
 * move to show.
 */
import { expect, it, vi } from 'vitest'
import { createApp, h, nextTick, reactive } from 'vue'
import KsDragsortTag from './KsDragsortTag.vue'

type Tag = { id: string; name: string; url: string }

function showTags() {
  const imgList = reactive([...'abc'].map((id) => ({ id, name: id, url: id })))
  const onMoveEndList = vi.fn()
  const root = document.body.appendChild(document.createElement('div'))
  createApp(() => h(KsDragsortTag<Tag>, { imgList, onMoveEndList })).mount(root)
  const handles = [...root.querySelectorAll<HTMLElement>('.handle')]
  return { handles, onMoveEndList, order: () => imgList.map(({ id }) => id).join('') }
}

// Dropping a on c gives `cba`, so the two trade places; an insertion would give `bca`. A drop that
// changes nothing still reports its end, while a cancelled touch reports none.
it.each([
  ['on another', 230, 'pointerup', 'cba', 1],
  ['on its own place', 40, 'pointerup', 'abc', 1],
  ['between two', 90, 'pointerup', 'abc', 1],
  ['nowhere, when the phone takes the touch away', 230, 'pointercancel', 'abc', 0],
])('drops a tag %s', (_, x, end, sorted, times) => {
  const { handles, onMoveEndList, order } = showTags()
  // The handles get fixed boxes, at 0 to 80, 100 to 180 and 200 to 280 across. So x 230 hits the
  // third, 40 the first itself, and 90 the gap after it.
  handles.forEach((handle, index) => {
    handle.getBoundingClientRect = () => new DOMRect(index * 100, 0, 80, 80)
  })

  const finger = (type: string, clientX: number) =>
    handles[0]?.dispatchEvent(new PointerEvent(type, { clientX, clientY: 40, buttons: 1, isPrimary: true }))
  finger('pointerdown', 20)
  finger('pointermove', x)
  finger(end, x)
  expect(order()).toBe(sorted)
  expect(onMoveEndList).toHaveBeenCalledTimes(times)
})

it('carries a tag by the arrows, as far as there are places, and leaves it the focus', async () => {
  const { handles, order } = showTags()
  // The key goes to whatever has the focus at that moment, so a press after a move reaches the tag
  // only if the focus went with it.
  const press = async (key: string) => {
    document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
    await nextTick()
    await nextTick()
    return order()
  }
  handles[0]?.focus()
  expect(await press('ArrowLeft')).toBe('abc')
  expect(await press('ArrowRight')).toBe('bac')
  expect(await press('ArrowRight')).toBe('bca')
  expect(await press('ArrowRight')).toBe('bca')
  expect(await press('ArrowLeft')).toBe('bac')
})

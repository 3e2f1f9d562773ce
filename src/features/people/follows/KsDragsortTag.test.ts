import { expect, it, vi } from 'vitest'
import { createApp, h, reactive } from 'vue'
import KsDragsortTag from './KsDragsortTag.vue'

it.each([
  ['on another', 230, 'pointerup', 'cba', 1],
  ['on its own place', 40, 'pointerup', 'abc', 1],
  ['between two', 90, 'pointerup', 'abc', 1],
  ['nowhere, when the phone takes the touch away', 230, 'pointercancel', 'abc', 0],
])('drops a tag %s', (_, x, end, order, times) => {
  const imgList = reactive([...'abc'].map((id) => ({ id, name: id, url: id })))
  const onMoveEndList = vi.fn()
  const root = document.createElement('div')
  createApp(() => h(KsDragsortTag<{ id: string; name: string; url: string }>, { imgList, onMoveEndList })).mount(root)
  const pictures = [...root.querySelectorAll('img')]
  pictures.forEach((picture, index) => {
    picture.getBoundingClientRect = () => new DOMRect(index * 100, 0, 80, 80)
  })

  const finger = (type: string, clientX: number) =>
    pictures[0]?.dispatchEvent(new PointerEvent(type, { clientX, clientY: 40, buttons: 1, isPrimary: true }))
  finger('pointerdown', 20)
  finger('pointermove', x)
  finger(end, x)
  expect(imgList.map(({ id }) => id).join('')).toBe(order)
  expect(onMoveEndList).toHaveBeenCalledTimes(times)
})

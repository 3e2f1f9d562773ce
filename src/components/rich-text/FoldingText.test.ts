/*
 * Checks when a text is folded, which depends on its measured height. The test DOM lays nothing
 * out, so the height is faked from the number of characters.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { createApp, h, nextTick, reactive } from 'vue'
import FoldingText from './FoldingText.vue'

afterEach(() => vi.restoreAllMocks())

/** A text that is as many pixels high as it has characters */
async function show(content: string) {
  // The getter needs `this` to measure the element it is read from, so it can't be an arrow
  // function.
  vi.spyOn(Element.prototype, 'scrollHeight', 'get').mockImplementation(function (this: Element) {
    return this.textContent!.length
  })
  const props = reactive({ content, onGoToOther: vi.fn() })
  const frame = document.createElement('div')
  createApp(() => h(FoldingText, props)).mount(frame)
  await nextTick()
  return {
    props,
    frame,
    more: () => [...frame.querySelectorAll('button')].find((button) => button.textContent.trim() === '全文'),
  }
}

// A height of 150 still fits; one pixel more brings the button.
it.each([
  [150, false],
  [151, true],
])('a text %i px high is folded: %s', async (height, isFolded) => {
  expect(!!(await show('字'.repeat(height))).more()).toBe(isFolded)
})

// Going from 1 to 500 to 1000 pixels, the text folds anew; after the tap, another long text gets
// no button.
it('stays unfolded for good, and folds new text until then', async () => {
  const { props, more } = await show('短')
  props.content = '长'.repeat(500)
  await nextTick()
  props.content = '更长'.repeat(500)
  await nextTick()
  more()!.click()
  await nextTick()
  props.content = '新'.repeat(500)
  await nextTick()
  expect(more()).toBeUndefined()
})

/*
 * Sends notices as events to one or two mounted pages and reads their dialogs. Covered are the
 * texts and buttons, the order of callback and closing, and the ways to close without an answer.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { eEventType, type Notice, sendEvent } from '@/core/base/customEvent'
import { closeTopLayer } from '@/kit/overlays'
import { showOnPage } from '@/testing/onPage'
import KsNotice from './KsNotice.vue'

const open: ReturnType<typeof showOnPage>[] = []
// `splice(0)` empties the list while it hands out the pages, so no page is closed a second time
// after a later test.
afterEach(() => {
  for (const page of open.splice(0)) page.close()
})

function place(props = {}) {
  const page = showOnPage(KsNotice, props)
  open.push(page)
  return page
}

async function send(notice: Notice) {
  sendEvent(eEventType.SHOW_NOTICE_TIP, notice)
  await nextTick()
}

// The text reads title, content, cancel, confirm. An empty `cancelText` falls back to 取消, and 0
// hides a button as `false` does.
it.each<[string, Partial<Notice>]>([
  ['停课取消确定', {}],
  ['通知停课再想想好的', { title: '通知', cancelText: '再想想', confirmText: '好的' }],
  ['停课确定', { showCancel: 0 }],
  ['停课取消', { showConfirm: false, cancelText: '' }],
  ['停课', { showCancel: false, showConfirm: false }],
])('shows "%s"', async (text, notice) => {
  const page = place()
  await send({ content: '停课', ...notice })
  expect(page.dialog()).toBe(text)
})

it('calls back before it closes, and closes the notices of all pages', async () => {
  const pages = [place(), place()]
  const calls: string[] = []
  // Reads the dialog while the callback runs; had the notice closed first, the text between the
  // quotes would be empty.
  const confirmCallback = () => calls.push(`confirmed "${pages[0]!.dialog()}"`)
  await send({ content: '停课', showCancel: false, confirmCallback })
  pages[1]!.tap('确定')
  await nextTick()
  expect(calls).toEqual(['confirmed "停课确定"'])
  expect(pages.map((page) => page.dialog())).toEqual(['', ''])
})

it('closes without an answer by a tap beside it or the back key', async () => {
  const page = place()
  const cancelCallback = vi.fn()
  for (const close of [() => page.find('.shade')!.click(), closeTopLayer]) {
    await send({ content: '停课', cancelCallback })
    close()
    await nextTick()
    expect(page.dialog()).toBe('')
  }
  expect(cancelCallback).not.toHaveBeenCalled()
  // `false` says that no layer is left to close, so neither way out leaves one behind for the back
  // key.
  expect(closeTopLayer()).toBe(false)
})

/*
 * Mounts `OverlayHost` anew for each test and uses the overlays as a person would: open one, read
 * the drawn text, tap a button or press the back key through `closeTopLayer`. The open overlays,
 * layers and notices live in modules and outlast the unmounted app, so a test has to end with
 * nothing left open. Time is faked and moves only when a test advances it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type App, createApp, nextTick, triggerRef } from 'vue'
import * as overlays from './overlays'
import OverlayHost from './overlays/OverlayHost.vue'
import { topPage } from './pages/stack'

let app: App

beforeEach(() => {
  vi.useFakeTimers()
  app = createApp(OverlayHost)
  app.mount(document.body.appendChild(document.createElement('div')))
})
afterEach(() => {
  app.unmount()
  document.body.replaceChildren()
})

/**
 * Vue draws a change on the next tick, so the page is read only after that.
 */
async function texts(selector: string) {
  await nextTick()
  return [...document.querySelectorAll(selector)].map((element) => element.textContent.trim())
}

/**
 * Takes the last match, since the topmost overlay is drawn last. With no such button it throws,
 * which fails the test.
 */
async function tap(text: string) {
  await nextTick()
  const buttons = [...document.querySelectorAll('button')]
  buttons.findLast((button) => button.textContent.trim() === text)!.click()
}

test.each([
  ['确认', { confirm: true, cancel: false }],
  ['取消', { confirm: false, cancel: true }],
])('a modal tells that "%s" was tapped, once it is closed', async (button, result) => {
  // The overlay leaves `shown` before its callback runs, so a callback may open another dialog.
  const success = vi.fn(() => expect(overlays.isModalOpen()).toBe(false))
  overlays.showModal({ content: '确定删除吗？', success })
  expect(await texts('h2, .dialog button')).toEqual(['取消', '确认'])
  await tap(button)
  expect(success.mock.calls).toEqual([[result]])
})

test('a modal that goes without a button presses none', () => {
  const [success, fail] = [vi.fn(), vi.fn()]
  overlays.showModal({ success, fail })
  overlays.hideModal()
  // Finds no dialog any more and does nothing, so `fail` is called just once.
  overlays.hideModal()
  expect(success).not.toHaveBeenCalled()
  expect(fail).toHaveBeenCalledOnce()
})

test('the back key closes what lies on top, and never a modal that must be answered', async () => {
  const closePopup = vi.fn()
  const removePopup = overlays.registerLayer(closePopup)
  const removeCovered = overlays.registerLayer(
    () => expect.unreachable('its page is hidden'),
    () => true,
  )
  const choice = overlays.actionSheet(['举报'])
  overlays.showModal({ content: '必须更新', showCancel: false })

  // The layer of a forced dialog takes the key but closes nothing.
  expect(overlays.closeTopLayer()).toBe(true)
  expect(overlays.isModalOpen()).toBe(true)
  await tap('确认')
  expect(overlays.closeTopLayer()).toBe(true)
  expect(await choice).toBe(-1)
  expect(closePopup).not.toHaveBeenCalled()
  // The covered layer is newer but skipped, so the press reaches the popup below it. That one
  // stays registered until `removePopup`.
  overlays.closeTopLayer()
  expect(closePopup).toHaveBeenCalledOnce()

  removePopup()
  removeCovered()
  expect(overlays.closeTopLayer()).toBe(false)
})

test('an action sheet answers the index of the tapped item', async () => {
  const choice = overlays.actionSheet(['不感兴趣', '举报'])
  await tap('举报')
  expect(await choice).toBe(1)
})

test.each<[string, () => void]>([
  ['one hide after two shows', overlays.hideLoading],
  ['another page', () => triggerRef(topPage)],
  ['an error that nobody caught', () => dispatchEvent(new Event('unhandledrejection'))],
])('the loading indicator ends with %s', async (_name, end) => {
  overlays.showLoading({ title: '加载中' })
  // Replaces the first indicator, mask included, so there is nothing to count and one end is
  // enough.
  overlays.showLoading({ title: '上传中', mask: true })
  expect(await texts('.toast')).toEqual(['上传中'])
  expect(overlays.closeTopLayer(), 'a mask also stops the back key').toBe(true)
  end()
  expect(await texts('.toast, .mask')).toEqual([])
  expect(overlays.closeTopLayer()).toBe(false)
})

test('a toast has its full time, also when it follows another', async () => {
  overlays.toast({ title: '一' })
  vi.advanceTimersByTime(1500)
  overlays.toast({ title: '二' })
  // The second toast starts at 1500 ms and stops the timer of the first, so it stands until 3500
  // ms; this is 3499.
  vi.advanceTimersByTime(1999)
  expect(await texts('.toast')).toEqual(['二'])
  vi.advanceTimersByTime(1)
  expect(await texts('.toast')).toEqual([])
})

test('an ad counts its seconds down and goes', async () => {
  await overlays.showAd({ src: '/ad.png', url: '/pages/my/my' })
  // The label stays at 3 through the first second, so the ad is gone after four.
  for (const seconds of [3, 3, 2, 1]) {
    expect(await texts('.ad .skip')).toEqual([`跳过 ${seconds}`])
    vi.advanceTimersByTime(1000)
  }
  expect(overlays.closeTopLayer()).toBe(false)
})

test('a dialog that opens while the user waits lies in front of the mask', async () => {
  overlays.showLoading({ mask: true })
  overlays.showModal({ content: '网络偷懒了' })
  // The indicator is still set but its mask isn't drawn while the dialog is open; the tap brings
  // it back.
  expect(await texts('.mask')).toEqual([])
  await tap('确认')
  expect(await texts('.mask')).toHaveLength(1)
  overlays.hideLoading()
})

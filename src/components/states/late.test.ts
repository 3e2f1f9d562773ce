/*
 * Runs the wrappers of late.ts against a file that fails, is slow or arrives later, and checks
 * what the user sees and is told. Time is faked, so the pauses between tries pass at once. The
 * mocks `load` and `answers` are shared by the tests and start each one failing; a test calls
 * arrives() when the file is to be had.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, type PropType, ref } from 'vue'
import { hideModal } from '@/kit/overlays'
import { currentLoading, currentToast, hideToast } from '@/kit/overlays/notices'
import { shown } from '@/kit/overlays/shown'
import { showOnPage } from '@/testing/onPage'
import { latePart, lateSection, lateSheet } from './late'

const Sheet = defineComponent({ emits: ['close'], render: () => h('p', '规格') })
const load = vi.fn<() => Promise<{ default: typeof Sheet }>>()
const noFile = new Error('no file')
const answers = vi.fn<() => Promise<unknown>>()

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('reportError', vi.fn())
  // Without a network by default; the test of the fresh start lets fetch answer instead.
  vi.stubGlobal('fetch', answers)
  load.mockReset().mockRejectedValue(noFile)
  answers.mockReset().mockRejectedValue(new Error('no network'))
})
afterEach(() => {
  // The toast is state outside the page, so it would carry over into the next test.
  hideToast()
  vi.unstubAllGlobals()
})

/**
 * Moves the clock by nothing, but lets settled promises and the updates that follow them run.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)
const arrives = () => load.mockResolvedValue({ default: Sheet })

/** A page with a button that opens the sheet. */
function openSheet() {
  const LateSheet = lateSheet(load)
  const isOpen = ref(false)
  const page = showOnPage(() => [
    h('button', { onClick: () => (isOpen.value = true) }, '购买'),
    isOpen.value && h(LateSheet, { onClose: () => (isOpen.value = false) }),
  ])
  // The page's load is reported before the tap, so the sheet is opened on a page that is already
  // there.
  page.page.load()
  page.tap('购买')
  return { ...page, text: () => page.find('p')?.textContent }
}

// In the second row the sheet counts as open already, so the tap changes nothing in the page
// itself; it only brings the next try forward.
test.each([
  ['after a pause', () => vi.advanceTimersByTimeAsync(500)],
  ['at once when the user taps again', (page: ReturnType<typeof openSheet>) => page.tap('购买')],
])('a sheet whose file fails once comes %s', async (_, wait) => {
  const page = openSheet()
  await settle()
  arrives()
  expect(page.text()).toBeUndefined()
  await wait(page)
  await settle()
  expect(page.text()).toBe('规格')
  expect(load).toHaveBeenCalledTimes(2)
  // A failure that a second try mends isn't told to the user.
  expect(currentToast.value).toBeUndefined()
})

test('a tap on a sheet whose file is slow shows that it loads, until it is there', async () => {
  let arrive = (_: { default: typeof Sheet }) => {}
  // Keeps the resolver, so that the test decides when the file arrives.
  load.mockReturnValue(new Promise((resolve) => (arrive = resolve)))
  const page = openSheet()
  // The sign comes only after a moment, so a quick file shows none.
  expect(currentLoading.value).toBeUndefined()
  await vi.advanceTimersByTimeAsync(200)
  expect(currentLoading.value).toBeDefined()
  arrive({ default: Sheet })
  await settle()
  expect([page.text(), currentLoading.value]).toEqual(['规格', undefined])
})

test('a sheet that fails for good tells the user, and comes with a later tap', async () => {
  const page = openSheet()
  await vi.advanceTimersByTimeAsync(2000)
  expect(currentToast.value?.title).toBe('加载失败，请重试')
  // Several tries may fail, but onError in late() runs once they are given up, and reports the
  // error once.
  expect(reportError).toHaveBeenCalledExactlyOnceWith(noFile)

  arrives()
  await vi.advanceTimersByTimeAsync(60_000)
  // The failed sheet sent "close", which set isOpen to false; the file may be had by now, yet only
  // a tap may open the sheet.
  expect(page.text(), 'nothing opens without a tap').toBeUndefined()
  page.tap('购买')
  await settle()
  expect(page.text()).toBe('规格')
})

test('where only a fresh start helps, the user is offered one', async () => {
  // The network answers while the file still fails, and the user gets a dialog in place of the
  // toast.
  answers.mockResolvedValue(undefined)
  openSheet()
  await vi.advanceTimersByTimeAsync(2000)
  expect(shown.map(({ props }) => props)).toMatchObject([{ content: '加载失败，需要重新打开应用' }])
  // Open dialogs are shared state too, so this one is closed for the tests that follow.
  hideModal()
})

test('a section keeps its place while it loads and when it has failed, and can be asked for again', async () => {
  const Section = lateSection(load)
  const page = showOnPage(() => h(Section, { class: 'rest' }))
  expect(page.find('.rest .bone')).toBeTruthy()
  await vi.advanceTimersByTimeAsync(2000)
  expect(page.find('.rest')?.textContent).toContain('加载失败')
  // Nobody asked for the section by a tap, so the failure shows in its place only. A tap on retry
  // sets isAwaited, and the next failure brings the toast as well.
  expect(currentToast.value).toBeUndefined()

  page.tap('重试')
  await vi.advanceTimersByTimeAsync(2000)
  expect(currentToast.value?.title).toBe('加载失败，请重试')
  arrives()
  page.tap('重试')
  await settle()
  expect(page.find('p.rest')?.textContent).toBe('规格')
})

test('the types refuse a sheet that closes by another event, though its root may send "close"', () => {
  // Vue would take "onClose" as a plain prop here, and "quit" is the only event declared. The type
  // checker does the real work: if the call below were accepted, the expected error would be
  // missing and reported.
  const Quitting = defineComponent({ props: { onClose: Function as PropType<() => void> }, emits: ['quit'] })
  // @ts-expect-error: its opener would never hear that it can't be had
  expect(lateSheet(async () => ({ default: Quitting }))).toBeDefined()
})

test('a part keeps its room while it is on its way', async () => {
  arrives()
  const Part = latePart(load, { height: '9px' })
  const { find, page } = showOnPage(() => h(Part, { class: 'shot' }))
  page.load()
  expect(find('.shot')?.getAttribute('style')).toContain('height: 9px')
  await settle()
  // The height belonged to the empty box, so the part that replaces it keeps the class but not the
  // style.
  expect(find('p.shot')?.getAttribute('style')).toBeNull()
})

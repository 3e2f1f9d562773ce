/*
 * Checks the swipers with a hand-made finger and fake timers: when a drag turns the page, when it
 * springs back, and which events are told in which order. place mounts a swiper on four items and
 * collects its events as short strings, finger and drag feed it pointer events, and the timers are
 * then moved on until the pages have settled. Two clocks run side by side: the time stamps of the
 * pointer events and the fake timers of the animation.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { createApp, h, reactive } from 'vue'
import KsShopSwiper, { type SwiperHandle } from './KsShopSwiper.vue'
import { KsSwiper, KsSwiperIndex } from './KsSwiper'

vi.mock('@/kit/pages', () => ({ scrollTop: () => 0 }))

let props: { w: number; parentRolling: boolean; isFixed: boolean }
let events: string[]
let swiper: SwiperHandle
let box: Element
let track: HTMLElement
let time: number

beforeEach(() => {
  vi.useFakeTimers()
  // Mounted after the timers are faked, so that the swiper can't get hold of real ones.
  place(KsShopSwiper)
})
afterEach(() => {
  vi.useRealTimers()
})

function place(kind: typeof KsShopSwiper | typeof KsSwiper) {
  props = reactive({ w: 375, parentRolling: false, isFixed: false })
  events = []
  time = 0
  // Joins the indexes without a separator: "changed 12" is a change from page 1 to page 2, and
  // "begin 1" has no target yet.
  const note = (name: string) => (from: number, to?: number) => events.push(`${name} ${from}${to ?? ''}`)
  const root = document.createElement('div')
  const screen = () =>
    h(kind as typeof KsShopSwiper, {
      ...props,
      onReady(handle) {
        swiper = handle
      },
      onChangebegin: note('begin'),
      onTransitionbegin: note('settle'),
      onChanged: note('changed'),
      onChangecanceled: note('canceled'),
    })
  createApp(screen).mount(root)
  // Starts on "b", so there is a page on either side to turn to.
  swiper.init([...'abcd'], 1)
  box = root.firstElementChild!
  track = box.firstElementChild as HTMLElement
}

/** What the finger does, so many px from where it came down and so many ms after the event before. */
function finger(type: 'down' | 'move' | 'up' | 'cancel', x = 0, y = 0, wait = 0) {
  time += wait
  const event = new PointerEvent(`pointer${type}`, { clientX: 200 + x, clientY: 200 + y, buttons: 1, isPrimary: true })
  // The time stamp of an event is read-only, so it is redefined with the test's own clock, from
  // which the speed of a drag follows.
  Object.defineProperty(event, 'timeStamp', { value: time })
  box.dispatchEvent(event)
}

function drag(x: number, ms: number) {
  finger('down')
  finger('move', x, 0, ms)
  finger('up', x)
  // Long enough for a drag to settle, yet shorter than the 216 ms of a turn that the screen asks
  // for.
  vi.advanceTimersByTime(200)
}

describe('a drag', () => {
  // Both limits are tested from either side: 199 ms is a flick and 200 ms is slow; at a width of
  // 375 a slow drag of 188 px springs back and one of 189 px turns.
  it.each([
    ['turns when it was a flick of any length', -10, 199, 'begin 1, settle 12, changed 12'],
    ['springs back when it was slow and not longer than half the page', -188, 200, 'begin 1, settle 1, canceled 1'],
    ['turns when it was slow and longer', -189, 200, 'begin 1, settle 12, changed 12'],
    ['turns to the page before', 189, 200, 'begin 1, settle 10, changed 10'],
  ])('%s', (_, x, ms, story) => {
    drag(x, ms)
    expect(events.join(', ')).toBe(story)
  })

  it('springs back at the ends, however fast and far', () => {
    // The start index 5 lies beyond the single item, and the events below show that it is brought
    // down to 0.
    swiper.init(['only'], 5)
    drag(-300, 50)
    drag(300, 50)
    expect(events.filter((event) => event.startsWith('c'))).toEqual(['canceled 0', 'canceled 0'])
  })

  it('begins once the finger has gone more sideways than up or down', () => {
    finger('down')
    // 3 px sideways is too little, and 20 against 20 is no more sideways than down. 41 against 40
    // begins the drag, and the track then shows the whole way from where the finger came down.
    finger('move', 3)
    finger('move', -20, 20)
    expect(events).toEqual([])
    finger('move', -41, 40)
    expect(track.style.transform).toBe('translate3d(-41px, 0, 0)')
    expect(swiper.getIncomingItem()).toBe('c')
  })

  it('is not taken while pages settle', () => {
    swiper.swipeTo(0)
    // The drag moves the timers on by 200 ms, so it falls wholly within the turn to page 0, whose
    // end comes with the next line.
    drag(-300, 50)
    vi.runAllTimers()
    expect(events).toEqual(['begin 1', 'changed 10'])
  })

  it('is not taken while the screen scrolls', async () => {
    props.parentRolling = true
    // Lets Vue pass the changed prop on before the finger comes down.
    await vi.advanceTimersByTimeAsync(0)
    drag(-300, 50)
    expect(events).toEqual([])
  })
})

describe('a turn that the screen asks for', () => {
  it('ends 216 ms later', () => {
    swiper.swipeTo(3)
    expect(swiper.getIncomingItem()).toBe('d')
    vi.advanceTimersByTime(215)
    // Until the last millisecond the current index stays 1, although the incoming item is known
    // from the start.
    expect([events, swiper.getCurrentIndex()]).toEqual([['begin 1'], 1])
    vi.advanceTimersByTime(1)
    expect([events.at(-1), swiper.getCurrentItem()]).toEqual(['changed 13', 'd'])
    expect(track.style.transform).toBe('')
  })

  it('waits for the one before', () => {
    swiper.swipeTo(3)
    // Asked for while the first turn runs, it begins from page 3, where that one ends.
    swiper.swipeTo(0)
    vi.runAllTimers()
    expect(events).toEqual(['begin 1', 'changed 13', 'begin 3', 'changed 30'])
  })
})

it('moves nothing while it is fixed, but still turns', async () => {
  props.isFixed = true
  await vi.advanceTimersByTimeAsync(0)
  finger('down')
  // No time passes between the events, so 50 px count as a flick and the page turns on release.
  finger('move', -50)
  expect(track.style.transform).toBe('')
  finger('up')
  vi.runAllTimers()
  expect(events.at(-1)).toBe('changed 12')
})

// The swipers differ in two ways. KsShopSwiper tells no "settle" for a turn that the screen asks
// for, while KsSwiper does. KsSwiperIndex goes from 1 to 0 on the same flick, so swipeTo(0) finds
// it there already and adds no event.
it.each([
  ['KsShopSwiper', KsShopSwiper, 'begin 1, settle 12, changed 12, begin 2, changed 20'],
  ['KsSwiper', KsSwiper, 'begin 1, settle 12, changed 12, begin 2, settle 20, changed 20'],
  ['KsSwiperIndex', KsSwiperIndex, 'begin 1, settle 10, changed 10'],
])('%s tells of a flick and of a turn that the screen asks for', (_, kind, story) => {
  // Replaces the swiper that beforeEach mounted, along with the shared event list and elements.
  place(kind)
  drag(-50, 50)
  swiper.swipeTo(0)
  vi.runAllTimers()
  expect(events.join(', ')).toBe(story)
})

/*
 * Mounts `RichText` on markup and checks both what is drawn and what taps report. Events are noted
 * in one list in the order they come, so a test can tell which came first, and empties the list
 * before the part it is about. Pictures don't load here and nothing scrolls into view: the tests
 * set off both by hand, through `load` and the callbacks in `atEnd`.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, type DirectiveBinding, h, nextTick, reactive } from 'vue'
import { previewImages } from '@/kit/overlays'
import RichText from './RichText.vue'

/**
 * `vi.mock` is moved above the imports, so the list that its factory fills has to be hoisted as
 * well.
 */
const atEnd = vi.hoisted((): (() => void)[] => [])
vi.mock('@/kit/browser/inView', () => ({
  vInView: { mounted: (_: Element, { value }: DirectiveBinding<() => void>) => atEnd.push(value) },
}))
vi.mock('@/kit/overlays', () => ({ previewImages: vi.fn() }))
beforeEach(() => {
  vi.clearAllMocks()
  // As on a fast machine, every tap falls into the millisecond of the mount.
  vi.setSystemTime(Date.now())
})

function show(content: string, others: object = {}) {
  const props = reactive({ content, ...others })
  const events: unknown[][] = []
  // Drops the DOM events among the arguments, so that only names and plain values are compared.
  const note =
    (name: string) =>
    (...details: unknown[]) =>
      events.push([name, ...details.filter((detail) => !(detail instanceof Event))])
  const listeners = {
    onNavigate: note('navigate'),
    onPreview: note('preview'),
    onPlayVideo: note('playVideo'),
    onImageOnload: note('imageOnload'),
  }
  const frame = document.createElement('div')
  // The spread reads all props inside the render function, so a changed or added one redraws the
  // text.
  createApp(() => h(RichText, { ...props, ...listeners })).mount(frame)
  const text = frame.querySelector('.rich-text')!
  return {
    props,
    text,
    events,
    tap: (selector: string) => text.querySelector<HTMLElement>(selector)!.click(),
    load(selector: string, naturalWidth: number, naturalHeight: number) {
      const picture = text.querySelector(selector)!
      // Own properties hide the element's getters, which would report no size for a picture that
      // was never fetched.
      Object.defineProperties(picture, {
        naturalWidth: { value: naturalWidth },
        naturalHeight: { value: naturalHeight },
      })
      picture.dispatchEvent(new Event('load'))
    },
  }
}

it('draws nothing that acts', () => {
  const { text } = show(
    '<p onclick="alert(1)">一</p><script>alert(1)</script><iframe src="/a"></iframe><img src=x onerror="alert(1)">' +
      '<a href="javascript:alert(1)" target="_top">二</a><form action="/a"><input name="a">三</form><link href="/a">',
  )
  const attributes = [...text.querySelectorAll('*')].flatMap((element) => element.getAttributeNames())
  // The list has no `src` either, so the picture with the source x leaves no element that loads
  // it.
  expect(new Set(attributes)).toEqual(new Set(['role', 'tabindex'])) // of the link, which the app opens by its own rules
  expect(text.querySelector('script, iframe, form, input, link')).toBeNull()
  expect(text.textContent).toBe('一二三')
})

// An `href` on any element counts at the top level, but further in only on an `a`. A tap on the
// `i` bubbles through both links, so the inner target comes first. An empty `href` makes no link.
it.each([
  ['<p href="a">一</p>', 'p', ['a']],
  ['<div><p href="a">一</p></div>', 'p', []],
  ['<div><a href="toReplyUserName">一</a></div>', 'a', ['toReplyUserName']],
  ['<div href="b"><a href="a"><i>一</i></a></div>', 'i', ['a', 'b']],
  ['<a href="">一</a>', 'a', []],
])('a tap in %s', (content, selector, targets) => {
  const { tap, events } = show(content)
  // Texts without pictures report `imageOnload` on mounting, which is not what this test is about.
  events.length = 0
  tap(selector)
  expect(events).toEqual(targets.map((target) => ['navigate', target]))
})

it('opens the pictures that are worth it, and plays videos', async () => {
  const { tap, load, events } = show(
    `<img src="/a.png"><img class="video-123 x" src="/cover.png"><img class="video-123" src="./static/play.png">
    <img src="/icon.png"><img src="./static/mark.png"><img src="/b.png">`,
    { imgOptions: { loop: true } },
  )
  // 59 pixels are too narrow to open, whatever the height; 60 by 60 is just enough.
  load('[src="/icon.png"]', 59, 400)
  load('[src="/b.png"]', 60, 60)
  expect(events.splice(0)).toEqual([['imageOnload'], ['imageOnload']])
  // The size is known only after loading, so the redraw has to come before the taps.
  await nextTick()

  for (const source of ['/icon.png', '/static/mark.png']) tap(`[src="${source}"]`)
  expect(events).toEqual([])
  // The number in the class `video-123` is what gets reported, for the cover and the play button
  // alike.
  for (const source of ['/cover.png', '/static/play.png']) tap(`[src="${source}"]`)
  expect(events.splice(0)).toEqual([
    ['playVideo', '123'],
    ['playVideo', '123'],
  ])
  tap('[src="/b.png"]')
  expect(events).toEqual([['preview', '/b.png']])
  // `/a.png` was never measured and still belongs to the series, which puts `/b.png` at index 1.
  // Covers, the small icon and pictures from `static` are left out.
  expect(previewImages).toHaveBeenCalledExactlyOnceWith(['/a.png', '/b.png'], 1, { loop: true })
})

it('has controls for a keyboard where a tap does something, and none in a preview', async () => {
  const content = '<a href="a">一</a><img src="/a.png"><img src="./static/mark.png">'
  const { text, events } = show(content)
  const controls = [...text.querySelectorAll<HTMLElement>('[tabindex="0"]')]
  expect(controls.map(({ role }) => role)).toEqual(['link', 'button'])
  // Enter has to do the same as a tap.
  for (const control of controls) control.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  expect(events).toEqual([
    ['navigate', 'a'],
    ['preview', '/a.png'],
  ])
  expect(show(content, { isStill: true }).text.querySelector('[tabindex]')).toBeNull()
})

it('opens no picture when that is switched off', () => {
  const { tap, events } = show('<a href="a"><img src="/a.png"></a>', { closeImgPreview: true })
  tap('img')
  // The picture takes no tap of its own, so the tap reaches the link around it.
  expect(events).toEqual([['navigate', 'a']])
  expect(previewImages).not.toHaveBeenCalled()
})

it('draws new content, and says at once when it has no pictures to wait for', async () => {
  const { props, text, events } = show('', { noData: '<p>还没有内容</p>' })
  expect(text.textContent).toBe('还没有内容')
  expect(events.splice(0)).toEqual([['imageOnload']])

  props.content = '<img src="/a.png">一'
  await nextTick()
  expect(text.textContent).toBe('一')
  // Now there is a picture to wait for, so nothing is reported before it loads.
  expect(events).toEqual([])

  // `loading` was not among the props at first; adding it is enough for a redraw, which empties
  // the text.
  Object.assign(props, { loading: true })
  await nextTick()
  expect(text.childElementCount).toBe(0)
})

// Eleven `div`s take the levels 0 to 10, so the `b` is on level 11: it is drawn, but without its
// text. A table starts counting again at 1 for its content, which is why 三 appears.
it('draws elements down to the twelfth level', () => {
  const nested = (levels: number, inner: string) => '<div>'.repeat(levels) + inner + '</div>'.repeat(levels)
  const { text } = show(nested(11, '一<b>二</b><table><tr><td>三</td></tr></table>'))
  expect(text.textContent).toBe('一三')
  expect(text.querySelectorAll('b')).toHaveLength(1)
})

it('draws a long text bit by bit, as far as it is read', async () => {
  const { text } = show('<p>一</p>'.repeat(1000))
  // The first step has 200 of the 1000 paragraphs.
  expect(text.childElementCount).toBeLessThan(300)
  // Reaching the end draws the next step, which may put a new callback in the list; the loop is
  // over when none is added.
  for (let reach = atEnd.pop(); reach; reach = atEnd.pop()) {
    reach()
    await nextTick()
  }
  expect(text.querySelectorAll('p')).toHaveLength(1000)
})

// Cut after each 10,000 characters, 25,000 give two full parts and one of 5000, with no character
// lost between them.
it('draws a text without an end in parts, which browsers can lay out', () => {
  const endless = '长'.repeat(25_000)
  const { text } = show(`<p>${endless}</p>`)
  expect(text.textContent).toBe(endless)
  expect([...text.querySelectorAll('p > div > div')].map((part) => part.textContent?.length)).toEqual([
    10_000, 10_000, 5000,
  ])
})

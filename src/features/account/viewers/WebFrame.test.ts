/*
 * Renders the frame with various addresses and then posts messages at it, to fix which pages it
 * shows and whose messages it passes on. The server's config is loaded before each test, ahead of
 * any render. `show` returns the two listeners along with the iframe, which is null when the
 * address was refused.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { h, render } from 'vue'
import { getAppConfig } from '@/core/server/config'
import { fakeServer } from '@/testing/fakeServer'
import WebFrame from './WebFrame.vue'

vi.mock('@/kit/pages')

const OWN = 'http://web'
const OTHER = 'https://sign.example'

beforeEach(async () => {
  fakeServer()
  await getAppConfig()
})

function show(props: { src: string; anySite?: boolean }) {
  const [onMessage, onLeave, root] = [vi.fn(), vi.fn(), document.createElement('div')]
  render(h(WebFrame, { ...props, onMessage, onLeave }), root)
  return { onMessage, onLeave, root, frame: root.querySelector('iframe') }
}

// The third address merely begins with the own one and belongs to another host, so comparing
// prefixes would let it in. `anySite` lifts the limit on hosts, but not on a script address or an
// empty one.
it.each([
  [`${OWN}/hybrid/html/agreement.html`, false, true],
  [`${OTHER}/contract`, false, false],
  [`${OWN}.evil.example/`, false, false],
  [`${OTHER}/contract`, true, true],
  ['javascript:alert(1)', true, false],
  ['', true, false],
])('shows "%s" (any site: %s): %s', (src, anySite, isShown) => {
  const { root, frame } = show({ src, anySite })
  expect(frame !== null).toBe(isShown)
  if (!isShown) expect(root.textContent).not.toBe('')
})

it('hears only the page that it shows, and the one of the web build to which that leads', () => {
  const { onMessage, onLeave, frame } = show({ src: `${OTHER}/contract`, anySite: true })
  const inFrame = {} as Window
  vi.spyOn(frame!, 'contentWindow', 'get').mockReturnValue(inFrame as never)
  const post = (origin: string, source: Window | null, data: unknown) =>
    dispatchEvent(new MessageEvent('message', { origin, source, data } as MessageEventInit))
  const message = { webView: 'post', data: { search: '?a=1' } }

  // These four fail in turn by a missing sender, another window, an unknown origin and data of
  // another shape.
  post(OWN, null, message)
  post(OWN, window, message)
  post('https://evil.example', inFrame, message)
  post(OTHER, inFrame, 'something else')
  expect(onMessage).not.toHaveBeenCalled()
  post(OTHER, inFrame, message)
  // The frame was opened at the other site, yet a message from the web build's origin counts too.
  post(OWN, inFrame, message)
  expect(onMessage.mock.calls).toEqual([[{ search: '?a=1' }], [{ search: '?a=1' }]])
  post(OWN, inFrame, { webView: 'leave' })
  expect(onLeave).toHaveBeenCalledOnce()
})

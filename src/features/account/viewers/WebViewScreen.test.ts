/*
 * Opens the screen with different page options and looks at what it hands to a mocked `WebFrame`:
 * the address, whether any site is allowed, and the message handler. Calling that handler directly
 * takes the place of a page that posts.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { h, render } from 'vue'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { userInfo } from '@/core/session/userInfo'
import { onKitEvent } from '@/kit/events'
import { type Query, usePage } from '@/kit/pages'
import WebViewScreen from './WebViewScreen.vue'

interface Frame {
  src: string
  'any-site': boolean
  onMessage(data: unknown): void
}

/**
 * `vi.mock` is moved above the imports, so the mock that its factory uses must be created by
 * `vi.hoisted` to exist by then.
 */
const WebFrame = vi.hoisted(() => vi.fn<(frame: Frame) => void>())
vi.mock('./WebFrame.vue', () => ({ default: WebFrame }))
vi.mock('@/kit/pages')
vi.mock('@/core/server/config', async (original) => ({
  ...(await original<object>()),
  getH5PageFullUrl: (path: string) => `https://web.example${path}`,
}))

beforeEach(() => {
  userInfo.commit('restoreLocal', {})
  commitTemporaryConfig('contract-open', 'https://sign.example/')
})

function open(options: Query) {
  vi.mocked(usePage).mockReturnValue({ options } as ReturnType<typeof usePage>)
  render(h(WebViewScreen), document.createElement('div'))
  // The mock is a function component, so its first argument holds the props of the latest render.
  return WebFrame.mock.lastCall![0]
}

// A `urlkey` wins over `url` and allows any site, even when nothing is stored under it: the
// address is then '' rather than `url`. With `before` set to `new_box`, `url` is no address but
// the id of a question.
it.each([
  [{ url: 'https://a/?b=1' }, 'https://a/?b=1', false],
  [{ url: 'https://a/', urlkey: 'contract-open' }, 'https://sign.example/', true],
  [{ url: 'https://a/', urlkey: 'empty' }, '', true],
  [
    { url: 'q7', before: 'new_box' },
    'https://web.example/community/faqs/question-detail/question-detail?questionId=q7',
    false,
  ],
])('opened with %o it shows %s', (query, src, anySite) => {
  expect(open(query)).toMatchObject({ src, 'any-site': anySite })
})

it('tells the app what the page posts, under the label that the opener chose', () => {
  const told = vi.fn()
  const stop = onKitEvent('web_view_message', told)
  open({ tag: 'signing_contract' }).onMessage({ search: '?a=1' })
  // Opened without a tag, the screen still tells the event, with '' as its label.
  open({}).onMessage('done')
  stop()
  expect(told.mock.calls).toEqual([
    [{ tag: 'signing_contract', arr_data: [{ search: '?a=1' }] }],
    [{ tag: '', arr_data: ['done'] }],
  ])
})

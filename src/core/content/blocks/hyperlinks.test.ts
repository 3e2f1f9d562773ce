/*
 * Checks how link texts in a block become anchors and which opener a tapped address reaches. Both
 * openers are mocked, so a test sees the call and its target, and the config is fetched anew
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { getAppConfig } from '@/core/server/config'
import { push } from '@/kit/pages'
import { openUrl } from '@/kit/phone/device'
import { fakeServer } from '@/testing/fakeServer'
import { insertHyperlink, makeTextLi, openHyperlink } from './hyperlinks'

vi.mock('@/kit/phone/device', async (original) => ({ ...(await original<object>()), openUrl: vi.fn() }))
// Everything under /pages/ counts as registered, so "/unknown/page" has the form of a route and
// still isn't pushed.
vi.mock('@/kit/pages', () => ({ push: vi.fn(), isRegistered: (url: string) => url.startsWith('/pages/') }))

beforeEach(async () => {
  vi.clearAllMocks()
  fakeServer()
  await getAppConfig()
})

test('links are set into the text, and only those to pages and web sites', () => {
  const links = [
    { text: '学区', href: '/pages/a?b=1&c=2' },
    { text: 'a', href: 'https://school.example/' },
    { text: '点我', href: 'javascript:alert(1)' },
  ]
  // The first link splits the text, and the rest is searched again, which finds "a". The
  // javascript address never qualifies, so its text stays plain.
  expect(insertHyperlink('看学区 a < b，点我', links)).toBe(
    '看<a href="/pages/a?b=1&amp;c=2">学区</a> <a href="https://school.example/">a</a> &lt; b，点我',
  )
  expect(makeTextLi(['学区', '<i>'], links.slice(0, 1), 'style="font-size:14px"')).toBe(
    '<li style="font-size:14px"><a href="/pages/a?b=1&amp;c=2">学区</a></li><li style="font-size:14px">&lt;i&gt;</li>',
  )
})

// In the second row the web root is cut off, leaving a registered route. The third leaves
// "/hybrid/html/privacy.html", which isn't registered, so the whole address goes to openUrl.
test.each([
  ['/pages/index/index', push, '/pages/index/index'],
  ['http://web/pages/index/index?id=1', push, '/pages/index/index?id=1'],
  ['http://web/hybrid/html/privacy.html', openUrl, 'http://web/hybrid/html/privacy.html'],
  ['https://school.example/', openUrl, 'https://school.example/'],
])('a tap on %s opens it', (href, open, target) => {
  expect(openHyperlink(href)).toBe(true)
  expect(open).toHaveBeenCalledExactlyOnceWith(target)
})

test.each(['toReplyUserName', 'javascript:alert(1)', '/unknown/page', ''])('"%s" is left to the caller', (href) => {
  expect(openHyperlink(href)).toBe(false)
  expect(push).not.toHaveBeenCalled()
  expect(openUrl).not.toHaveBeenCalled()
})

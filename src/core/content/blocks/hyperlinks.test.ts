import { expect, test, vi } from 'vitest'
import { push } from '@/kit/pages'
import { openUrl } from '@/kit/phone/device'
import { insertHyperlink, makeTextLi, openHyperlink } from './hyperlinks'

vi.mock('@/kit/phone/device', () => ({ openUrl: vi.fn() }))
vi.mock('@/kit/pages', () => ({ push: vi.fn(), isRegistered: (url: string) => url.startsWith('/pages/') }))
vi.mock('@/core/share/shareLinks', () => ({ getH5PageFullUrl: (path: string) => `https://m.velmora.example${path}` }))

test('links are set into the text, and only those to pages and web sites', () => {
  const links = [
    { text: '学区', href: '/pages/a?b=1&c=2' },
    { text: 'a', href: 'https://school.example/' },
    { text: '点我', href: 'javascript:alert(1)' },
  ]
  expect(insertHyperlink('看学区 a < b，点我', links)).toBe(
    '看<a href="/pages/a?b=1&amp;c=2">学区</a> <a href="https://school.example/">a</a> &lt; b，点我',
  )
  expect(makeTextLi(['学区', '<i>'], links.slice(0, 1), 'style="font-size:14px"')).toBe(
    '<li style="font-size:14px"><a href="/pages/a?b=1&amp;c=2">学区</a></li><li style="font-size:14px">&lt;i&gt;</li>',
  )
})

test.each([
  ['/pages/index/index', push, '/pages/index/index'],
  ['https://m.velmora.example/pages/index/index?id=1', push, '/pages/index/index?id=1'],
  ['https://m.velmora.example/hybrid/html/privacy.html', openUrl, 'https://m.velmora.example/hybrid/html/privacy.html'],
  ['https://school.example/', openUrl, 'https://school.example/'],
])('a tap on %s opens it', (href, open, target) => {
  vi.clearAllMocks()
  expect(openHyperlink(href)).toBe(true)
  expect(open).toHaveBeenCalledExactlyOnceWith(target)
})

test.each(['toReplyUserName', 'javascript:alert(1)', '/unknown/page', ''])('"%s" is left to the caller', (href) => {
  vi.clearAllMocks()
  expect(openHyperlink(href)).toBe(false)
  expect(push).not.toHaveBeenCalled()
  expect(openUrl).not.toHaveBeenCalled()
})

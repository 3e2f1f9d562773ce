/*
 * Checks addresses and ways back against a page stack that the tests make up. Navigation is
 * mocked, so a test reads from the calls of `back` and `replace` where the user would go.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { back, isRegistered, replace, stack, topRoute } from '@/kit/pages'
import type { RouteName } from '@/kit/pages/registry'
import { actAs } from '@/testing/user'
import {
  editBack,
  getBackPageRoute,
  getCurrPageUrl,
  gotoLastStorePageRoute,
  isCurPage,
  setCurAsLastPage,
} from './pageStack'

vi.mock('@/kit/pages')

const HOME = 'pages/index/index'
const ARTICLE = 'pages/index/news/news'
const EDITOR = 'community/post/post'

/**
 * Sets the stack and the top route together, since the code reads both and they have to agree.
 */
function open(...routes: RouteName[]) {
  vi.mocked(stack).mockReturnValue(routes.map((route) => ({ id: 1, route, options: {}, reload() {} })))
  vi.mocked(topRoute).mockReturnValue(routes.at(-1) ?? '')
}

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
})

test('the address of the top page keeps its query as it was written', () => {
  open()
  expect(getCurrPageUrl()).toBe('')
  open('pages/index/index', 'mine/order/order')
  expect(getCurrPageUrl()).toBe('/mine/order/order')
  expect(isCurPage('mine/order/order')).toBe(true)
  // The title is encoded already and must not be encoded twice; the empty `id` stays too.
  vi.mocked(stack).mockReturnValue([{ id: 1, route: ARTICLE, options: { title: '%E4%B8%80', id: '' }, reload() {} }])
  expect(getCurrPageUrl()).toBe(`/${ARTICLE}?title=%E4%B8%80&id=`)
})

test('an edit ends on the page that it began on', () => {
  vi.mocked(isRegistered).mockImplementation((url) => url.startsWith(`/${ARTICLE}`))
  commitTemporaryConfig('editBackUrl', `/${ARTICLE}?id=1`)
  // With a single page on the stack the address is ignored, though it is registered.
  open(ARTICLE)
  editBack()
  expect(back).toHaveBeenCalledOnce()
  open(ARTICLE, EDITOR)
  editBack()
  expect(replace).toHaveBeenCalledExactlyOnceWith(`/${ARTICLE}?id=1`)
  // An address that isn't registered falls back to `back`.
  commitTemporaryConfig('editBackUrl', '/no/page')
  editBack()
  expect(back).toHaveBeenCalledTimes(2)
})

test('the remembered page is returned to over those above it', () => {
  open(HOME, ARTICLE)
  expect(getBackPageRoute()).toBe(`/${ARTICLE}`)
  setCurAsLastPage()
  // Counted from the top, the article is the second page below, so `back` gets 2. Once it is gone
  // from the stack, `back` gets 1.
  open(HOME, ARTICLE, 'mine/setting', EDITOR)
  expect(getBackPageRoute()).toBe(`/${ARTICLE}`)
  gotoLastStorePageRoute()
  open(HOME, EDITOR)
  gotoLastStorePageRoute()
  expect(vi.mocked(back).mock.calls).toEqual([[2], [1]])
})

/*
 * Tests how the page stack helpers build addresses and choose between going back and replacing.
 * The page kit and the temporary settings are replaced by mocks, and open() sets which pages are
 * on the stack, the last being on top.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { back, replace, stack, topRoute } from '@/kit/pages'
import {
  editBack,
  getBackPageRoute,
  getCurrPageUrl,
  gotoLastStorePageRoute,
  isCurPage,
  setCurAsLastPage,
} from './pageStack'

/**
 * Hoisted, since the mock factories that use it are lifted above ordinary declarations.
 */
const temporary = vi.hoisted(() => new Map<string, unknown>())

vi.mock('@/kit/pages', () => ({ back: vi.fn(), replace: vi.fn(), stack: vi.fn(), topRoute: vi.fn() }))
vi.mock('@/core/user/userConfig', () => ({
  commitTemporaryConfig: (key: string, value: unknown) => temporary.set(key, value),
  getTemporaryConfig: (key: string) => temporary.get(key) ?? null,
}))

function open(...routes: string[]) {
  vi.mocked(stack).mockReturnValue(routes.map((route) => ({ route, options: {}, reload() {} })))
  vi.mocked(topRoute).mockReturnValue(routes.at(-1) ?? '')
}

beforeEach(() => {
  vi.clearAllMocks()
  temporary.clear()
})

test('the address of the top page keeps its query as it was written', () => {
  open()
  expect(getCurrPageUrl()).toBe('')
  open('pages/index/index', 'mine/order/order')
  expect(getCurrPageUrl()).toBe('/mine/order/order')
  expect(isCurPage('mine/order/order')).toBe(true)
  // The value is already encoded; encoding it once more would turn each "%" into "%25".
  vi.mocked(stack).mockReturnValue([{ route: 'a/b', options: { title: '%E4%B8%80', id: '' }, reload() {} }])
  expect(getCurrPageUrl()).toBe('/a/b?title=%E4%B8%80&id=')
})

test('an edit ends on the page that it began on', () => {
  temporary.set('editBackUrl', '/a/b?id=1')
  open('a/b')
  editBack()
  expect(back).toHaveBeenCalledOnce()
  // Another page is on top now, so the stored address has to replace it.
  open('a/b', 'community/post/post')
  editBack()
  expect(replace).toHaveBeenCalledExactlyOnceWith('/a/b?id=1')
})

test('the remembered page is returned to over those above it', () => {
  open('home', 'topic')
  expect(getBackPageRoute()).toBe('/topic')
  setCurAsLastPage()
  open('home', 'topic', 'chooser', 'editor')
  expect(getBackPageRoute()).toBe('/topic')
  gotoLastStorePageRoute()
  open('home', 'editor')
  gotoLastStorePageRoute()
  // "topic" lies two below "editor" in the first stack. The second stack lacks it, and one step
  // back is taken.
  expect(vi.mocked(back).mock.calls).toEqual([[2], [1]])
})

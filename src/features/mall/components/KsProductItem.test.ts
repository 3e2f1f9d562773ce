/*
 * Checks what a goods card shows to whom, and what a tap on its commission leads to. Each case
 * mounts the same lamp with a few changes; the sharing cases also fake the server's answers and
 * look at the requests, the share data or the pushed page.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { shareData } from '@/core/share/share'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { eProductType } from '../enums'
import KsProductItem from './KsProductItem.vue'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

/**
 * Prices are in hundredths of a yuan: 6800 reads ￥68.00 and an earn of 300 reads ￥3.00.
 */
const lamp = { id: '1001', title: '台灯', desc: '', pic: '', price: 6800, ori_price: 9900, earn: 300, type: 0 }

// Mock calls and the review flag outlast a test, so both are reset before the next.
beforeEach(() => {
  vi.clearAllMocks()
  actAs()
  userInfo.commit('isIosReview', false)
})

function show(changes: object = {}, isDistributor = true) {
  const card = showOnPage(KsProductItem, { product: { ...lamp, ...changes }, isDistributor })
  onTestFinished(card.close)
  return card
}

it('shows nothing but physical goods in review mode', () => {
  userInfo.commit('isIosReview', true)
  expect(show({ type: eProductType.Course }).find('article')).toBeNull()
  expect(show().find('article')?.textContent).toContain('￥68.00')
})

it('offers a commission only to a distributor, and only where there is one', () => {
  expect([show({}, false).find('.earn'), show({ earn: 0 }).find('.earn')]).toEqual([null, null])
})

it("opens one share sheet with the distributor's link at a double tap, and no goods page", async () => {
  const { arrived } = fakeServer({ shopItemDetail: { ...lamp, ppt: [] }, convertShortUrl: { s_url: 'http://s/1' } })
  const { tap, dialog } = show()
  tap('赚￥3.00')
  // The second tap comes before the sheet is there, and must not repeat the two requests expected
  // below.
  tap('赚￥3.00')
  // The sheet's code is compiled at this first use, which takes seconds on a busy machine.
  await vi.waitFor(() => expect(dialog()).toContain('复制链接'), 15_000)
  expect(arrived.map(({ name }) => name)).toEqual(['shopItemDetail', 'convertShortUrl'])
  expect(shareData).toMatchObject({
    title: '【仅68.00元】台灯，原价99.00元',
    path: expect.stringContaining('share_uid=me'),
  })
  tap('取消')
  await vi.waitFor(() => expect(dialog()).toBe(''))
  // Checked after the sheet has closed, so that a page opened at any point of the sharing would be
  // noticed.
  expect(push).not.toHaveBeenCalled()
})

it('shares a goods with reviews from its promotion page', async () => {
  // has_comment is what turns the same tap from the share sheet to the promotion page.
  fakeServer({ shopItemDetail: { ...lamp, has_comment: 1 } })
  show().tap('赚￥3.00')
  await vi.waitFor(() =>
    expect(push).toHaveBeenCalledExactlyOnceWith('/mall-sub-pack/extend-goods/extend-goods-2nd', {
      id: '1001',
      isShow: 1,
    }),
  )
})

/*
 * Checks how gifts are joined with their coupons and goods, and that a failed or empty answer for
 * the goods leaves no prize at all.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { loadPrizes } from './prizes'

const gift = (name: string, ...ids: string[]) => ({ name, reward_list: ids.map((value) => ({ type: 1, value })) })
/**
 * One gift has no reward and one names coupon 9, which `list` lacks, so both drop out. The second
 * and third prize share coupon 2 and still get an entry each.
 */
const GIFTS = [gift('一等奖', '1'), gift('空的'), gift('二等奖', '2'), gift('未知', '9'), gift('三等奖', '2')]
/**
 * These ids are numbers in another order, while the gifts hold strings, so a match must compare
 * text and not places.
 */
const list = [
  { id: 2, is_commodity_type_limit: 0, commodity_id: '' },
  { id: 1, is_commodity_type_limit: 1, commodity_id: 'lamp' },
]

test('each prize has a coupon of its own, and one without any is left out', async () => {
  actAs()
  fakeServer({ getCouponDetail: { list }, getShopItemDetailList: { list: [{ id: 'lamp', title: '台灯' }] } })
  expect((await loadPrizes(GIFTS)).map(({ title, commodity_name }) => title + commodity_name)).toEqual([
    '一等奖台灯',
    '二等奖',
    '三等奖',
  ])
})

test.each([offline, { list: [] }])('without the goods no prize shows', async (getShopItemDetailList) => {
  actAs()
  fakeServer({ getCouponDetail: { list }, getShopItemDetailList })
  expect(await loadPrizes(GIFTS)).toEqual([])
})

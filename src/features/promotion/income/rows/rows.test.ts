/*
 * Mounts the cash row and the gold row with sample records and compares the words they show. A
 * helper joins the text of the source band and the foot band with a bar, so that one string covers
 * both. Each table row overrides a few fields of a shared sample, and the page is closed when its
 * test finishes.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import type { Component } from 'vue'
import { showOnPage } from '@/testing/onPage'
import KsIncomeCash from './KsIncomeCash.vue'
import KsIncomeDetails from './KsIncomeDetails.vue'

/**
 * Built from local time, with month index 2 for March, so the rows read 2024-03-05 09:07:03 in any
 * time zone. Division by 1000 gives seconds.
 */
const ts = new Date(2024, 2, 5, 9, 7, 3).getTime() / 1000
const sale = { _id: 'i1', order_id: 'o1', income: 500, income_type: 2, finish_ts: ts, ts, pay_time: ts }
const CREATORS = { fromPage: 0 }

function card(row: Component, item: object, props: object) {
  // `prompt_ts` equals the record's own `ts` by default, so a row isn't new unless a case lowers
  // it, as `ts - 1` does.
  const { find, close } = showOnPage(row, { item, prompt_ts: ts, begin_date: 1, end_date: 5, ...props })
  onTestFinished(close)
  // Whitespace is stripped, hence 2024-03-0509:07:03 in the tables.
  const text = (band: string) => find(band)?.textContent?.replace(/\s/g, '')
  return { find, says: `${text('.source')}|${text('.foot')}` }
}

// The texts are fragments; one that starts with the bar pins the beginning of the foot. An income
// of 500 reads 5.00.
it.each([
  [{ income_status: 2, is_refunding: 1 }, {}, '退款中|销售佣金：5.00'],
  [{ income_status: 3 }, {}, '已退款|销售佣金：0.00'],
  [{ income_status: 2, income_type: 8 }, {}, '已到账|到账时间：2024-03-0509:07:03续课佣金：5.00'],
  [{ income_status: 14, is_buy: 1 }, {}, '的购买|到账时间：2024-03-05销售'],
  [{ income_status: 1, progress: 2 }, {}, '待结算|待收货销售'],
  [{ income_status: 1, progress: 3, income_type: 4 }, {}, '的分享待结算|预计结算完毕：2024-03-05服务奖金'],
  [{ income_status: 1, progress: 3 }, CREATORS, '购买关联商品待结算|预计到账时间：2024-03-05推广奖励'],
  [{ income_status: 4, examine: 0 }, { is_apply: 1 }, '待审核|本月1-5号可申请提取'],
  [{ income_status: 4, examine: 1 }, { is_apply: 1 }, '|下月1-5号'],
  [{ income_status: 4, examine: 0 }, { is_apply: 1, isClaimed: true }, '|已申请提取，等待审核'],
  [{ income_status: 4, examine: 1 }, { is_apply: 1, isClaimed: true }, '|下月1-5号'],
  [{ income_status: 4, examine: 0 }, { prompt_ts: ts - 1 }, '新待审核|下月1-5号'],
])('the cash income %j with %j says %s', (item, props, text) => {
  expect(card(KsIncomeCash, { ...sale, ...item }, props).says).toContain(text)
})

it('highlights its target for three seconds', async () => {
  // Fake timers must be in place before mounting, so that the row's timeout is theirs to advance.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { find } = card(KsIncomeCash, sale, { searchId2: 'i1' })
  expect(find('.highlighted')).not.toBeNull()
  await vi.advanceTimersByTimeAsync(3000)
  expect(find('.highlighted')).toBeNull()
})

it.each([
  [{}, {}, '来自甲的浏览新|到账时间：2024-03-0509:07:03浏览收益：2'],
  [{}, CREATORS, '来自乙的浏览新|到账时间：2024-03-05浏览收益：7'],
  [{ is_visitor: 1 }, {}, '来自新用户浏览新|'],
  [{ is_visitor: 1 }, CREATORS, '来自新用户浏览|'],
  [{ is_creator_invite_new: 1 }, CREATORS, '来自新用户下载注册新|'],
])('the gold income %j with %j says %s', (item, props, text) => {
  // The visit carries both pairs of fields, and the creators' view must pick 乙 and 7 instead of 甲
  // and 2.
  const visit = { ts, browse_uname: '甲', income: 2, buyer_name: '乙', gold_income: 7, ...item }
  expect(card(KsIncomeDetails, visit, { prompt_ts: 0, ...props }).says).toContain(text)
})

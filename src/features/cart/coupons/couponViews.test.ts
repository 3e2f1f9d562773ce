/*
 * Shows the coupon card and both pickers on a page and works them as a user would, by clicks and
 * by the text on screen. The card is checked for its wording and for when it reacts; the pickers
 * for which coupons stay enabled after each tap, the sum in the footer and what confirming hands
 * over.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { type Component, nextTick } from 'vue'
import { showOnPage } from '@/testing/onPage'
import { testCoupon } from '@/testing/testCoupon'
import CouponMultipleSelection from './CouponMultipleSelection.vue'
import CouponSelection from './CouponSelection.vue'
import KsCoupon from './KsCoupon.vue'
import type { CouponDetail } from './records'

function show(part: Component, props: Record<string, unknown>) {
  const page = showOnPage(part, props)
  onTestFinished(page.close)
  return page
}

describe('the card', () => {
  // Noon local time on 5 March 2030, as months count from 0; in seconds, like the coupon's own
  // times.
  const now = new Date(2030, 2, 5, 12).getTime() / 1000
  // With `time_limit` 0 the dates count. The end lies ten days on, hence 2030.03.15.
  const from = (seconds: number) => ({ time_limit: 0, begin_time: now + seconds, end_time: now + 10 * 86400 })

  // After the text come whether a tap is reported and whether the card can be ticked in a picker.
  // The two differ for a coupon that hasn't begun: it leads to the goods but can't be chosen. Days
  // are rounded up, so 86400 seconds make one day and 86401 make two.
  test.each<[Partial<CouponDetail>, string, boolean, boolean]>([
    [{}, '￥7.5券去使用', true, true],
    [{ use_limit: 79.9, ...from(0) }, '￥7.5满79.9元使用券限2030.03.05~2030.03.15使用去使用', true, true],
    [from(86400), '￥7.5券还有1天可用看商品', true, false],
    [from(86401), '￥7.5券还有2天可用看商品', true, false],
    [{ status: 1 }, '￥7.5券已使用', false, false],
    [{ status: 2 }, '￥7.5券已过期', false, false],
    [{ is_valid: 0 }, '￥7.5券去使用', false, false],
    [{ is_arrival_price: false }, '￥7.5券去使用', false, false],
  ])('with %j reads %s', (changes, text, canBeUsed, canBeChosen) => {
    // The clock must stand still, or the case of exactly 86400 seconds could slip into another day
    // count.
    vi.spyOn(Date, 'now').mockReturnValue(now * 1000)
    const couponDetail = testCoupon('券', 7.5, changes)
    const onTapCoupon = vi.fn()

    const card = show(KsCoupon, { couponDetail, onTapCoupon })
    expect(card.find('.coupon')?.textContent?.replace(/\s/g, '')).toBe(text)
    card.find('.coupon')?.click()
    card.find('button')?.click()
    // Card and button are both clicked, yet one call is expected: just one of them may report the
    // tap.
    expect(onTapCoupon.mock.calls).toEqual(canBeUsed ? [[couponDetail]] : [])
    card.close()

    expect(show(KsCoupon, { couponDetail, type: 'select' }).find('input:not([disabled])') !== null).toBe(canBeChosen)
  })
})

describe('the pickers', () => {
  const forGoods = (id: string, value: number, goods: number) =>
    testCoupon(id, value, { item_limit: 1, item_scope: goods, goods_name: `商品${goods}` })
  // Out of order on purpose for the checks on sorting; `confirm` is compared with entries by
  // index, so moving one changes those expectations.
  const couponList = [
    forGoods('b1', 4, 32),
    forGoods('a1', 10, 31),
    forGoods('a2', 5, 31),
    testCoupon('s', 15, { item_limit: 2, item_scope: 12 }),
    testCoupon('c1', 20),
    testCoupon('c2', 3),
    testCoupon('far', 50, { is_arrival_price: false }),
  ]

  function open(picker: Component, props: Record<string, unknown>) {
    const onConfirmUseCoupon = vi.fn()
    const page = show(picker, { couponList, onConfirmUseCoupon, ...props })
    const all = (selector: string) => [...(page.find('.sheet')?.querySelectorAll<HTMLElement>(selector) ?? [])]
    const nameOf = (tick: HTMLElement) => tick.parentElement?.querySelector('strong')?.textContent
    return {
      titles: () => all('h3').map((title) => title.textContent),
      enabled: () => all('input:not([disabled])').map(nameOf).join(' '),
      sum: () => page.find('footer p')?.textContent?.trim(),
      async tap(...names: string[]) {
        // Each tap waits for the redraw, because it can enable or disable the inputs that the next
        // one needs. A click on a disabled input does nothing.
        for (const name of names) {
          all('input')
            .find((tick) => nameOf(tick) === name)
            ?.click()
          await nextTick()
        }
      },
      confirm() {
        page.tap('确认使用')
        return onConfirmUseCoupon.mock.lastCall?.[0]
      },
    }
  }

  test('one coupon: another of its group replaces it, one of another group only after it is cleared', async () => {
    const picker = open(CouponSelection, { curSelectedCouponId: 'a2' })
    expect([picker.enabled(), picker.sum()]).toEqual(['a1 a2', '已选择1张，共抵扣￥5'])

    // c1 is disabled while a2 is chosen, so its tap is lost; a1 shares the goods with a2 and takes
    // its place.
    await picker.tap('c1', 'a1')
    expect(picker.confirm()).toBe(couponList[1])

    await picker.tap('a1')
    // With nothing chosen all are enabled but `far`, which the order doesn't reach. Groups run
    // common, supplier, goods 31, goods 32, with the larger value first in each.
    expect([picker.enabled(), picker.sum()]).toEqual(['c1 c2 s a1 a2 b1', '已选择0张，共抵扣￥0'])
    expect(picker.confirm()).toBeUndefined()
  })

  test('several coupons: the three kinds exclude each other, and each goods takes one', async () => {
    // A separate object with the id c2, so the choice has to be matched by id.
    const picker = open(CouponMultipleSelection, { selectedCouponList: [testCoupon('c2', 3)] })
    expect(picker.titles()).toEqual(['通用优惠券', '限时优惠券', '商品31', '商品32'])
    expect(picker.enabled()).toBe('c1 c2')

    await picker.tap('c2', 's')
    expect(picker.enabled()).toBe('s')

    await picker.tap('s', 'b1', 'a1', 'a2')
    expect([picker.enabled(), picker.sum()]).toEqual(['a1 a2 b1', '已选择2张，共抵扣￥9.00'])
    // The result follows the order of the groups, not of the taps: b1 was tapped first but goods
    // 31 precedes 32. a2 replaced a1, which makes 5 + 4 = 9.
    expect(picker.confirm()).toEqual([couponList[2], couponList[0]])

    await picker.tap('a2', 'b1')
    expect(picker.confirm()).toEqual([])
  })
})

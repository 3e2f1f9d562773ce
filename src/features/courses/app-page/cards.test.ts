/*
 * Mounts the app header and the course goods card on a page and checks what they show and what a
 * tap sets off. Server answers, user level, device type and clock are arranged by the tests, while
 * the components themselves run for real. Mounted cards, spies and fake timers are undone after a
 * test, so that they do not leak into the next one.
 */
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { nextTick } from 'vue'
import { errorCode } from '@/core/client/requests'
import { eDeviceSystemType } from '@/core/phone/enums'
import * as nativeBridge from '@/core/phone/nativeBridge'
import { USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { push } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { actAs } from '@/testing/user'
import AppHeader from './AppHeader.vue'
import CourseGoodsCard from './CourseGoodsCard.vue'
import { websiteAddress } from './website'

// Just push is replaced; the other exports stay real. Its calls are cleared before a test, as the
// login test counts them.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
})
afterEach(() => void vi.useRealTimers())

function show(...[part, props]: Parameters<typeof showOnPage>) {
  const card = showOnPage(part, props)
  onTestFinished(card.close)
  return { ...card, text: () => card.find('div')?.textContent ?? '' }
}

describe('the header', () => {
  const circle = { _id: 'c1', title: '数学圈', focus: 0 }
  const app = { id: 'a1', title: '小火车', pic: '', tags: [], grade_final: 7.46, star_list: [1, 2, 3, 4, 90], circle }

  it('shows the grade and the shares, and leaves out what the app lacks', () => {
    // The star list adds up to 100, so a count equals its percentage. The bar found here belongs
    // to the last entry.
    const { text, find } = show(AppHeader, { detail: { ...app, supplier: '', website: '' } })
    expect(text()).toMatch(/点此留下您的评分.*APP评分\s*7\.5/)
    expect(text()).not.toMatch(/厂商|官网|修改/)
    expect(find('[role=progressbar]')?.getAttribute('aria-valuenow')).toBe('90')
  })

  it('follows the circle at once, and takes that back when the server refuses it', async () => {
    const { sent } = fakeServer({ cmdLikeCircle: refusal(errorCode.ERR_MSG_PARAM) })
    const { tap, text } = show(AppHeader, { detail: app })
    tap('关注')
    // One tick is enough for the new state to be drawn; the refusal arrives later and reverts it.
    await nextTick()
    expect(text()).toContain('已关注')
    await vi.waitFor(() => expect(text()).not.toContain('已关注'))
    expect(sent('cmdLikeCircle')).toEqual([{ status: 1, circle_id_list: ['c1'] }])
  })

  // The numbers are the expected calls: a user with a phone gets to the score editor, a merely
  // registered one is sent to another page instead.
  it.each([
    [USER_AUTH.AUTH_PHONE, 1, 0],
    [USER_AUTH.REGISTED, 0, 1],
  ])('lets only a user with a phone score: level %i', (level, edits, logins) => {
    actAs(level)
    const onEditScore = vi.fn()
    show(AppHeader, { detail: app, onEditScore }).tap('点此留下您的评分')
    expect(onEditScore).toHaveBeenCalledTimes(edits)
    expect(push).toHaveBeenCalledTimes(logins)
  })

  // An address without a scheme gets https, and the colon before a port is not mistaken for one.
  // Schemes other than web ones yield no address.
  it.each([
    ['http://example.com/a', 'http://example.com/a'],
    [' example.com:8080/a', 'https://example.com:8080/a'],
    ['JavaScript:alert(1)', undefined],
    ['market://details', undefined],
  ])('opens the website %s as %s', (website, address) => {
    expect(websiteAddress(website)).toBe(address)
  })
})

describe('a course goods', () => {
  const showGoods = (prices: number[], more?: object) => {
    const store_list = prices.map((price) => ({ price, is_default: 0 }))
    return show(CourseGoodsCard, { detail: { id: '7', title: '系统课', pic: '', status: 1, store_list, ...more } })
  }

  // Prices are in fen, so 128050 reads 1280.50. Equal prices give one figure, different ones a
  // range from lowest to highest, and no SKUs no price element.
  it.each([
    [[128050], '￥1280.50'],
    [[500, 300, 500], '￥3.00~￥5.00'],
    [[500, 0], '￥0.00~￥5.00'],
    [[], undefined],
  ])('with the prices %j shows %s', (prices, shown) => {
    expect(showGoods(prices).find('.prices')?.textContent).toBe(shown)
  })

  it('opens the goods page only while it is on sale', async () => {
    const { arrived } = fakeServer({ shopAddressList: { list: [] } })
    // Clicking the goods that are off sale must open nothing, so the one page expected below comes
    // from the second card.
    const gone = showGoods([100], { status: 2 })
    gone.find('button')?.click()
    expect(gone.text()).not.toContain('购买')
    showGoods([100]).find('button')?.click()
    expect(openedPages()).toEqual(['/mall-sub-pack/mall-product-detail?productId=7&source=diary'])
    // Opening the page also sends a request; waiting for it keeps it within this test.
    await vi.waitFor(() => expect(arrived).toHaveLength(1))
  })

  it.each([
    ['in review mode', () => vi.spyOn(userInfo, 'isIosReview', 'get').mockReturnValue(true)],
    ['on an iPhone', () => vi.spyOn(nativeBridge, 'getCurDeviceSystemType').mockReturnValue(eDeviceSystemType.IOS)],
  ])('is offered without a price %s', (_, arrange) => {
    const spy = arrange()
    // Registered before the check, so the spy is restored even if that check fails.
    onTestFinished(() => spy.mockRestore())
    expect(showGoods([100]).text()).toBe('系统课购买')
  })

  it('counts down by the clock, also over a time in the background', async () => {
    vi.useFakeTimers({ now: 1_000_000 })
    // The end is given in seconds and the clock in milliseconds. It stands at 1000 s, and the
    // remaining 90061 s are 86400 + 3600 + 60 + 1, hence one day and 01:01:01.
    const { text } = showGoods([100], { title: '七天计算训练营第三期', booking_off_ts: 1000 + 90_061 })
    expect(text()).toContain('七天计算训练营第三期...1天01:01:01结束')

    // The clock jumps by a minute without any timer firing, as in the background. One tick later
    // it is 1061 s, which leaves 90000 s; merely counting ticks would show 01:01:00.
    vi.setSystemTime(1_060_000)
    await vi.advanceTimersByTimeAsync(1000)
    expect(text()).toContain('1天01:00:00结束')

    // At 100000 s the end at 91061 s has passed: the countdown goes and the full title stands
    // right before the price.
    vi.setSystemTime(100_000_000)
    vi.advanceTimersByTime(1000)
    await nextTick()
    expect(text()).toContain('七天计算训练营第三期￥')
  })
})

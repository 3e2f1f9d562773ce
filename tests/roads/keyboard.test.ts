/*
 * Drives the app by keys in a desktop window and checks where the focus goes. The long first test
 * walks from login to a paid order with local helpers that press a key until the wanted control
 * has the focus. The shorter tests look at single rules: the focus ring, who inherits the focus
 * when its holder goes away, a field hidden under a bar, and the place of floating buttons in the
 * tab order.
 */
import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { button, field, logInHere, press, says, shownPage } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'

const { open, signedIn } = await serveApp()

/**
 * Given to open() as its third argument, in place of the usual screen.
 */
const DESK = { viewport: { width: 1280, height: 800 }, hasTouch: false }

test('a parent at a desk signs in, reads, likes, shares and buys without a mouse', { timeout: 120_000 }, async () => {
  const page = await open('/', {}, DESK)
  const { keyboard } = page
  const shown = shownPage(page)
  // Hides the imported button() inside this test; the next test uses the imported one, which takes
  // the page as its first argument.
  const button = (name: string | RegExp) => shown.getByRole('button', { name }).first()
  const hasFocus = (control: Locator) => control.evaluate((element) => element === document.activeElement)

  /** Goes from control to control until this one has the focus. */
  async function reach(control: Locator, step = 'Tab') {
    // Without this wait, keys would be pressed before the control is there to receive the focus.
    await control.waitFor()
    // Presses one key and then looks, so the polling stops with the focus on the control and not
    // one step past it. The short interval keeps a long row of controls from using up the time
    // allowed.
    const goOn = () => keyboard.press(step).then(() => hasFocus(control))
    await expect.poll(goOn, { interval: 1 }).toBe(true)
  }
  async function choose(control: Locator) {
    await reach(control)
    await keyboard.press('Enter')
  }
  /** The content may still be on its way when the first key is pressed. */
  async function scrollOn(box: Locator) {
    // Each poll presses the key again, so presses made before the content was long enough to
    // scroll do no harm.
    const press = () => keyboard.press('PageDown').then(() => box.evaluate(({ scrollTop }) => scrollTop))
    await expect.poll(press).toBeGreaterThan(300)
  }
  // Goes backwards to the tab bar, and waits for aria-current so that the next step starts on the
  // new tab.
  async function turnTo(name: string) {
    const tab = shown.getByRole('navigation', { name: '主导航' }).getByRole('button', { name })
    await reach(tab, 'Shift+Tab')
    await keyboard.press('Enter')
    await expect.poll(() => tab.getAttribute('aria-current')).toBe('page')
  }

  await choose(button('密码登录'))
  await reach(field(page, '请输入手机号'), 'Shift+Tab')
  await keyboard.type('13800000001')
  await keyboard.press('Enter')
  // No Tab comes before the password: Enter in the phone field has to move the focus on by itself.
  await keyboard.type('velmora123')
  await keyboard.press('Enter')

  // An article, which the keys scroll at once, and the way back to its card
  const title = button(/晚上十点才写完作业/)
  await choose(title)
  await page.waitForURL(/news\/news/)
  await button('返回').waitFor()
  await scrollOn(shown.locator('.page-scroll'))
  await choose(button('点赞'))
  await shown.getByRole('button', { name: '点赞', pressed: true }).waitFor()
  await choose(button('分享'))
  const sheet = page.getByRole('dialog')
  await sheet.waitFor()
  await keyboard.press('Escape')
  // The sheet must be gone before the next keys, which are meant for the page beneath it.
  await sheet.waitFor({ state: 'detached' })
  await reach(button('返回'), 'Shift+Tab')
  await keyboard.press('Enter')
  // The same locator as at the start, so the focus has to return to the very card that opened the
  // article.
  await expect.poll(() => hasFocus(title)).toBe(true)

  await turnTo('社区')
  await scrollOn(shown.locator('.scroll-box').last())
  await turnTo('商城')
  await choose(shown.getByRole('article').getByRole('button').first())
  await choose(button('立即购买'))
  const picker = page.getByRole('dialog', { name: '选择规格' })
  // The picker's button has the same name as the one on the page, hence the search inside the
  // dialog.
  await choose(picker.getByRole('button', { name: '立即购买' }))
  await choose(button('提交订单'))
  await says(page, '支付成功')
  await expect.poll(() => hasFocus(shown.getByRole('region', { name: '支付成功' }))).toBe(true)
})

test('the button to which a login leads back has a ring for whoever uses keys, and none for a finger', async () => {
  const page = await open('/#/mall-sub-pack/mall-product-detail?productId=1001')
  await press(page, '立即购买')
  await logInHere(page)
  // Matches the button only while it holds the focus, so the wait below is the check that the
  // login gave the focus back.
  const buy = button(shownPage(page), '立即购买').and(page.locator(':focus'))
  await buy.waitFor()
  const ring = () => buy.evaluate((it) => getComputedStyle(it).outlineStyle)
  expect(await ring()).toBe('none')
  // Leaves the button and returns to it by keys; the same element then has to show its outline.
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.press('Tab')
  expect(await ring()).toBe('solid')
})

/**
 * Matches an enabled button only, so the key press waits for as long as the button is disabled.
 */
const enter = (page: Locator, name: string) =>
  page.getByRole('button', { name, exact: true, disabled: false }).press('Enter')

async function search(page: Locator) {
  await page.getByRole('textbox').fill('数学')
  await page.getByRole('textbox').press('Enter')
}

async function vote(page: Locator) {
  await enter(page, '金山海边')
  await enter(page, '投票')
}

// Each row gives a label, an address, the act that takes the focus from its holder, and a selector
// for the element that must have it afterwards.
test.each([
  ['a removed card', '/mall-sub-pack/mall-product-cart', (page: Locator) => enter(page, '删除'), 'section'],
  ['a cover', '/community/video/video-details?id=t1191', (page: Locator) => enter(page, '播放'), 'video'],
  ['a disabled button', '/pages/index/news/news?id=t1101', vote, '.vote footer'],
  ['a field that is done', '/mine/search/search', search, '.page-scroll'],
])('the focus of %s goes to what stands there', async (_, address, act, heir) => {
  const page = await open(`/#${address}`, await signedIn(), DESK)
  await act(shownPage(page))
  // For the cover the selector becomes “video:focus”, which counts 1 once the player has taken the
  // focus.
  await expect.poll(() => shownPage(page).locator(`${heir}:focus`).count()).toBe(1)
})

test('a field that Tab leads to comes out from under the bar at the bottom', async () => {
  const storage = await signedIn()
  // Two lines, so that the order has a second quantity field further down.
  const lines = ['3001', '1001'].map((id) => ({
    _id: `${id}-1`,
    id,
    store_id: '1',
    count: 1,
    supplier_id: id,
    type: 0,
  }))
  // Object() returns the very object it is given, only without a type, so this changes the storage
  // itself. It has to happen before open() receives it.
  Object(storage.userInfo).users[0].temporary = { cartSettlementList: lines }
  const page = await open('/#/mall-sub-pack/mall-product-multiple-order', storage, DESK)
  const second = shownPage(page).getByRole('textbox', { name: '数量' }).nth(1)
  await second.waitFor()
  const reach = () => page.keyboard.press('Tab').then(() => second.evaluate((it) => it === document.activeElement))
  await expect.poll(reach, { interval: 1 }).toBe(true)
  const isSeen = () =>
    second.evaluate((it) => {
      // Asks which element is on top 4 pixels inside the field's lower left corner. A bar lying
      // over the field would be the answer in its place.
      const { left, bottom } = it.getBoundingClientRect()
      return document.elementFromPoint(left + 4, bottom - 4) === it
    })
  await expect.poll(isSeen).toBe(true)
})

test.each([
  ['查看回答', '/community/faqs/question-detail/question-detail?questionId=q1009', '全部答案'],
  ['纠错', '/packageTools/school-choice/school-detail?id=p1001&pt=1&st=1', '招生入学'],
  ['纠错', '/packageTools/school_district_housing/school_district_housing_result?searchId=1001&type=1', '98500'],
  ['纠错', '/packageTools/school_district_housing/school_district_housing_rules?id=3', '基本条件'],
])('“%s” floats over %s, and Tab gets there before the content', async (name, address, content) => {
  const shown = shownPage(await open(`/#${address}`, await signedIn()))
  // A handle can be passed into evaluate() as an argument, which a locator can't.
  const bar = await shown.getByRole('button', { name, exact: true }).elementHandle()
  const text = shown.locator('.page-scroll').getByText(content).first()
  // The exact 2 also rules out that the bar contains the text, which would give 10.
  expect(await text.evaluate((part, bar) => part.compareDocumentPosition(bar!), bar)).toBe(2) // the bar precedes it
})

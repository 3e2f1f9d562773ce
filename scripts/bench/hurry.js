import { openPhone, signIn } from './sites.js'

const HOME = '/pages/index/index'
const GOODS = '/mall-sub-pack/mall-product-detail?productId=1001'
const CART = '/mall-sub-pack/mall-product-cart'
/** Of an answer in ms. Within it a machine draws what the last one brought. */
const DELAY = 300
/** In ms, the time in which the app ends its start */
const REST = 2500

const SHOWN = '.page:not([inert])'
const ORDER = { selector: SHOWN, text: '商品金额' }

/** Roads of a user who taps as soon as she can, while the pages that she leaves still ask for more. */
const roads = {
  /** From the choice of a goods to its order */
  async goods({ page, shown, button, count }) {
    await page.evaluate((address) => location.assign(`#${address}`), GOODS)
    await button(shown, '立即购买').tap()
    const buy = button(page.getByRole('dialog', { name: '选择规格' }), '立即购买')
    await buy.waitFor()
    return count(() => buy.tap(), ORDER)
  },
  /** From three more pieces of a line in the cart to the order */
  async cart({ page, shown, button, count }) {
    await page.evaluate((address) => location.assign(`#${address}`), CART)
    await shown.getByRole('checkbox', { name: '全选' }).tap()
    await page.waitForTimeout(REST)
    async function settle() {
      for (let tap = 0; tap < 3; tap++) await button(shown, '增加').first().tap()
      await button(shown, '结算').tap()
    }
    return count(settle, ORDER)
  },
  /** From the first card of the home tab to its article */
  async article({ page, shown, count }) {
    await page.evaluate((address) => location.assign(`#${address}`), HOME)
    const card = shown.locator('.post .opener').first()
    await card.waitFor()
    return count(() => card.tap(), { selector: `${SHOWN} .reader .article`, text: '' })
  },
}

/** How many commands the server answers between the tap and what it opens, on each road */
export async function countHurried(browser, { origin }) {
  const counts = {}
  for (const [name, walk] of Object.entries(roads)) {
    await fetch(`${origin}/demo/reset`)
    const { page, close } = await openPhone(browser, origin, 1, await signIn(origin))
    await page.goto(`${origin}/#/pages/my/my`)
    await page.waitForTimeout(REST)
    await fetch(`${origin}/demo/slow?ms=${DELAY}`)
    const shown = page.locator(SHOWN)
    const button = (within, text) => within.getByRole('button', { name: text, exact: true })
    counts[name] = await walk({ page, shown, button, count: (act, content) => countAnswers(page, act, content) })
    await close()
  }
  await fetch(`${origin}/demo/reset`)
  return counts
}

async function countAnswers(page, act, content) {
  let answers = 0
  const note = (request) => request.url().includes('/api/') && answers++
  page.on('requestfinished', note)
  await act()
  await page.waitForFunction(isThere, content)
  page.off('requestfinished', note)
  return answers
}

/** Runs in the page. */
function isThere({ selector, text }) {
  return [...document.querySelectorAll(selector)].some((part) => part.textContent.includes(text))
}

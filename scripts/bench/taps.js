import { CARD, open, SLOW_PHONE } from './sites.js'
import { measureStill } from './still.js'
import { watch, whenShown } from './watch.js'

/** On which tab to tap what, and what then has to show. The title that a card hands on is not yet the article. */
export const ARTICLE = { tab: '首页', tapped: `${CARD} .opener`, shown: '.reader .article' }
export const GOODS = { tab: '商城', tapped: '.category-page article .opener', shown: '.goods-page .price' }

/** How long the user looks at a tab before the tap, in which the tab ends its own loading */
const GLANCE = 1500

/** The milliseconds on a slow phone from a tap until its page shows, whose code has not been fetched ahead. */
export async function measureTap(browser, app, { tab, tapped, shown }) {
  const { page, close } = await open(browser, app, SLOW_PHONE, neverIdle)
  await page.getByText(tab, { exact: true }).click()
  const target = page.locator(tapped).first()
  await target.scrollIntoViewIfNeeded()
  await page.waitForTimeout(GLANCE)
  await page.evaluate(watch, shown)
  const { time, html } = await whenShown(page, () => target.click())
  await close()
  return { time, still: await measureStill(browser, app, html, shown) }
}

/** Runs in the page. The app fetches screens ahead only when the browser is idle. */
export function neverIdle() {
  window.requestIdleCallback = () => 0
}

import { CARD, open, SLOW_PHONE } from './sites.js'
import { measureStill } from './still.js'

/** The milliseconds until the first card on a slow phone, and the kilobytes of JavaScript that came before it. */
export async function measureStart(browser, app) {
  const { page, time, html, close } = await open(browser, app, SLOW_PHONE)
  const files = await page.evaluate(() => performance.getEntriesByType('resource').map((file) => file.toJSON()))
  await close()
  const scripts = files.filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < time)
  return {
    time,
    still: await measureStill(browser, app, html, CARD),
    script: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000,
  }
}

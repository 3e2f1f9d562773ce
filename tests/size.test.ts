/*
 * Opens the feed as a signed-in user on a new phone, marks the moment its first card enters the
 * document, and adds up the compressed size of the scripts that had arrived by then.
 */
import { expect, test } from 'vitest'
import { serveApp } from './support/browser.ts'

const { origin, newScreen, signedIn } = await serveApp()

/** In kB, as they travel: compressed with gzip */
const SCRIPT_LIMIT = 100

test(`the first card of the feed needs at most ${SCRIPT_LIMIT} kB of script`, async () => {
  const page = await newScreen(await signedIn())
  await page.addInitScript(() => {
    new MutationObserver(() => document.querySelector('.post') && performance.mark('card')).observe(document, {
      childList: true,
      subtree: true,
    })
  })
  await page.goto(origin)
  await page.locator('.post').first().waitFor()

  const bytes = await page.evaluate(() => {
    // The observer sets another mark at each later change of the document, so only the first entry
    // is the time of the card.
    const firstCard = performance.getEntriesByName('card')[0]!.startTime
    return performance
      .getEntriesByType('resource')
      .filter((file) => file instanceof PerformanceResourceTiming)
      .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < firstCard)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
  })
  // A sum of 0 would keep any limit without having measured anything.
  expect(bytes).toBeGreaterThan(0)
  expect(bytes / 1000).toBeLessThanOrEqual(SCRIPT_LIMIT)
})

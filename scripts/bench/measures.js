import { CARD, open } from './sites.js'

const FRAME = 1000 / 60
const SWIPE = { x: 180, y: 600, yDistance: -5000, speed: 5000, gestureSourceType: 'mouse' }
const ROUTES = [
  'pages/index/news/news?id=t1001',
  'mall-sub-pack/mall-product-detail?productId=1001',
  'mine/about/about',
]

/** The milliseconds until the first card on a slow phone, and the kilobytes of JavaScript that came before it. */
export async function measureStart(browser, site) {
  const { page, time, close } = await open(browser, site, 4)
  const files = await page.evaluate(() => performance.getEntriesByType('resource').map((file) => file.toJSON()))
  const scripts = files.filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < time)
  await close()
  return { time, script: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000 }
}

/** The share of frames that are missing while the user scrolls through the cards, fast. */
export async function measureScrolling(browser, app, cards) {
  const { page, devtools, close } = await open(browser, app)
  await page.route('**/api/cmd_get_view_info_list', endlessFeed())
  await page.evaluate(() => {
    globalThis.frames = []
    requestAnimationFrame(function next(time) {
      frames.push(time)
      requestAnimationFrame(next)
    })
  })
  while ((await page.locator(CARD).count()) < cards) await devtools.send('Input.synthesizeScrollGesture', SWIPE)
  const frames = await page.evaluate(() => globalThis.frames)
  await close()
  const due = (frames.at(-1) - frames[0]) / FRAME
  return 1 - (frames.length - 1) / due
}

/** The demo has fewer cards: this feed gives the same ones again and again. */
function endlessFeed() {
  let reply
  return async (route) => {
    reply ??= await (await route.fetch()).json()
    await route.fulfill({ json: { ...reply, body: { ...reply.body, is_finish: 0 } } })
  }
}

/** The megabytes that are in use after as many pages were opened and closed. */
export async function measureMemory(browser, app, pages) {
  const { page, devtools, close } = await open(browser, app)
  const opened = page.locator('.page').nth(1)
  for (let i = 0; i < pages; i++) {
    await page.evaluate((route) => location.assign(`#/${route}`), ROUTES[i % ROUTES.length])
    await opened.locator('.page-scroll > *').first().waitFor()
    await page.goBack()
    await opened.waitFor({ state: 'detached' })
  }
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  await close()
  return usedSize / 1e6
}

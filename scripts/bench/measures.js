import { CARD, open, SLOW_PHONE } from './sites.js'

const SWIPE = { x: 180, y: 600, yDistance: -5000, speed: 5000, gestureSourceType: 'mouse' }
const WARM_UP = 10

/** The share of frames that a slow phone doesn't draw while the user scrolls through the cards, fast. */
export async function measureScrolling(browser, app, cards) {
  const { page, devtools, close } = await open(browser, app, SLOW_PHONE)
  await page.route('**/api/cmd_get_view_info_list', endlessFeed())
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame'] })
  while ((await page.locator(CARD).count()) < cards) await devtools.send('Input.synthesizeScrollGesture', SWIPE)
  const { traceEvents } = JSON.parse(await browser.stopTracing())
  await close()
  const frames = traceEvents.flatMap(({ args }) => args.frame_reporter ?? [])
  const wanted = frames.filter(({ state }) => state !== 'STATE_NO_UPDATE_DESIRED')
  return wanted.filter(({ state }) => state === 'STATE_DROPPED').length / wanted.length
}

/** The demo has fewer cards: this feed gives the same ones again and again. */
function endlessFeed() {
  let reply
  return async (route) => {
    reply ??= await (await route.fetch()).json()
    await route.fulfill({ json: { ...reply, body: { ...reply.body, is_finish: 0 } } })
  }
}

/** The growth of the memory while as many articles are opened and closed, once the browser has compiled their code. */
export async function measureMemory(browser, app, articles) {
  const { page, devtools, close } = await open(browser, app)
  const article = page.locator('.page').nth(1)
  const visitArticle = async () => {
    await page.locator(CARD).first().click()
    await article.locator('h1', { hasText: /./ }).first().waitFor()
    await page.goBack()
    await article.waitFor({ state: 'detached' })
  }
  const usedMemory = async () => {
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize
  }

  for (let i = 0; i < WARM_UP; i++) await visitArticle()
  const before = await usedMemory()
  for (let i = 0; i < articles; i++) await visitArticle()
  const after = await usedMemory()
  await close()
  return after / before - 1
}

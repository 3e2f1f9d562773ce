import { CARD, open, SLOW_PHONE } from './sites.js'
import { serveStill } from './still.js'

const SWIPE = { x: 180, y: 600, yDistance: -5000, speed: 5000, gestureSourceType: 'mouse' }
const SCROLLER = '.page:not([inert]) .page-scroll'

/** The long lists: the tab that holds each, its cards, and the command that brings a page of them */
export const LISTS = {
  feed: { tab: '首页', card: CARD, command: 'cmd_get_view_info_list', repeat: repeatFeed },
  mall: { tab: '商城', card: '.category-page article', command: 'cmd_shop_item_search', repeat: repeatMall },
}

/**
 * What it costs a slow phone to scroll fast through so many cards of a list, while they load. The floor is a still page:
 * the same cards with the same styles and no script, scrolled as far.
 */
export async function measureScrolling(browser, app, list, cards) {
  const phone = await open(browser, app)
  const { page, devtools } = phone
  await showEndless(page, list)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOW_PHONE })

  const count = () => page.evaluate((card) => document.querySelectorAll(card).length, list.card)
  const top = () => page.evaluate((box) => document.querySelector(box).scrollTop, SCROLLER)
  const moving = await scrollUntil(browser, phone, async () => (await count()) >= cards)
  const distance = (await top()) + SWIPE.yDistance / 2
  await page.goto(await serveStill(app, await page.content()))
  const still = await scrollUntil(browser, phone, async () => (await top()) >= distance)
  await phone.close()
  return { ...moving, still }
}

/** The demo has fewer cards: this list gives its first page again and again. */
async function showEndless(page, { tab, card, command, repeat }) {
  const replies = new Map()
  let pages = 0
  await page.route(`**/api/${command}`, async (route) => {
    const kind = route.request().postDataJSON().data.search_type
    if (!replies.has(kind)) replies.set(kind, await (await route.fetch()).json())
    const reply = replies.get(kind)
    await route.fulfill({ json: { ...reply, body: repeat(reply.body, ++pages) } })
  })
  await page.locator('.page:not([inert]) .tabbar').getByText(tab).click()
  await page.locator(card).first().waitFor()
}

function repeatFeed(body, page) {
  return { ...body, is_finish: 0, info_list: withNewIds(body.info_list, 'threadId', page) }
}

function repeatMall(body, page) {
  return { ...body, anchor: String(page), item_list: withNewIds(body.item_list, 'id', page) }
}

/** The app adds no card twice. */
const withNewIds = (cards, id, page) => cards.map((card) => ({ ...card, [id]: `${card[id]}-${page}` }))

/** The share of frames that were not drawn, and the milliseconds of processor time that the main thread took. */
async function scrollUntil(browser, { page, devtools }, isThere) {
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame'] })
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  while (!(await isThere())) await devtools.send('Input.synthesizeScrollGesture', SWIPE)
  const { metrics } = await devtools.send('Performance.getMetrics')
  await devtools.send('Performance.disable')
  const { traceEvents } = JSON.parse(await browser.stopTracing())
  const frames = traceEvents.flatMap(({ args }) => args?.frame_reporter ?? [])
  const wanted = frames.filter(({ state }) => state !== 'STATE_NO_UPDATE_DESIRED')
  return {
    dropped: wanted.filter(({ state }) => state === 'STATE_DROPPED').length / wanted.length,
    work: metrics.find(({ name }) => name === 'TaskDuration').value * 1000,
  }
}

import { setTimeout as delay } from 'node:timers/promises'
import { runnerImport } from 'vite'
import { holdAnswers } from './held.js'
import { readPages } from './pages.js'
import { openPhone, signIn } from './sites.js'
import { neverIdle } from './taps.js'

const { readableText } = (await runnerImport('./tests/support/inspect.ts')).module

const HOME = '/pages/index/index'
const MY = '/pages/my/my'
/** So many ms without a request count as the end of the loading of the tab from which a page is opened. */
const QUIET = 1200
const PHONES = 6
const TIME_LIMIT = 30_000

/** How many answers of the server come, one after the other, before each page shows its content; the worst first. */
export async function countAnswers(browser, app) {
  const pages = await readPages()
  const counts = []
  async function usePhone() {
    for (let next = pages.pop(); next; next = pages.pop()) {
      const [route, line] = next
      counts.push({ route, answers: await countAnswersOf(browser, app, route, line) })
    }
  }
  await Promise.all(Array.from({ length: PHONES }, usePhone))
  return counts.sort((one, other) => other.answers - one.answers)
}

/** The page is opened within the running app. Answers that the app waits for at the same time count as one. */
async function countAnswersOf(browser, { origin }, route, { query = '', as, shows, cameFor = shows }) {
  const { page, close } = await openPhone(browser, origin, 1, as === 'visitor' ? {} : await signIn(origin, as))
  await page.addInitScript(neverIdle)
  await openAndSettle(page, `${origin}/#${route === HOME ? MY : HOME}`)

  const { untilDrawn, letThrough } = await holdAnswers(page)
  await page.evaluate((address) => location.assign(address), `#${route}?${query.replace('ORIGIN', origin)}`)
  await untilDrawn()
  const latest = Date.now() + TIME_LIMIT
  let answers = 0
  while (!(await readableText(page)).includes(cameFor)) {
    if (Date.now() > latest) throw new Error(`${route} doesn't show "${cameFor}"`)
    if (await letThrough()) answers++
    await untilDrawn()
  }
  await close()
  return answers
}

async function openAndSettle(page, address) {
  const underWay = new Set()
  let lastNews = Date.now()
  page.on('request', (request) => underWay.add(request))
  for (const end of ['requestfinished', 'requestfailed'])
    page.on(end, (request) => {
      underWay.delete(request)
      lastNews = Date.now()
    })
  await page.goto(address)
  await page.locator('#splash').waitFor({ state: 'detached' })
  while (underWay.size || Date.now() - lastNews < QUIET) await delay(100)
}

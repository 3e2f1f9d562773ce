import { type BrowserContext, type BrowserContextOptions, chromium, type Page, type Request } from 'playwright-core'
import { afterEach, expect } from 'vitest'
import { findChromium } from '../../scripts/chromium.js'
import { newPhone, type Storage, serve, signIn } from './phone.ts'

const executablePath = findChromium()
if (!executablePath) throw new Error('No Chromium on PATH. Name one: CHROMIUM=/path/to/chromium npm test')

// Both take seconds to start, so all files that a worker runs, one after the other, share them.
const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] })
let builtApp: ReturnType<typeof serve> | undefined

// They would keep the worker alive when the run is broken off.
process.once('disconnect', async () => {
  await browser.close()
  process.kill(process.pid)
})

/** What a test does with requests and responses may still be under way, and would fail the run once their page is gone. */
async function putAway(phone: BrowserContext) {
  const behavior = 'ignoreErrors'
  for (const page of phone.pages()) {
    await page.unrouteAll({ behavior })
    await page.removeAllListeners('response', { behavior })
  }
  await phone.close()
}

/** Serves the built app with a demo back end, and gives what its tests need. */
export async function serveApp() {
  builtApp ??= serve(process.env.DIST ?? 'dist')
  return usePhones((await builtApp).origin)
}

/** So many ms without a request count as the end of a page's loading. */
const QUIET = 300

/** For an app that is served there. After each test its phones are gone, and the demo forgets what was done. */
export function usePhones(origin: string) {
  const errors: Error[] = []
  const underWay = new Set<Request>()
  let lastAnswer = 0

  /** Changes how the demo behaves: "slow?ms=300" lets each answer wait. */
  const demo = (change: string) => fetch(`${origin}/demo/${change}`)

  /** Ends when the app has stopped asking for things. */
  async function allCame() {
    const isQuiet = () => !underWay.size && Date.now() - lastAnswer > QUIET
    await expect.poll(isQuiet, { message: 'requests go on' }).toBe(true)
  }

  /** Takes the demo off the network, until "down?on=0". A table that is cut off would open a dialog over the page. */
  async function cutNetwork() {
    await allCame()
    await demo('down?on=1')
  }

  afterEach(async () => {
    await Promise.all(browser.contexts().map(putAway))
    underWay.clear()
    await demo('reset')
    expect(errors.splice(0), 'errors that no code of the page caught').toEqual([])
  })

  /** The code of the last SMS to a number */
  async function smsCode(phone: string): Promise<string> {
    const { code } = await (await demo(`sms?phone=${phone}`)).json()
    return code
  }

  function end(request: Request) {
    if (underWay.delete(request)) lastAnswer = Date.now()
  }

  /** The screen of a new phone, which holds nothing but `storage`, before the app is opened on it. */
  async function newScreen(storage: Storage = {}, options: BrowserContextOptions = {}): Promise<Page> {
    const context = await newPhone(browser, origin, storage, options)
    const page = await context.newPage()
    page.setDefaultTimeout(15_000)
    await page.addInitScript(() => {
      // The screens that the app fetches ahead in idle time would take the processor from the tests beside this one.
      window.requestIdleCallback = () => 0
      // From the second start on an ad would lie over the page, if the first one has lasted long enough to fetch it.
      const isAdFetched = location.protocol === 'http:' && localStorage.getItem('adList')?.includes('"pic_list":["')
      if (isAdFetched) localStorage.removeItem('adList')
    })
    page.on('pageerror', (error) => errors.push(error))
    page.on('request', (request) => ['fetch', 'script'].includes(request.resourceType()) && underWay.add(request))
    page.on('requestfinished', end).on('requestfailed', end)
    return page
  }

  /** Opens the app on a new phone. */
  async function open(path = '/', storage?: Storage, options?: BrowserContextOptions): Promise<Page> {
    const page = await newScreen(storage, options)
    await page.goto(origin + path)
    return page
  }

  return {
    origin,
    newScreen,
    open,
    demo,
    allCame,
    cutNetwork,
    smsCode,
    signedIn: (phone?: string) => signIn(origin, phone),
  }
}

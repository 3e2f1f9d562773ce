import { type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { afterAll, afterEach, expect, vi } from 'vitest'
import { findChromium } from '../../scripts/chromium.js'
import { newPhone, type Storage, serve, signIn } from './phone.ts'

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 })

const executablePath = findChromium()
if (!executablePath) throw new Error('No Chromium on PATH. Name one: CHROMIUM=/path/to/chromium npm test')
const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] })
const errors: Error[] = []

afterEach(async () => {
  await Promise.all(browser.contexts().map((context) => context.close()))
  expect(errors.splice(0), 'errors that no code of the page caught').toEqual([])
})
afterAll(() => browser.close())

/** Serves the built app with a demo back end of its own, which forgets after each test what was done. */
export async function serveApp(outDir = process.env.DIST ?? 'dist') {
  const { origin, close } = await serve(outDir)
  afterAll(close)

  /** Changes how the demo behaves: "down?on=1" takes it off the network. */
  const demo = (change: string) => fetch(`${origin}/demo/${change}`)
  afterEach(() => demo('reset'))

  /** The code of the last SMS to a number */
  async function smsCode(phone: string): Promise<string> {
    const { code } = await (await demo(`sms?phone=${phone}`)).json()
    return code
  }

  /** The screen of a new phone, which holds nothing but `storage`, before the app is opened on it. */
  async function newScreen(storage: Storage = {}, options: BrowserContextOptions = {}): Promise<Page> {
    const context = await newPhone(browser, origin, storage, options)
    const page = await context.newPage()
    page.setDefaultTimeout(15_000)
    page.on('pageerror', (error) => errors.push(error))
    return page
  }

  /** Opens the app on a new phone. */
  async function open(path = '/', storage?: Storage, options?: BrowserContextOptions): Promise<Page> {
    const page = await newScreen(storage, options)
    await page.goto(origin + path)
    return page
  }

  return { origin, newScreen, open, demo, smsCode, signedIn: (phone?: string) => signIn(origin, phone) }
}

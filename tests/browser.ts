import { type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { afterAll, afterEach, expect, vi } from 'vitest'
import { findChromium } from '../scripts/chromium.js'
import { newPhone, type Storage, serve, signIn } from './phone.ts'

vi.setConfig({ testTimeout: 30_000, hookTimeout: 60_000 })

const executablePath = findChromium()
if (!executablePath) throw new Error('No Chromium on PATH. Name one: CHROMIUM=/path/to/chromium npm test')
const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] })
const errors: Error[] = []

afterEach(async () => {
  await Promise.all(browser.contexts().map((context) => context.close()))
  expect(errors.splice(0), 'errors that no code of the page caught').toEqual([])
})
afterAll(() => browser.close())

/** Serves the built app with a demo back end of its own, whose data no other test file changes. */
export async function serveApp(outDir = 'dist') {
  const { origin, close } = await serve(outDir)
  afterAll(close)

  /** Opens the app on a new phone, which holds nothing but `storage`. */
  async function open(path = '/', storage: Storage = {}, options: BrowserContextOptions = {}): Promise<Page> {
    const context = await newPhone(browser, origin, storage, options)
    const page = await context.newPage()
    page.setDefaultTimeout(8000)
    page.on('pageerror', (error) => errors.push(error))
    await page.goto(origin + path)
    return page
  }

  return { origin, open, signedIn: (phone?: string) => signIn(origin, phone) }
}

import { type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { type PreviewOptions, preview } from 'vite'
import { afterAll, afterEach, expect, vi } from 'vitest'
import { findChromium } from '../scripts/chromium.js'
import { command } from '../src/core/command.ts'
import { sign } from '../src/core/sign.ts'
import { md5 } from '../src/kit/md5.ts'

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

export type Storage = Record<string, unknown>

/** Serves the built app with a demo back end of its own, whose data no other test file changes. */
export async function serveApp(outDir = 'dist') {
  const options: PreviewOptions = { host: '127.0.0.1', port: 0, open: false }
  const server = await preview({ preview: options, build: { outDir }, logLevel: 'error' })
  afterAll(() => server.close())
  const origin = server.resolvedUrls!.local[0]!.replace(/\/$/, '')

  /** Opens the app on a new phone, which holds nothing but `storage`. */
  async function open(path = '/', storage: Storage = {}, options: BrowserContextOptions = {}): Promise<Page> {
    const localStorage = Object.entries(storage).map(([name, value]) => ({ name, value: JSON.stringify(value) }))
    const context = await browser.newContext({
      viewport: { width: 375, height: 812 },
      hasTouch: true,
      reducedMotion: 'reduce',
      storageState: { cookies: [], origins: [{ origin, localStorage }] },
      ...options,
    })
    const page = await context.newPage()
    page.setDefaultTimeout(8000)
    page.on('pageerror', (error) => errors.push(error))
    await page.goto(origin + path)
    return page
  }

  /** What the phone of a person of the demo holds after a login. */
  async function signedIn(phone = '13800000001'): Promise<Storage> {
    const data = { phone, password: md5('velmora123') }
    const response = await fetch(`${origin}/api/${command.loginByPwd}`, {
      method: 'POST',
      body: JSON.stringify({ platform: 1, common: { token: 'empty', sign: sign(data, 'empty') }, data }),
    })
    const { uid, token } = (await response.json()).body
    return { userInfo: { currUsr: uid, users: [{ uid, token }], skinStyle: 'bright' } }
  }

  return { origin, open, signedIn }
}

// Takes a picture of a screen, with a demo back end of its own. Without --phone a visitor looks at it.
// node scripts/look.js '/#/mine/setting' setting.png --phone 13800000001 --width 320 --dark
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium } from 'playwright-core'
import { build, runnerImport } from 'vite'
import { provideChromium } from './chromium.js'

const options = { phone: { type: 'string' }, width: { type: 'string', default: '375' }, dark: { type: 'boolean' } }
const { values, positionals } = parseArgs({ options, allowPositionals: true })
const [address = '/', path = join(tmpdir(), 'look.png')] = positionals

/**
 * Each run builds into a folder of its own. The exit handler also runs when a later step throws,
 * and has to delete synchronously because Node starts no further asynchronous work by then.
 */
const outDir = mkdtempSync(join(tmpdir(), 'velmora-'))
process.on('exit', () => rmSync(outDir, { recursive: true }))
await build({ build: { outDir, emptyOutDir: true }, logLevel: 'error' })
/**
 * The helpers are written in TypeScript, so Vite loads them instead of a plain import.
 */
const { newPhone, serve, signIn } = (await runnerImport('./tests/support/phone.ts')).module
const { origin, close } = await serve(outDir)

const { userInfo } = values.phone ? await signIn(origin, values.phone) : {}
/**
 * The order of the spread matters: a signed-in user replaces the empty visitor's fields, and
 * `skinStyle` comes last so that --dark decides whatever the user's record says.
 */
const storage = { userInfo: { currUsr: '', users: [], ...userInfo, skinStyle: values.dark ? 'dark' : 'bright' } }
const browser = await chromium.launch({ executablePath: provideChromium(), args: ['--no-sandbox'] })
const phone = await newPhone(browser, origin, storage, { viewport: { width: Number(values.width), height: 812 } })
const page = await phone.newPage()
page.on('pageerror', console.error)
await page.goto(origin + address, { waitUntil: 'networkidle' })
// A quiet network doesn't mean that the splash is gone, and it would be in the picture.
await page.locator('#splash').waitFor({ state: 'detached' })
await page.screenshot({ path })
console.log(path)
await Promise.all([browser.close(), close()])

import { resolve } from 'node:path'
import { build, runnerImport } from 'vite'
import { watch, whenShown } from './watch.js'

/** The selector of a feed card */
export const CARD = '.post'
/** By how much the processor is slowed down */
export const SLOW_PHONE = 4

process.env.NODE_ENV = 'production' // else the import sets it to "development", which the build would keep
export const { newPhone, serve, signIn } = (await runnerImport('./tests/support/phone.ts')).module

/** Serves the production build. */
export async function serveBuild() {
  const outDir = resolve('node_modules/.bench')
  await build({ build: { outDir, emptyOutDir: true }, logLevel: 'error' })
  return { ...(await serve(outDir)), outDir }
}

/** Opens the app on the phone of a signed-in user. Ends when the first card is there, and tells the time it took. */
export async function open(browser, { origin }, cpuSlowdown = 1, initScript = undefined) {
  const phone = await openPhone(browser, origin, cpuSlowdown, await signIn(origin))
  if (initScript) await phone.page.addInitScript(initScript)
  return { ...phone, ...(await load(phone.page, origin, CARD)) }
}

/** A phone with an empty page */
export async function openPhone(browser, origin, cpuSlowdown, storage = {}) {
  const context = await newPhone(browser, origin, storage, { deviceScaleFactor: 2 })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: cpuSlowdown })
  // Pictures come late, and a photo holds nothing up. The demo's are drawings, which the browser lays out like a page.
  await devtools.send('Network.enable')
  await devtools.send('Network.setBlockedURLs', { urls: ['*.svg'] })
  return { page, devtools, close: () => context.close() }
}

/** Loads an address until it shows what is looked for. */
export async function load(page, address, selector) {
  await page.addInitScript(watch, selector)
  return whenShown(page, () => page.goto(address))
}

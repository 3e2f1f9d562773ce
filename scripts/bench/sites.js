import { basename, resolve } from 'node:path'
import { build, runnerImport } from 'vite'

/** The selector of a feed card */
export const CARD = '.post'
/** By how much the processor is slowed down */
export const SLOW_PHONE = 4

process.env.NODE_ENV = 'production' // else the import sets it to "development", which the builds would keep
const { newPhone, serve, signIn } = (await runnerImport('./tests/support/phone.ts')).module

/** Serves the production build of the page in a folder. */
export async function serveBuild(root) {
  const outDir = resolve('node_modules/.bench', basename(resolve(root)))
  await build({ root, configFile: resolve('vite.config.ts'), build: { outDir, emptyOutDir: true }, logLevel: 'error' })
  return serve(outDir)
}

/** Opens a site on the phone of a signed-in user. Ends when the first card is there, and tells the time it took. */
export async function open(browser, { origin }, cpuSlowdown = 1, initScript = undefined) {
  const context = await newPhone(browser, origin, await signIn(origin), { deviceScaleFactor: 2 })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: cpuSlowdown })
  await page.addInitScript(watchFirstCard, CARD)
  if (initScript) await page.addInitScript(initScript)
  // Pictures come late, and a photo holds nothing up. The demo's are drawings, which the browser lays out like a page.
  await devtools.send('Network.enable')
  await devtools.send('Network.setBlockedURLs', { urls: ['*.svg'] })
  const [request] = await Promise.all([page.waitForRequest('**/first-card?*'), page.goto(origin)])
  const time = Number(new URL(request.url()).searchParams.get('after'))
  return { page, devtools, time, close: () => context.close() }
}

/**
 * Runs in the page. A card counts once it is drawn and no splash covers it. The time leaves with a request, since whoever
 * asks the page for it takes part of it.
 */
function watchFirstCard(selector) {
  new MutationObserver((_, observer) => {
    if (document.getElementById('splash') || !document.querySelector(selector)) return
    observer.disconnect()
    const tell = () => fetch(`/first-card?after=${performance.now()}`)
    requestAnimationFrame(() => scheduler.postTask(tell, { priority: 'user-blocking' }))
  }).observe(document, { childList: true, subtree: true })
}

import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { load, openPhone, SLOW_PHONE } from './sites.js'

/** Serves a screen as a document without script, and answers its address. */
export async function serveStill({ origin, outDir }, html) {
  const still = html.replace(/<script.*?<\/script>|<link rel="modulepreload".*?>/gs, '')
  await writeFile(join(outDir, 'still.html'), still)
  return `${origin}/still.html`
}

/** The milliseconds that such a document takes on a slow phone: no app can show the same screen much sooner. */
export async function measureStill(browser, app, html, selector) {
  const { page, close } = await openPhone(browser, app.origin, SLOW_PHONE)
  const { time } = await load(page, await serveStill(app, html), selector)
  await close()
  return time
}

// Writes public/static from pictures.js with the Chromium on PATH (or in CHROMIUM).
import { mkdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { findChromium } from '../chromium.js'
import { look, pictures } from './pictures.js'

const { icons } = createRequire(import.meta.url)('@iconify-json/ph/icons.json')
const root = (path) => fileURLToPath(new URL(`../../${path}`, import.meta.url))

function icon(name, colour, size) {
  // Names the drawing that is missing; reading body of undefined would stop the run too, but
  // without the name.
  if (!icons[name]) throw new Error(`no drawing ${name}`)
  // For '100%' the drawing fills its box both ways. For a size such as '56%' only the width is
  // set, and the square viewBox gives the height.
  return `<svg viewBox="0 0 256 256" style="color:${colour};width:${size};height:${size === '100%' ? size : 'auto'}">${icons[name].body}</svg>`
}

const browser = await chromium.launch({ executablePath: findChromium() })
/**
 * Sizes in pictures.js are CSS pixels, so a picture of 48 by 48 becomes a file of 96 by 96.
 */
const page = await browser.newPage({ deviceScaleFactor: 2 })
for (const [path, { size, html, file }] of Object.entries(pictures)) {
  const content = file ? readFileSync(root(`src/styles/img/${file}.svg`), 'utf8') : html(icon)
  await page.setContent(
    `<style>${look}</style><div id="picture" style="width:${size[0]}px;height:${size[1]}px">${content}</div>`,
  )
  mkdirSync(dirname(root(`public/static/${path}`)), { recursive: true })
  // Without omitBackground the corners around a round tile would come out white.
  await page.locator('#picture').screenshot({ path: root(`public/static/${path}`), omitBackground: true })
}
await browser.close()
console.log(`${Object.keys(pictures).length} pictures`)

// How fast the production build is. Ends with an error when the start has grown over its limit.
import { chromium } from 'playwright-core'
import { measureMemory, measureScrolling, measureStart } from './bench/measures.js'
import { serveBuild } from './bench/sites.js'
import { provideChromium } from './chromium.js'

const SCRIPT_LIMIT = 100
const STARTS = 7

const browser = await chromium.launch({ executablePath: provideChromium(), args: ['--no-sandbox'] })
const app = await serveBuild('.')
const empty = await serveBuild('scripts/bench/empty')

const starts = { app: [], empty: [] }
for (let i = 0; i < STARTS; i++) {
  starts.app.push(await measureStart(browser, app))
  starts.empty.push(await measureStart(browser, empty))
}
const script = median(starts.app, 'script')
const time = median(starts.app, 'time')
const ratio = time / median(starts.empty, 'time')
const dropped = await measureScrolling(browser, app, 500)
const memory = await measureMemory(browser, app, 30)
await browser.close()

console.log(`
JavaScript before the first feed card      ${script.toFixed(1)} kB of at most ${SCRIPT_LIMIT} kB (gzip)
Time to the first feed card                ${ratio.toFixed(1)} times that of an empty page (${time.toFixed()} ms on a slow phone)
Dropped frames while scrolling 500 cards   ${(dropped * 100).toFixed()} %
Memory after 30 articles                   ${(memory * 100).toFixed()} % more than before
`)
process.exit(script > SCRIPT_LIMIT ? 1 : 0)

function median(runs, key) {
  return runs.map((run) => run[key]).sort((a, b) => a - b)[runs.length >> 1]
}

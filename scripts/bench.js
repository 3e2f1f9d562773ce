// How fast the production build is. Ends with an error when the start has grown over its limit.
import { chromium } from 'playwright-core'
import { measureMemory, measureScrolling } from './bench/measures.js'
import { serveBuild } from './bench/sites.js'
import { measureStart } from './bench/start.js'
import { ARTICLE, GOODS, measureTap } from './bench/taps.js'
import { provideChromium } from './chromium.js'

const SCRIPT_LIMIT = 100
const STARTS = 7

const browser = await chromium.launch({ executablePath: provideChromium(), args: ['--no-sandbox'] })
const app = await serveBuild('.')
const empty = await serveBuild('scripts/bench/empty')

// The measures take turns, so that a busy moment of the machine weighs on a figure and on its floor alike.
const starts = { app: [], empty: [], article: [], goods: [] }
for (let i = 0; i < STARTS; i++) {
  starts.app.push(await measureStart(browser, app))
  starts.empty.push(await measureStart(browser, empty))
  starts.article.push(await measureTap(browser, app, ARTICLE))
  starts.goods.push(await measureTap(browser, app, GOODS))
}
const script = median(starts.app, 'script')
const dropped = await measureScrolling(browser, app, 500)
const memory = await measureMemory(browser, app, 30)
await browser.close()

console.log(`
JavaScript before the first feed card      ${script.toFixed(1)} kB of at most ${SCRIPT_LIMIT} kB (gzip)
Time to the first feed card                ${besideEmptyPage(starts.app, 3)}
From a tap to the article                  ${besideEmptyPage(starts.article, 1)}
From a tap to the price of a goods         ${besideEmptyPage(starts.goods, 1)}
Dropped frames while scrolling 500 cards   ${(dropped * 100).toFixed()} %
Memory after 30 articles                   ${(memory * 100).toFixed()} % more than before
`)
process.exit(script > SCRIPT_LIMIT ? 1 : 0)

function besideEmptyPage(runs, aim) {
  const [time, floor] = [median(runs, 'time'), median(starts.empty, 'time')]
  return `${time.toFixed()} ms, ${(time / floor).toFixed(1)} times an empty page's ${floor.toFixed()} ms (aim: ${aim})`
}

function median(runs, key) {
  return runs.map((run) => run[key]).sort((a, b) => a - b)[runs.length >> 1]
}

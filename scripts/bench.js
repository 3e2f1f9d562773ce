// How fast the production build is. Ends with an error when the start has grown over its limit.
import { chromium } from 'playwright-core'
import { countAnswers } from './bench/answers.js'
import { countHurried } from './bench/hurry.js'
import { measureLink, SHARED } from './bench/links.js'
import { measureMemory } from './bench/memory.js'
import { LISTS, measureScrolling } from './bench/scrolling.js'
import { serveBuild } from './bench/sites.js'
import { measureStart } from './bench/start.js'
import { ARTICLE, GOODS, measureTap } from './bench/taps.js'
import { provideChromium } from './chromium.js'

/**
 * In kB after gzip. Of all the figures only this one decides the exit code; the aims in the report
 * are just printed.
 */
const SCRIPT_LIMIT = 100
const STARTS = 7
/** Each of these takes minutes. */
const LONG_RUNS = 3

const browser = await chromium.launch({ executablePath: provideChromium(), args: ['--no-sandbox'] })
const app = await serveBuild()

console.log('Answers that pages wait for')
/**
 * Comes sorted with the most answers first, which worst() relies on.
 */
const pages = await countAnswers(browser, app)
console.log('Commands between a quick tap and what it opens')
/**
 * Resets the demo and slows its answers while it runs, so it has to end before the timed measures
 * begin.
 */
const hurried = await countHurried(browser, app)

// The measures take turns, so that a busy moment of the machine weighs on a figure and on its floor alike.
const short = { start: [], article: [], goods: [], sharedArticle: [], sharedGoods: [] }
for (let i = 0; i < STARTS; i++) {
  console.log(`Start, taps and links, ${i + 1} of ${STARTS}`)
  short.start.push(await measureStart(browser, app))
  short.article.push(await measureTap(browser, app, ARTICLE))
  short.goods.push(await measureTap(browser, app, GOODS))
  short.sharedArticle.push(await measureLink(browser, app, SHARED.article))
  short.sharedGoods.push(await measureLink(browser, app, SHARED.goods))
}
const script = median(short.start, 'script')
const long = { feed: [], mall: [], first: [], further: [] }
for (let i = 0; i < LONG_RUNS; i++) {
  console.log(`Scrolling and memory, ${i + 1} of ${LONG_RUNS}`)
  long.feed.push(await measureScrolling(browser, app, LISTS.feed, 500))
  long.mall.push(await measureScrolling(browser, app, LISTS.mall, 500))
  // Both figures come from one session: the growth over the first 30 rounds, then over 30 more.
  // Code that leaks keeps growing in the second.
  const { first, further } = await measureMemory(browser, app, 30)
  long.first.push(first)
  long.further.push(further)
}
await browser.close()

console.log(`
JavaScript before the first feed card      ${script.toFixed(1)} kB of at most ${SCRIPT_LIMIT} kB (gzip)
Time to the first feed card                ${besideStillPage(short.start, 1.5)}
From a tap to the article                  ${besideStillPage(short.article, 1.2)}
From a tap to the price of a goods         ${besideStillPage(short.goods, 1)}
A shared article, on a mobile network      ${median(short.sharedArticle, 'time').toFixed()} ms (aim: 1800)
A shared goods, on a mobile network        ${median(short.sharedGoods, 'time').toFixed()} ms (aim: 2200)
Dropped frames in 500 cards of the feed    ${besideStillList(long.feed)}
Dropped frames in 500 cards of the mall    ${besideStillList(long.mall)}
Memory after 30 articles, goods and chats  ${besideCompiledCode(long.first, '10 %')}
Memory after a further 30                  ${besideCompiledCode(long.further, 'level')}
Commands from buying a goods to the order  ${hurried.goods} (aim: 4)
From three taps in the cart to the order   ${hurried.cart} (aim: 9)
From the first card to its article         ${hurried.article} (aim: 3)
Pages that wait for more than 3 answers    ${countOver(3)} of ${pages.length} (aim: 0)
Pages that wait for more than 2 answers    ${countOver(2)} (aim: 10)
${worst(10)}
`)
// A script of exactly 100 kB still passes. The explicit exit also ends the process if the server
// that serves the build is still listening.
process.exit(script > SCRIPT_LIMIT ? 1 : 0)

/**
 * The report calls this and the helpers below before control gets here. That works because
 * function declarations are hoisted; a const arrow would throw.
 */
function countOver(limit) {
  return pages.filter(({ answers }) => answers > limit).length
}

function worst(count) {
  const lines = pages.slice(0, count).map(({ route, answers }) => `  ${answers}  ${route}`)
  return lines.join('\n')
}

/**
 * Divides the median time by the median floor, which can come from different runs: 900 ms over 600
 * ms gives 1.50.
 */
function besideStillPage(runs, aim) {
  const [time, floor] = [median(runs, 'time'), median(runs, 'still')]
  return `${time.toFixed()} ms, ${(time / floor).toFixed(2)} times a still page's ${floor.toFixed()} ms (aim: ${aim})`
}

/**
 * Each run nests its floor under still, with the same keys as the run itself, so the nested
 * results are lifted out first and go through the same median.
 */
function besideStillList(runs) {
  const still = runs.map((run) => run.still)
  const work = `${median(runs, 'work').toFixed()} ms of work to its ${median(still, 'work').toFixed()} ms`
  return `${percent(median(runs, 'dropped'))}, a still page ${percent(median(still, 'dropped'))} (aim: 5 %); ${work}`
}

/**
 * Both numbers are shares of the heap before the rounds, so they compare directly: 0.08 grown with
 * a floor of 0.05 means that compiled code explains 5 of the 8 %.
 */
function besideCompiledCode(runs, aim) {
  return `${percent(median(runs, 'grown'))} more, compiled code alone ${percent(median(runs, 'floor'))} (aim: ${aim})`
}

function percent(share) {
  return `${(share * 100).toFixed(1)} %`
}

/**
 * Sorts the copy that map makes, so the runs keep their order, and compares as numbers, since the
 * default sort would put 1000 before 900. Of 7 values it takes the fourth, of 3 the second; an
 * even count would give the upper of the middle two. No runs give undefined, on which toFixed
 * throws.
 */
function median(runs, key) {
  return runs.map((run) => run[key]).sort((a, b) => a - b)[runs.length >> 1]
}

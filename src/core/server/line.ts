import { watch } from 'vue'
import { userRestored } from '@/core/session/userInfo'
import { replyTime } from '@/kit/io/http'
import { pageOpened } from '@/kit/pages'

/** What stands in the line for the server. One takes its turn at a time. */
export interface Place {
  /** Ends when the next one may go. It never fails. */
  takeTurn(): Promise<unknown>
  /** Sends it before its turn, which then takes that answer. */
  send?(): Promise<unknown>
  /** Changes keep their order, and nothing that comes later is answered without those that can't wait. */
  isChange?: boolean
  /** No other change depends on this one: later ones may go first. */
  canBeOvertaken?: boolean
  /** Nobody waits for it: it goes in a quiet moment. */
  canWait?: boolean
}

interface Standing extends Place {
  /** For which it was asked, or a set of them; null for all */
  page: unknown
  since: number
}

/** In ms, after which something that can wait gets its turn though pages go on asking. The next one waits as long. */
const LONGEST_WAIT = 8000
const LONGEST_MOMENT = 1000
/** So soon do pages ask for what an answer leads to. */
const REACTION = 1

const line: Standing[] = []
let isServed = false
/** What can wait is having its turns, and pages have asked for nothing since. */
let isQuiet = false
let lastPatientTurn = 0
let tellNews = () => {}

function disturb() {
  isQuiet = false
  tellNews()
}
watch(pageOpened, disturb, { flush: 'sync' })

let asking: unknown

/** The page that asks now, by default the one in front. It is told by its opening; before the first there is none. */
export const askingPage = () => (asking === undefined ? pageOpened() : asking)

/** Runs what asks for a page that may lie under others by now, or for a set of them; null stands for all. */
export function askFor<Result>(page: unknown, ask: () => Result): Result {
  const outer = asking
  asking = page
  try {
    return ask()
  } finally {
    asking = outer
  }
}

export function standInLine(place: Place) {
  line.push({ ...place, page: askingPage(), since: Date.now() })
  if (!place.canWait) disturb()
  void serve()
}

/** Takes its place behind all that can wait already. Ends when the page stands and has asked for nothing more in a moment. */
export const whenQuiet = () =>
  new Promise<void>((resolve) => standInLine({ canWait: true, takeTurn: async () => resolve() }))

/** What has waited goes before whatever comes next. */
export function endWaiting() {
  for (const place of line) place.canWait = false
  disturb()
}

/** The user leaves the app, maybe for good, or her account. What she has changed showed as done, so it goes out at once. */
export function sendChanges() {
  for (const { isChange, send } of line) if (isChange) send?.().catch(() => {})
}

// Screens open while the app starts. Their commands wait for the stored user, or they would be answered for nobody.
async function serve() {
  if (isServed) return
  isServed = true
  await userRestored
  while (line.length) {
    const place = await choose()
    if (place) await serveNow(firstBefore(place))
  }
  isServed = false
  isQuiet = false
}

async function serveNow(place: Standing) {
  line.splice(line.indexOf(place), 1)
  if (place.canWait) lastPatientTurn = Date.now()
  await place.takeTurn()
}

/** Who goes next; nobody when there is news while the others are held back for the page in front. */
async function choose(): Promise<Standing | undefined> {
  const patient = line.find(({ canWait }) => canWait)
  if (patient && Date.now() - Math.max(patient.since, lastPatientTurn) > LONGEST_WAIT) return patient
  const inFront = line.find(isForFrontPage)
  if (inFront) return inFront
  const covered = line.find(({ canWait }) => !canWait)
  const moment = covered ? REACTION : isQuiet ? 0 : Math.min(2 * replyTime, LONGEST_MOMENT)
  if (await hasNewsWithin(moment)) return
  isQuiet = !covered
  return covered ?? patient
}

function isForFrontPage({ canWait, isChange, page }: Standing) {
  const front = pageOpened()
  const isWanted = page instanceof Set ? page.has(front) : !page || page === front
  return !canWait && (isChange || !front || isWanted)
}

/** Counted from when the page in front has something to show: until then it is about to ask. */
function hasNewsWithin(ms: number): Promise<boolean> {
  const news = new Promise<true>((resolve) => {
    tellNews = () => resolve(true)
  })
  const opened = Promise.race([pageOpened(), sleep(LONGEST_WAIT)])
  return Promise.race([news, opened.then(() => (ms ? sleep(ms) : undefined)).then(() => false as const)])
}

const sleep = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

function firstBefore(place: Standing): Standing {
  const earlier = line.slice(0, line.indexOf(place))
  const change = earlier.find(
    ({ isChange, canBeOvertaken, canWait }) => isChange && !canBeOvertaken && (place.isChange || !canWait),
  )
  return change ? firstBefore(change) : place
}

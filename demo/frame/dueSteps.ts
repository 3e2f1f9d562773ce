import { asOf, now } from './clock.ts'
import { beforeEachCommand } from './commands.ts'
import { kept } from './store.ts'

// No timer would outlive a restart of the demo. A record keeps when its next step is due, and the step is taken late.

export interface DueStep {
  at: number
  /** It has to leave its record so that this step is no longer due. */
  take(): void
  /** A deadline passes also while the clock is stopped. */
  isDeadline?: boolean
}

const clock = kept('clock', () => ({ isRunning: true }))
const sources: (() => DueStep[])[] = []

/** `source` lists the steps that lie ahead. Each is taken once its time has come, and `now()` is that time meanwhile. */
export const byTheClock = (source: () => DueStep[]) => void sources.push(source)

function earliestDue(): DueStep | undefined {
  return sources
    .flatMap((source) => source())
    .filter(({ at, isDeadline }) => at <= now() && (isDeadline || clock().isRunning))
    .sort((one, other) => one.at - other.at)[0]
}

export function takeDueSteps() {
  for (let step = earliestDue(); step; step = earliestDue()) asOf(step.at, step.take)
}

export function runClock(isRunning: boolean) {
  takeDueSteps()
  clock().isRunning = isRunning
}

beforeEachCommand(takeDueSteps)

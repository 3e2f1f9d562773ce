/*
 * Checks which minutes are reported for the coach, first by the calculation alone and then through
 * a page that is closed early.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { courseKind } from '../records'
import { timeToReport, useBrowseReport } from './browseTime'

test.each([
  [[], 2],
  [[{ type: 1, time: 5 }], 5],
  [[{ type: 1, time: 1 }], 2],
  [
    [
      { type: 2, time: 9 },
      { type: 1, time: 5 },
    ],
    2,
  ],
])('with %j known, two minutes of family education are reported as %i', (known, time) => {
  expect(timeToReport(known, courseKind.family, 2)).toBe(time)
})

test("a task's minute is reported also when the coach was closed before", async () => {
  // The clock must be faked before setup, which notes the opening time and starts the one-minute
  // timer.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  actAs()
  const server = fakeServer({ myInfo: {}, cmdFamEduBrowse: {} })
  const { page, close } = showOnPage({
    setup() {
      useBrowseReport(courseKind.study, '8')
      return () => null
    },
  })
  page.load()
  await vi.advanceTimersByTimeAsync(30_000)
  page.close()
  close()
  await vi.advanceTimersByTimeAsync(31_000)
  // Closing after 30 seconds reports 0 full minutes. The timer is not cancelled with the page and
  // adds 1 at 60 seconds.
  expect(server.sent('cmdFamEduBrowse')).toEqual([
    { type: 2, time: 0 },
    { type: 2, time: 1 },
  ])
})

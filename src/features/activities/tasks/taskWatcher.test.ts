/*
 * Checks when the gift popup is asked for: directly through `check`, and through the page observer
 * when the my tab shows. The popup is a listener on the event that the watcher sends. What has
 * been announced is kept in the module across tests, so each scenario acts as a user of its own.
 */
import { expect, test, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { observePages, type StackEntry } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { REACHED, testTask, withTasks } from '@/testing/testTasks'
import { actAs } from '@/testing/user'
import { setLastTask } from './lastTask'
import { check, init } from './taskWatcher'

// Only `observePages` is replaced, so that a test can fetch the handler given to it and show a
// page by hand.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), observePages: vi.fn() }))

test('only a reached, open task asks for the popup, once for each user', async () => {
  const tasks = [testTask(1, REACHED), testTask(2), testTask(3, REACHED), testTask(4, REACHED, { is_enable: false })]
  const server = fakeServer(withTasks(tasks, [{ activity_id: 'a', task_id: 3 }]))
  const popup = vi.fn()
  registerEvent(eEventType.SHOW_ACTIVITY_GIFT, popup)
  actAs()
  // Not awaited: the checks below must themselves wait for the search.
  void init()

  // Task 2 is not reached, 3 is taken, 4 is switched off and 5 does not exist.
  await Promise.all([2, 3, 4, 5].map(check))
  expect(popup).not.toHaveBeenCalled()
  // The activity is found before its tasks are asked for.
  expect(server.sent('cmdActivityFilter').map(({ ids }) => ids)).toEqual([[], ...Array(4).fill(['a'])])
  // A number and a string make the same key, so two checks at once still announce only once.
  await Promise.all([check(1), check('1')])
  expect(popup).toHaveBeenCalledOnce()
  actAs(undefined, 'another')
  await check(1)
  expect(popup).toHaveBeenCalledTimes(2)
})

test('the my tab announces the task that the user last set out for', async () => {
  const server = fakeServer(withTasks([testTask(7, REACHED)]))
  actAs(undefined, 'a third')
  const popup = vi.fn()
  registerEvent(eEventType.SHOW_ACTIVITY_GIFT, popup)
  const showMyTab = () => vi.mocked(observePages).mock.lastCall![0].show!({ route: 'pages/my/my' } as StackEntry)

  await showMyTab()
  // Without a remembered task, showing the tab sends no request.
  expect(server.arrived).toEqual([])
  setLastTask(7)
  await showMyTab()
  expect(popup).toHaveBeenCalledOnce()
})

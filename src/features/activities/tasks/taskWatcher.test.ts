import { expect, test, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/app/customEvent'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { checkLastTask } from './lastTask'
import { check, init } from './taskWatcher'
import { REACHED, testTask, withTasks } from './testTasks'

test('only a reached, open task asks for the popup, once for each user', async () => {
  const tasks = [testTask(1, REACHED), testTask(2), testTask(3, REACHED), testTask(4, REACHED, { is_enable: false })]
  fakeServer(withTasks(tasks, [{ activity_id: 'a', task_id: 3 }]))
  const popup = vi.fn()
  registerEvent(eEventType.SHOW_ACTIVITY_GIFT, popup)
  actAs()
  await init()

  await Promise.all([2, 3, 4, 5].map(check))
  expect(popup).not.toHaveBeenCalled()
  await Promise.all([check(1), check('1')])
  expect(popup).toHaveBeenCalledOnce()
  actAs(undefined, 'another')
  await check(1)
  expect(popup).toHaveBeenCalledTimes(2)
})

test('nothing is asked before the user has set out for a task', async () => {
  const server = fakeServer()
  await checkLastTask()
  expect(server.arrived).toEqual([])
})

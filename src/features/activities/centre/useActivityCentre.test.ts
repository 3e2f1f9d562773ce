/*
 * Runs the activity centre on a page against a fake server and checks which tab is selected, which
 * marks the tabs carry and when `bodyKey` changes. `openCentre` loads and readies the page; the
 * tests then cover it, uncover it or change the server's answers. The tabs arrive some time after
 * the opening, so the tests poll for the first state.
 */
import { expect, test, vi } from 'vitest'
import { switchTab, usePage } from '@/kit/pages'
import { Page } from '@/kit/pages/page'
import { changeStack, coverPages } from '@/kit/pages/stack'
import { fakeServer, offline, type Sketch } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import type { ActivityInfo } from '../records'
import { useActivityCentre } from './useActivityCentre'

// Only `switchTab` becomes a spy. The rest of the module stays real, since the tests rely on its
// pages and hide events.
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), switchTab: vi.fn() }))

/**
 * It has no `ing_list`, so it counts as unfinished although `can_list` is empty. DONE adds the
 * second empty list and is filtered out.
 */
const TASKS = { _id: 'tasks', stencil_id: '1', index: 1, can_list: [] }
const DONE = { ...TASKS, ing_list: [] }
/**
 * Listed against their `index`, so the results depend on the sort: tasks 1, friends 2, later 9.
 */
const OTHERS = [
  { _id: 'later', stencil_id: 2, index: 9 },
  { _id: 'friends', stencil_id: 2, index: 2 },
]

function openCentre(list: Sketch<ActivityInfo>[], query = {}) {
  const server = fakeServer({ cmdActivityBaseInfo: { list, is_review: 1, unread_activity: ['tasks', 'later'] } })
  actAs()
  const centre = useOnPage(() => ({ ...useActivityCentre(query), page: usePage() }))
  centre.page.load()
  centre.page.ready()
  return { server, ...centre }
}

// A known id wins over the template. An id that is gone falls back to the first tab, not to the
// template of the query. In the last row the finished tasks are filtered out, so template 1 finds
// nothing and the first tab left, friends, is selected.
test.each([
  [{}, TASKS, 'tasks'],
  [{ activityId: 'later', stencil_id: '1' }, TASKS, 'later'],
  [{ activityId: 'gone', stencil_id: '2' }, TASKS, 'tasks'],
  [{ stencil_id: '2' }, TASKS, 'friends'],
  [{ stencil_id: '1' }, DONE, 'friends'],
])('the query %j with the tasks %j selects "%s"', async (query, tasks, id) => {
  const { selected } = openCentre([...OTHERS, tasks], query)
  await expect.poll(() => selected.value?._id).toBe(id)
})

test('the first tab carries the dot, and the others their news', async () => {
  const { tabs } = openCentre([...OTHERS, TASKS])
  // The order is tasks, friends, later. The first has the dot although it is also unread, friends
  // has no news, and later has some.
  await expect.poll(() => tabs.value?.map((tab) => tab.cornerMarkType)).toEqual([0, -1, 1])
})

test('the body is mounted anew once another page has been open, also when the reload fails', async () => {
  const { server, page, bodyKey } = openCentre(OTHERS)
  await expect.poll(() => bodyKey.value).toContain('friends')
  await changeStack([page])
  // With another page on top the centre is no longer last in the stack, so hiding it drops the
  // body.
  await changeStack([page, new Page(page)])
  expect(bodyKey.value).toBeUndefined()

  server.answer({ cmdActivityBaseInfo: offline })
  await changeStack([page])
  // The reload failed, so this key comes from the tabs that were loaded before.
  await expect.poll(() => bodyKey.value).toContain('friends')
  expect(switchTab).not.toHaveBeenCalled()
})

test('the body stays while the app is in the background, and begins anew once the tabs have come again', async () => {
  const { server, page, bodyKey } = openCentre(OTHERS)
  await expect.poll(() => bodyKey.value).toContain('friends')
  const key = bodyKey.value
  // The page has to be on top of the stack, or covering it would drop the body.
  await changeStack([page])
  const answers = [offline, { list: OTHERS }]
  // `returns` is 0, then 1, so 2 and then 3 requests are expected: one from the opening and one
  // for each return. On the second pass the key check also proves that the failed reload kept the
  // body.
  for (const [returns, cmdActivityBaseInfo] of answers.entries()) {
    server.answer({ cmdActivityBaseInfo })
    const uncover = coverPages()
    expect(bodyKey.value).toBe(key)
    uncover()
    await expect.poll(() => server.sent('cmdActivityBaseInfo').length).toBe(returns + 2)
  }
  await expect.poll(() => bodyKey.value).not.toBe(key)
  expect(bodyKey.value).toContain('friends')
})

test('when no task is left its body is not mounted again, and the next activity follows once it has gone', async () => {
  const { server, bodyKey, rewardReceived } = openCentre([...OTHERS, TASKS])
  await expect.poll(() => bodyKey.value).toContain('tasks')
  const key = bodyKey.value
  await rewardReceived()
  // The tasks are still the first tab and nothing was tapped, so id and tap count give the same
  // key.
  expect(bodyKey.value).toBe(key)

  server.answer({ cmdActivityBaseInfo: { list: [...OTHERS, DONE] } })
  await rewardReceived()
  expect(bodyKey.value).toContain('friends')
})

test('without activities it leads to the home tab', async () => {
  // The only activity is finished, so the list of tabs arrives empty, which is what triggers the
  // switch.
  openCentre([DONE])
  await expect.poll(() => switchTab).toHaveBeenCalledWith('/pages/index/index')
})

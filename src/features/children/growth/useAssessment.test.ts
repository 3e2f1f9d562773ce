/*
 * Runs useAssessment on a page against a fake server, to pin down when a loaded list may stay and
 * when it must go. The first test goes through a load, a return without a network and a recovery,
 * where each step builds on the state that the one before has left. The second looks at the setup
 * alone.
 */
import { expect, test } from 'vitest'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { usePage } from '@/kit/pages'
import { Page } from '@/kit/pages/page'
import { changeStack, coverPages } from '@/kit/pages/stack'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useAssessment } from './useAssessment'

const child = { id: 'c1', name: '小满', sex: 1, birthday: 0, height: [] }
const list = { child_list: [child] }

test.each([
  ['the background', true],
  ['another page, which may have changed it,', false],
])('back from %s without a network, the list stays: %s. Nothing is recorded before it is new', async (_, stays) => {
  actAs()
  const server = fakeServer({ childHeightList: list, toolsBadyList: { children: [] } })
  const { page, growth, whenFresh } = useOnPage(() => ({ ...useAssessment('height'), page: usePage() }))
  expect(await whenFresh()).toBe(true)

  server.answer({ childHeightList: offline })
  // onHide compares the top of the stack with this page, so the page has to be there for the
  // background to count as such.
  await changeStack([page])
  if (stays) coverPages()()
  else {
    await changeStack([page, new Page(page)])
    await changeStack([page])
  }
  expect(await whenFresh()).toBe(false)
  expect(Boolean(growth.value)).toBe(stays)

  server.answer({ childHeightList: list })
  expect(await whenFresh()).toBe(true)
})

test('a verdict that was left untold is not told of another tool', () => {
  actAs()
  // No load can succeed, so none gets as far as announceVerdict: the flag has to go during setup,
  // and the check needs no await.
  fakeServer({ childHeightList: offline, toolsBadyList: offline })
  commitTemporaryConfig('showAssess', true)
  useOnPage(() => useAssessment('height'))
  expect(getTemporaryConfig('showAssess')).toBeNull()
})

/*
 * Checks the invitation to become a distributor and the names of the levels. The steps of the
 * first test build on each other, because the module remembers for its whole life that the
 * invitation was shown.
 */
import { expect, test, vi } from 'vitest'
import { showModal } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { fakeServer, offline } from '@/testing/fakeServer'
import { checkShowDistributorTip, getDistributorLevelText } from './distributor'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

test('the invitation waits until the user may become a distributor, and comes once', async () => {
  const server = fakeServer({ checkIsDistrobitor: offline })
  await checkShowDistributorTip()
  server.answer({ checkIsDistrobitor: { can_up_dis: 0 } })
  await checkShowDistributorTip()
  expect(showModal).not.toHaveBeenCalled()

  server.answer({ checkIsDistrobitor: { can_up_dis: 1 } })
  // Both calls pass the first check before either has its answer, so only the second check, after
  // the wait, keeps the modal from opening twice.
  await Promise.all([checkShowDistributorTip(), checkShowDistributorTip()])
  await checkShowDistributorTip()
  expect(showModal).toHaveBeenCalledOnce()

  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: true, cancel: false })
  expect(push).toHaveBeenCalledExactlyOnceWith('/mine/distributor/distributor-common')
})

// Negative levels are raised to 0, so -1 gets the first name, while 4 lies past the last index, 3.
test.each([
  [undefined, ''],
  [-1, '新手妈妈'],
  [3, '大神妈妈'],
  [4, ''],
])('level %s is called "%s"', (level, name) => {
  expect(getDistributorLevelText(level)).toBe(name)
})

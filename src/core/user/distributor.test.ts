import { expect, test, vi } from 'vitest'
import { sendRequest } from '@/core/server/client'
import { showModal } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { checkShowDistributorTip, getDistributorLevelText } from './distributor'

vi.mock('@/core/server/client', () => ({
  command: {},
  sendRequest: vi.fn(),
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))
vi.mock('@/kit/overlays', () => ({ showModal: vi.fn() }))
vi.mock('@/kit/pages', () => ({ push: vi.fn() }))

const answer = (can_up_dis: number) =>
  vi.mocked(sendRequest).mockResolvedValue({ data: { retcode: 0, body: { can_up_dis } } } as never)

test('the invitation waits until the user may become a distributor, and comes once', async () => {
  answer(0)
  await checkShowDistributorTip()
  expect(showModal).not.toHaveBeenCalled()

  answer(1)
  await Promise.all([checkShowDistributorTip(), checkShowDistributorTip()])
  await checkShowDistributorTip()
  expect(showModal).toHaveBeenCalledOnce()

  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: true, cancel: false })
  expect(push).toHaveBeenCalledExactlyOnceWith('/mine/distributor/distributor-common')
})

test.each([
  [undefined, ''],
  [-1, '新手妈妈'],
  [3, '大神妈妈'],
  [4, ''],
])('level %s is called "%s"', (level, name) => {
  expect(getDistributorLevelText(level)).toBe(name)
})

/*
 * Follows the Android permission flow through its outcomes: a refusal that leads to one
 * explanation and a second request, a refusal for good, two calls at once, and an iPhone, where no
 * request is made. The answers of the system are queued on a mocked requestPermission, and the
 * callback shows what the caller learns.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { showModal } from '@/kit/overlays'
import { requestPermission } from '@/kit/phone/permissions'
import { actAs } from '@/testing/user'
import { checkAndRequestAndroidPermission } from './permissionMgr'

vi.mock('@/kit/overlays', { spy: true })
vi.mock('@/kit/phone/permissions')

const LOCATION = 'android.permission.ACCESS_FINE_LOCATION'

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
  history.replaceState(null, '', '?device=android')
})

const ask = async (force?: boolean) => {
  const callback = vi.fn()
  await checkAndRequestAndroidPermission(LOCATION, '为了显示附近的学校', callback, force)
  return callback
}

it('explains a permission once after a refusal, and asks again', async () => {
  vi.mocked(requestPermission).mockResolvedValueOnce(0).mockResolvedValueOnce(1)
  const callback = await ask()
  expect(callback).not.toHaveBeenCalled()
  const dialog = vi.mocked(showModal).mock.lastCall?.[0]
  expect(dialog).toMatchObject({ content: '为了显示附近的学校', confirmText: '同意', showCancel: false })
  // Confirming starts the second request without handing back its promise, so the test has to wait
  // for the callback.
  dialog?.success?.({ confirm: true, cancel: false })
  await vi.waitFor(() => expect(callback).toHaveBeenCalledExactlyOnceWith(1))

  // The permission now counts as explained, so this call answers 0 at once and the number of
  // requests stays at two.
  expect(await ask()).toHaveBeenCalledExactlyOnceWith(0)
  expect(requestPermission).toHaveBeenCalledTimes(2)
})

it('explains nothing after a refusal for good', async () => {
  vi.mocked(requestPermission).mockResolvedValueOnce(-1)
  expect(await ask()).toHaveBeenCalledExactlyOnceWith(-1)
  expect(showModal).not.toHaveBeenCalled()
})

it('makes one request at a time for a permission', async () => {
  vi.mocked(requestPermission).mockResolvedValueOnce(1)
  // The first call marks the permission as in flight before it first waits, so the second one
  // finds the mark and ends without a callback.
  const [first, second] = await Promise.all([ask(), ask()])
  expect(first).toHaveBeenCalledExactlyOnceWith(1)
  expect(second).not.toHaveBeenCalled()
})

it('leaves an iPhone to its own prompts', async () => {
  history.replaceState(null, '', '?device=ios')
  expect(await ask()).toHaveBeenCalledExactlyOnceWith(1)
  expect(requestPermission).not.toHaveBeenCalled()
})

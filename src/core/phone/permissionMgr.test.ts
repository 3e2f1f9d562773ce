import { beforeEach, expect, it, vi } from 'vitest'
import { showModal } from '@/kit/overlays'
import { systemInfo } from '@/kit/phone/device'
import { requestPermission } from '@/kit/phone/permissions'
import { checkAndRequestAndroidPermission } from './permissionMgr'

const temporary = new Map<string, unknown>()
vi.mock('@/core/user/userConfig', () => ({
  commitTemporaryConfig: (key: string, value: unknown) => temporary.set(key, value),
  getTemporaryConfig: (key: string) => temporary.get(key) ?? null,
}))
vi.mock('@/kit/phone/device', () => ({ openAppSettings: vi.fn(), systemInfo: vi.fn() }))
vi.mock('@/kit/overlays', () => ({ showModal: vi.fn() }))
vi.mock('@/kit/phone/permissions', () => ({ requestPermission: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  temporary.clear()
  vi.mocked(systemInfo).mockReturnValue({ platform: 'android' } as ReturnType<typeof systemInfo>)
})

const ask = async (force?: boolean) => {
  const callback = vi.fn()
  await checkAndRequestAndroidPermission('location', '为了显示附近的学校', callback, force)
  return callback
}

it('explains a permission once after a refusal, and asks again', async () => {
  vi.mocked(requestPermission).mockResolvedValueOnce(0).mockResolvedValueOnce(1)
  const callback = await ask()
  expect(callback).not.toHaveBeenCalled()
  const dialog = vi.mocked(showModal).mock.lastCall?.[0]
  expect(dialog).toMatchObject({ content: '为了显示附近的学校', confirmText: '同意', showCancel: false })
  dialog?.success?.({ confirm: true, cancel: false })
  await vi.waitFor(() => expect(callback).toHaveBeenCalledExactlyOnceWith(1))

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
  const [first, second] = await Promise.all([ask(), ask()])
  expect(first).toHaveBeenCalledExactlyOnceWith(1)
  expect(second).not.toHaveBeenCalled()
})

it('leaves an iPhone to its own prompts', async () => {
  vi.mocked(systemInfo).mockReturnValue({ platform: 'ios' } as ReturnType<typeof systemInfo>)
  expect(await ask()).toHaveBeenCalledExactlyOnceWith(1)
  expect(requestPermission).not.toHaveBeenCalled()
})

/*
 * Checks that a wrapped action runs once at a time, shows its loading indicator meanwhile, and
 * lets go of both after success or failure.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { sendRequest, submit } from '@/core/client/requests'
import { currentLoading } from '@/kit/overlays/notices'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { oneAtATime } from './oneAtATime'

beforeEach(() => actAs())

it('ignores calls while the first one runs, and is free again after an error', async () => {
  const pay = vi.fn(async (order: string) => order)
  const tap = oneAtATime(pay)
  // The first call marks itself as running before it waits, so "b" gets undefined and never
  // reaches `pay`.
  expect(await Promise.all([tap('a'), tap('b')])).toEqual(['a', undefined])
  expect(pay).toHaveBeenCalledOnce()

  // An ordinary error is passed on to the caller, yet the action is freed and the indicator
  // hidden.
  pay.mockRejectedValueOnce(new Error('defect'))
  await expect(tap('c')).rejects.toThrow('defect')
  expect(currentLoading.value).toBeFalsy()
  expect(await tap('d')).toBe('d')
})

it('masks the screen while it runs, unless it is quiet', async () => {
  // Reads the indicator from inside the action, the only time it is up.
  const look = async () => currentLoading.value
  expect(await oneAtATime(look, { title: '保存中' })()).toMatchObject({ title: '保存中', mask: true })
  expect(await oneAtATime(look, { isQuiet: true })()).toBeFalsy()
})

it.each([
  [offline, sendRequest, '网络请求失败,请切换网络重试!'],
  [refusal(2), submit, '操作失败，请重试'],
])(
  'answers nothing after a failed command, and leaves its message on the screen',
  async (cancelBindWX, send, message) => {
    fakeServer({ cancelBindWX })
    expect(await oneAtATime(async () => send('cancelBindWX', {}))()).toBeUndefined()
    expect(toastText()).toBe(message)
  },
)

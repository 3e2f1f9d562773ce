/*
 * Checks that the status of a reply counts before its body: retcode 0 under status 502 still ends
 * in the toast and NoAnswer.
 */
import { expect, it, vi } from 'vitest'
import { toastText } from '@/testing/user'
import { request } from './httpClient'
import { NoAnswer } from './noAnswer'

it('tells the user and fails after an error status, whatever came with it', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ retcode: 0, body: {} }, { status: 502 }))
  await expect(request({ baseUrl: 'http://api/path' })).rejects.toBeInstanceOf(NoAnswer)
  expect(toastText()).toBe('网络请求失败,请切换网络重试!')
})

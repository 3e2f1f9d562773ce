/*
 * Checks that a post without a usable answer both shows the network message and rejects with the
 * very object that caused it.
 */
import { expect, it, vi } from 'vitest'
import { request } from '@/kit/http'
import { toast } from '@/kit/overlays'
import { post } from './httpClient'

vi.mock('@/kit/http')
vi.mock('@/kit/overlays')

const failure = { errMsg: 'offline' }
const error = { statusCode: 502, header: {}, data: '<html>' }

// Each reply is a function, so the rejected promise arises inside its test and not while the table
// is built.
it.each([
  ['no reply', () => Promise.reject(failure), failure],
  ['an error status', async () => error, error],
])('tells the user and fails after %s', async (_, respond, reason) => {
  vi.mocked(request).mockImplementationOnce(respond as typeof request)
  await expect(post('api/path', {})).rejects.toBe(reason)
  expect(toast).toHaveBeenLastCalledWith({ title: '网络请求失败,请切换网络重试!' })
})

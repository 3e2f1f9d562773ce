import { expect, it, vi } from 'vitest'
import { request } from '@/kit/io/http'
import { toast } from '@/kit/overlays'
import { post } from './httpClient'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')

it.each([
  ['no reply', () => Promise.reject(new Error('No connection')), 'No connection'],
  ['an error status', async () => ({ statusCode: 502, header: {}, data: '<html>' }), 'api/path answered 502'],
])('tells the user and fails after %s', async (_, respond, message) => {
  vi.mocked(request).mockImplementationOnce(respond as typeof request)
  await expect(post('api/path', {})).rejects.toThrow(message)
  expect(toast).toHaveBeenLastCalledWith({ title: '网络请求失败,请切换网络重试!' })
})

/*
 * Exercises `postImage` with the HTTP `upload` replaced by a mock, so each test decides what the
 * server replies or whether the call rejects. The answers checked are a list with the path, an
 * empty list, and "" for a refusal.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { sensitiveWords } from '@/core/tables/texts'
import { upload } from '@/kit/io/http'
import { fakeServer } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { postImage } from './upload'

vi.mock('@/kit/io/http', async (original) => ({ ...(await original<object>()), upload: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  actAs()
  fakeServer()
})

it.each([
  ['the path', { statusCode: 200, data: '["a.png","b.png"]' }, ['a.png']],
  ['nothing after an error of the server', { statusCode: 500, data: '["a.png"]' }, []],
  ['nothing for a body that is no list', { statusCode: 200, data: '<html>' }, []],
  ['nothing for an empty list', { statusCode: 200, data: '[]' }, []],
  ['"" for a picture that was refused', { statusCode: 200, data: '["errcode: 87014"]' }, ''],
])('uploads a picture and answers %s', async (_, reply, answer) => {
  vi.mocked(upload).mockResolvedValueOnce(reply)
  expect(await postImage('upload', 'file')).toEqual(answer)
  // Only the refusal raises a toast; the other empty results stay silent, so the caller has to
  // react to them.
  expect(toastText()).toBe(answer === '' ? await sensitiveWords() : '')
})

it('answers nothing without a connection or a picture', async () => {
  vi.mocked(upload).mockRejectedValueOnce({ errMsg: 'offline' })
  expect(await postImage('upload', 'file')).toEqual([])
  expect(await postImage('upload', '')).toEqual([])
  // The empty path returns before `upload` is reached, so the single call is the rejected one.
  expect(upload).toHaveBeenCalledOnce()
})

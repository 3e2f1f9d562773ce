/*
 * Checks what callers get when an upload, a thread or a comment list fails. Everything that would
 * reach the network or the screen is mocked, so each test sets the reply itself and then looks at
 * the answer and at what the user was told.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { sendRequest } from '@/core/server/client'
import { alertErrorString } from '@/core/server/errorText'
import { upload } from '@/kit/io/http'
import { toast } from '@/kit/overlays'
import { postImage, viewCommentList, viewThread } from './clientThread'

vi.mock('@/kit/io/http', () => ({ upload: vi.fn() }))
vi.mock('@/kit/overlays', () => ({ toast: vi.fn() }))
vi.mock('@/core/server/errorText', () => ({ alertErrorString: vi.fn() }))
vi.mock('@/core/app/logger')
vi.mock('@/core/format/text', () => ({ sensitiveWords: async () => '内容不合适' }))
vi.mock('@/core/format/pictures', () => ({ getUpImageFullUrl: (path: string) => `up/${path}` }))
vi.mock('@/core/server/client', () => ({
  sendRequest: vi.fn(),
  command: {},
  // Stands in for the real check: a retcode of 0 passes, so the 404 below takes the failing path.
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))

beforeEach(() => void vi.clearAllMocks())

// An empty list and "" are different answers: only the refused picture gives "" and a toast. Of
// two stored paths just the first is returned.
it.each([
  ['the path', { statusCode: 200, data: '["a.png","b.png"]' }, ['a.png']],
  ['nothing after an error of the server', { statusCode: 500, data: '["a.png"]' }, []],
  ['nothing for a body that is no list', { statusCode: 200, data: '<html>' }, []],
  ['nothing for an empty list', { statusCode: 200, data: '[]' }, []],
  ['"" for a picture that was refused', { statusCode: 200, data: '["errcode: 87014"]' }, ''],
])('uploads a picture and answers %s', async (_, reply, answer) => {
  vi.mocked(upload).mockResolvedValueOnce(reply)
  expect(await postImage('upload', 'file')).toEqual(answer)
  expect(vi.mocked(toast).mock.calls).toEqual(answer === '' ? [[{ title: '内容不合适', icon: 'none' }]] : [])
})

// Both calls answer an empty list, but the one without a path returns before the upload, hence a
// single call.
it('answers nothing without a connection or a picture', async () => {
  vi.mocked(upload).mockRejectedValueOnce({ errMsg: 'offline' })
  expect(await postImage('upload', 'file')).toEqual([])
  expect(await postImage('upload', '')).toEqual([])
  expect(upload).toHaveBeenCalledOnce()
})

// The failing reply has no body, so each field of the thread falls back to its default, and the
// two reads report the retcode once each.
it('answers an empty thread and no comments when they are gone, and says why', async () => {
  vi.mocked(sendRequest).mockResolvedValue({ statusCode: 200, header: {}, data: { retcode: 404 } })
  expect(await viewThread('t1')).toEqual({
    title: '',
    contentHtml: '',
    timestamp: 0,
    category: 0,
    authorInfo: {},
    tag_school: [],
    tag_dist: [],
  })
  expect(await viewCommentList('t1', 1, '')).toEqual({})
  expect(vi.mocked(alertErrorString).mock.calls).toEqual([[404], [404]])
})

/*
 * Runs `request` and `upload` against a stubbed global `fetch`. Each test sets how the stub
 * answers, makes the call, then checks either the reply or the arguments that reached `fetch`. The
 * tests share one mock, which is reset before each, so `lastCall` and the queued replies belong to
 * the running test alone.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { request, upload } from './http'

const fetch = vi.fn<typeof globalThis.fetch>()
beforeEach(() => {
  fetch.mockReset()
  vi.stubGlobal('fetch', fetch)
})

test.each([
  { text: '{"retcode":0}', status: 200, data: { retcode: 0 } },
  { text: '<h1>Bad gateway</h1>', status: 502, data: '<h1>Bad gateway</h1>' },
  { text: '', status: 404, data: '' },
])('any reply is an answer: $status "$text"', async ({ text, status, data }) => {
  fetch.mockResolvedValue(new Response(text, { status }))
  expect(await request({ url: '/api' })).toMatchObject({ statusCode: status, data })
})

test('GET puts its data into the query, POST sends JSON', async () => {
  // The body of a `Response` can be read only once, so each of the two calls gets a fresh one.
  fetch.mockImplementation(async () => new Response('{}'))
  await request({ url: '/a?x=1', data: { name: '小 雨', n: 2 } })
  await request({ url: '/b', method: 'POST', data: { n: 2 } })
  expect(fetch).toHaveBeenCalledWith(
    '/a?x=1&name=%E5%B0%8F+%E9%9B%A8&n=2',
    expect.objectContaining({ body: undefined }),
  )
  expect(fetch).toHaveBeenCalledWith('/b', expect.objectContaining({ method: 'POST', body: '{"n":2}' }))
})

test('without a network the call fails', async () => {
  fetch.mockRejectedValue(new TypeError('Failed to fetch'))
  await expect(request({ url: '/api' })).rejects.toThrow('No connection: /api')
})

test('a server that never answers ends the call after a minute', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  fetch.mockImplementation(
    (_url, init) =>
      new Promise((_, reject) => init!.signal!.addEventListener('abort', () => reject(init!.signal!.reason))),
  )
  // `request` runs up to its `fetch` without a pause, so the fake timer is already set when the
  // clock jumps.
  const reply = request({ url: '/api' })
  vi.advanceTimersByTime(60_000)
  await expect(reply).rejects.toThrow('Timed out')
})

/** Whether the browser lets the page go without a question. */
const mayUnload = () => dispatchEvent(new Event('beforeunload', { cancelable: true }))

test('an upload sends the file under the given field and gives the raw text, and holds the page until then', async () => {
  // The first reply is used up by reading the local file, the second is the server's answer.
  fetch.mockResolvedValueOnce(new Response('picture')).mockResolvedValueOnce(new Response('["a/b.jpg"]'))
  const sending = upload({ url: '/upload', path: 'blob:x/1#宝宝.jpg', name: 'image777' })
  // `upload` adds its listener before it first waits, so the page is held at once.
  expect(mayUnload()).toBe(false)
  const reply = await sending
  expect(mayUnload()).toBe(true)
  const form = fetch.mock.lastCall![1]!.body as FormData
  expect((form.get('image777') as File).name).toBe('__.jpg')
  expect(reply).toEqual({ statusCode: 200, data: '["a/b.jpg"]' })
})

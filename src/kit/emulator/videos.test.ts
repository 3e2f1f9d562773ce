/*
 * Checks `uploadVideo` against a fake XMLHttpRequest whose handlers the test calls by hand, with
 * `readFile` mocked to give or refuse a file. The reports are collected by the listener that is
 * set up first.
 */
import { expect, test, vi } from 'vitest'
import { readFile } from '../io/files'
import { sendNativeMessage } from '../phone/native'
import { uploadVideo } from './videos'

vi.mock('../io/files', () => ({ readFile: vi.fn() }))

class Upload {
  /**
   * Keeps the instances in the order of their creation, so the test can reach each upload.
   */
  static all: Upload[] = []
  upload: { onprogress?(event: object): void } = {}
  status = 200
  onload = () => {}
  open = vi.fn()
  setRequestHeader = vi.fn()
  send = vi.fn()
  abort = vi.fn()
  constructor() {
    Upload.all.push(this)
  }
}

const video = (name: string) => ({ uploadAuth: 'key', uploadAddress: `/upload/${name}`, filePath: name })

test('one video is uploaded at a time, and a lost file fails', async () => {
  vi.stubGlobal('XMLHttpRequest', Upload)
  const events = vi.fn()
  sendNativeMessage('set_up_video_listener', '', events)

  vi.mocked(readFile).mockResolvedValueOnce(new File([], 'first')).mockResolvedValueOnce(new File([], 'second'))
  // Both calls start before either file is read, so the second has replaced the first by the time
  // that one could send.
  await Promise.all([uploadVideo(video('first')), uploadVideo(video('second'))])
  const [first, second] = Upload.all
  expect(first!.send).not.toHaveBeenCalled()
  second!.upload.onprogress?.({ loaded: 1, total: 2 })
  second!.onload()

  vi.mocked(readFile).mockRejectedValueOnce(new Error('no file'))
  await uploadVideo(video('third'))
  // A finished upload still counts as running until the next one starts, so the third aborts the
  // second.
  expect(second!.abort).toHaveBeenCalledOnce()
  expect(events.mock.calls.map(([text]) => JSON.parse(text))).toEqual([
    { event: 'progress', upSize: 1, totalSize: 2 },
    { event: 'success' },
    { event: 'fail' },
  ])
})

/*
 * Checks how a video is uploaded and which address it plays from. Requests end at a fake server
 * that notes them, messages to the native module end at the mocked `receive`, and
 * reportNativeEvent plays the module's answers. Those answers reach an upload through the service,
 * so init() has to run first.
 */
import { expect, it, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/app/customEvent'
import { services } from '@/core/app/services'
import { command } from '@/core/server/client'
import { receive } from '@/kit/emulator/nativeModule'
import { reportNativeEvent } from '@/kit/phone/native'
import { fakeServer } from '@/testing/fakeServer'
import { postGetVideoUrl, postVideo, stopUpload } from './videoUploader'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/core/server/errorText')
vi.mock('@/kit/emulator/nativeModule')

const video = (name: string) => ({ title: '读绘本', video_path: `/videos/${name}`, name, category: 0 })
const report = (event: object) => reportNativeEvent('set_up_video_listener', JSON.stringify(event))

it('uploads with the credentials for the file, and tells whom it belongs to', async () => {
  services.videoUpload.init()
  // Nothing is being uploaded yet, so this event must neither throw nor show up in the listeners
  // below.
  report({ event: 'fail' })
  let count = 0
  // Counts up over both commands, so the first upload gets v1 and the second v2, which tells their
  // ids apart.
  const credentials = () => ({ retcode: 0, body: { UploadAuth: 'key', UploadAddress: '/up', VideoId: `v${++count}` } })
  const arrived = fakeServer({
    [command.createUploadVideo]: credentials,
    [command.createUploadVideoWorkflow]: credentials,
  })
  const [first, second] = [vi.fn(), vi.fn()]
  expect(await postVideo(video('a.MP4'), first)).toBe(true)
  await postVideo(video('b.mov'), second)
  expect(arrived.map(([path]) => path)).toEqual([command.createUploadVideo, command.createUploadVideoWorkflow])

  report({ event: 'progress', upSize: 1, totalSize: 2 })
  report({ event: 'success' })
  // Events belong to the upload begun last, and its id comes with the success alone.
  expect(second.mock.calls).toEqual([[{ event: 'progress', upSize: 1, totalSize: 2 }], [{ event: 'success' }, 'v2']])
  expect(first).not.toHaveBeenCalled()

  stopUpload()
  report({ event: 'success' })
  expect(second).toHaveBeenCalledTimes(2)
  // Two uploads and one stop make three messages. They are waited for because they need not have
  // arrived when stopUpload returns.
  await vi.waitFor(() => expect(receive).toHaveBeenCalledTimes(3))
  expect(receive).toHaveBeenLastCalledWith('upload_video_stop', '', null)
  const upload = { uploadAuth: 'key', uploadAddress: '/up', videoTitle: '读绘本', videoDesc: '', cateId: 0 }
  const [name, text] = vi.mocked(receive).mock.calls[0]!
  expect([name, JSON.parse(text)]).toEqual(['upload_video', { ...upload, filePath: '/videos/a.MP4' }])
})

it('begins nothing without credentials', async () => {
  fakeServer({ [command.createUploadVideo]: () => ({ retcode: 5 }) })
  // Messages recorded by the test before would fail the last check.
  vi.mocked(receive).mockClear()
  expect(await postVideo(video('a.mp4'), vi.fn())).toBe(false)
  expect(receive).not.toHaveBeenCalled()
})

it('hands the covers of the videos on the phone to the app', () => {
  const onCover = vi.fn()
  registerEvent(eEventType.GET_VIDEO_LIST_COVER, onCover)
  services.videoUpload.init()
  reportNativeEvent('get_video_list_cover', '{"id":"1"}')
  expect(onCover).toHaveBeenCalledExactlyOnceWith('{"id":"1"}')
})

it.each([
  ['the first address', { retcode: 0, body: { play_url: ['a.mp4', 'b.mp4'] } }, 'a.mp4'],
  ['nothing while it is being transcoded', { retcode: 0, body: { play_url: [] } }, ''],
  ['nothing after a refusal', { retcode: 10058 }, ''],
  ['nothing without a connection', null, ''],
])('a video plays from %s', async (_, reply, address) => {
  // A null reply becomes a rejected request, which has to end in '' like an empty list or a
  // refusal, not in an error for the caller.
  fakeServer({ [command.getVideoUrl]: () => reply ?? Promise.reject({ errMsg: 'offline' }) })
  expect(await postGetVideoUrl({ video_id: 'v1' })).toBe(address)
})

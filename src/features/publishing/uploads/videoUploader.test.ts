/*
 * Runs video uploads against a fake server and a mocked native module. The tests play the module's
 * part: report() looks up the listener that init() handed to the mock and calls it with JSON. The
 * first tests watch postVideo and the covers directly, the later ones go through uploadVideo,
 * which turns reports and silences into a single id.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { services } from '@/core/start/services'
import { getTextById } from '@/core/tables/dataMgr'
import { toast } from '@/kit/overlays'
import { sendNativeMessage } from '@/kit/phone/native'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { uploadVideo } from './uploadVideo'
import { postVideo, stopUpload, type UploadEvent } from './videoUploader'

vi.mock('@/kit/overlays')
vi.mock('@/kit/phone/native')

/** The native module reports to the listener that the app left with it at its start. */
function report(listening: string, content: object) {
  const [, , listener] = vi.mocked(sendNativeMessage).mock.calls.find(([name]) => name === listening)!
  listener?.(JSON.stringify(content))
}

const tell = (event: UploadEvent) => report('set_up_video_listener', event)
/**
 * The prefix matches the start and the stop of an upload, but not the listeners that init() sets
 * up.
 */
const messages = () => vi.mocked(sendNativeMessage).mock.calls.filter(([name]) => name.startsWith('upload_video'))
const toasts = () => vi.mocked(toast).mock.calls.map(([{ title }]) => title)

const video = (name: string) => ({ title: '读绘本', video_path: `/videos/${name}`, name, category: 0 })
const credentials = (VideoId: string) => ({ UploadAuth: 'key', UploadAddress: '/up', VideoId })
const progress: UploadEvent = { event: 'progress', upSize: 1, totalSize: 2 }

beforeEach(() => {
  vi.useFakeTimers()
  // Has to come before init(): report() finds the listeners among the recorded calls, so clearing
  // afterwards would lose them.
  vi.clearAllMocks()
  services.videoUpload.init()
})

it('uploads with the credentials for the file, and tells whom it belongs to', async () => {
  // No upload has set a listener yet, so this event must pass without effect.
  tell({ event: 'fail' })
  const { arrived } = fakeServer({ createUploadVideo: credentials('v1'), createUploadVideoWorkflow: credentials('v2') })
  const [first, second] = [vi.fn(), vi.fn()]
  // The ending is compared in lower case, so a.MP4 takes createUploadVideo, while b.mov takes the
  // workflow.
  expect(await postVideo(video('a.MP4'), first)).toBe(true)
  await postVideo(video('b.mov'), second)
  expect(arrived.map(({ name }) => name)).toEqual(['createUploadVideo', 'createUploadVideoWorkflow'])

  tell(progress)
  tell({ event: 'success' })
  // The second upload has replaced the listener of the first. Only a success carries the id.
  expect(second.mock.calls).toEqual([[progress], [{ event: 'success' }, 'v2']])
  expect(first).not.toHaveBeenCalled()

  stopUpload()
  tell({ event: 'success' })
  expect(second).toHaveBeenCalledTimes(2)
  expect(messages().map(([name]) => name)).toEqual(['upload_video', 'upload_video', 'upload_video_stop'])
  const upload = { uploadAuth: 'key', uploadAddress: '/up', videoTitle: '读绘本', videoDesc: '', cateId: 0 }
  expect(JSON.parse(messages()[0]![1]!)).toEqual({ ...upload, filePath: '/videos/a.MP4' })
})

it('hands the covers of the videos on the phone to the app', () => {
  const onCover = vi.fn()
  registerEvent(eEventType.GET_VIDEO_LIST_COVER, onCover)
  report('get_video_list_cover', { id: '1' })
  expect(onCover).toHaveBeenCalledExactlyOnceWith('{"id":"1"}')
})

describe('a video for a text', () => {
  const FAILED = '上传失败，请重新上传！'

  // The pause follows each event, and 30 seconds without news end an upload. In the first row
  // success comes after 40 seconds, in time only because the progress at 20 restarted the wait.
  // With pauses of 40 seconds the upload is given up before the second event.
  it.each<[name: string, events: UploadEvent[], pauseInSeconds: number, id: string]>([
    ['succeeds', [progress, progress, { event: 'success' }], 20, 'v1'],
    ['fails', [progress, { event: 'fail' }], 20, ''],
    ['falls silent on its way', [progress], 20, ''],
    ['wakes up too late', [progress, progress, { event: 'success' }], 40, ''],
    ['never reports', [], 0, ''],
  ])('ends when the upload %s', async (_, events, pause, id) => {
    fakeServer({ createUploadVideo: credentials('v1') })
    const upload = uploadVideo(video('a.mp4'))
    // The listener is in place once this message is out; an event told earlier would be lost.
    await vi.waitFor(() => expect(messages()).toHaveLength(1))
    for (const event of events) {
      tell(event)
      await vi.advanceTimersByTimeAsync(pause * 1000)
    }
    // Lets the rest of the silence run out; without it the rows that end on progress or have no
    // events would never resolve.
    await vi.runAllTimersAsync()
    expect([await upload, toasts()]).toEqual([id, id ? [] : [FAILED]])
  })

  it('is not begun without credentials, and the user learns why', async () => {
    for (const createUploadVideo of [refusal(10062), refusal(10057), offline]) {
      fakeServer({ createUploadVideo })
      expect(await uploadVideo(video('a.mp4'))).toBe('')
    }
    expect(messages()).toEqual([])
    // Three attempts give four toasts: after a refusal uploadVideo adds none of its own, but
    // without a connection postVideo rejects and FAILED follows.
    expect(toasts()).toEqual([
      await getTextById('common_inappropriate'),
      '操作失败，请重试',
      expect.any(String),
      FAILED,
    ])
  })
})

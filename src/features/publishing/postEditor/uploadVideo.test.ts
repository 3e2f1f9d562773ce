/*
 * Checks that `uploadVideo` comes to an end whatever the uploader does: it resolves to the video
 * id on success and to '' otherwise. The mocked `postVideo` plays the events of a course on fake
 * timers. One toast is expected where the failure is told here, none after a success or a refusal.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { toast } from '@/kit/overlays'
import { postVideo, stopUpload, type UploadEvent } from '../videoUploader'
import { uploadVideo } from './uploadVideo'

vi.mock('@/kit/overlays')
vi.mock('../videoUploader')

beforeEach(() => {
  vi.useFakeTimers()
  vi.mocked(toast).mockClear()
})

const video = { title: '放风筝', name: 'a.mp4', video_path: '/a.mp4', category: 0 }
const progress: UploadEvent = { event: 'progress', upSize: 1, totalSize: 9 }

interface Course {
  hasBegun?: boolean
  events?: UploadEvent[]
  /** Seconds between the events */
  pause?: number
  id?: string
  isToldHere?: boolean
}

test.each<[string, Course]>([
  ['succeeds', { events: [progress, { event: 'success' }], id: 'v1' }],
  ['fails', { events: [progress, { event: 'fail' }], isToldHere: true }],
  ['falls silent on its way', { events: [progress], isToldHere: true }],
  ['wakes up too late', { events: [progress, progress], pause: 40, isToldHere: true }],
  ['never reports', { isToldHere: true }],
  ['was refused, which the user knows', { hasBegun: false }],
])('ends when the upload %s', async (_, { hasBegun = true, events = [], pause = 20, id = '', isToldHere = false }) => {
  let isRunning = true
  // Once stopped, the pretended upload sends no further events.
  vi.mocked(stopUpload).mockImplementation(() => {
    isRunning = false
  })
  vi.mocked(postVideo).mockImplementation(async (_, listener) => {
    for (const [index, event] of events.entries())
      setTimeout(() => isRunning && listener(event, 'v1'), index * pause * 1000)
    return hasBegun
  })
  const upload = uploadVideo(video)
  // The timers must run before the result is awaited, or the fake clock would stand still.
  await vi.runAllTimersAsync()
  expect(await upload).toBe(id)
  expect(toast).toHaveBeenCalledTimes(isToldHere ? 1 : 0)
})

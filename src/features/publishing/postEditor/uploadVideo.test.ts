import { beforeEach, expect, test, vi } from 'vitest'
import { toast } from '@/kit/overlays'
import { postVideo, type UploadEvent } from '../videoUploader'
import { uploadVideo } from './uploadVideo'

vi.mock('@/kit/overlays')
vi.mock('../videoUploader')

beforeEach(() => {
  vi.useFakeTimers()
  vi.mocked(toast).mockClear()
})

const video = { title: '放风筝', name: 'a.mp4', video_path: '/a.mp4', category: 0 }
const progress: UploadEvent = { event: 'progress', upSize: 1, totalSize: 9 }

test.each<[string, { hasBegun?: boolean; events?: UploadEvent[]; id?: string; isToldHere?: boolean }]>([
  ['succeeds', { events: [progress, { event: 'success' }], id: 'v1' }],
  ['fails', { events: [progress, { event: 'fail' }], isToldHere: true }],
  ['falls silent on its way', { events: [progress], isToldHere: true }],
  ['never reports', { isToldHere: true }],
  ['was refused, which the user knows', { hasBegun: false }],
])('ends when the upload %s', async (_, { hasBegun = true, events = [], id = '', isToldHere = false }) => {
  vi.mocked(postVideo).mockImplementation(async (_, listener) => {
    for (const [index, event] of events.entries()) setTimeout(() => listener(event, 'v1'), index * 20_000)
    return hasBegun
  })
  const upload = uploadVideo(video)
  await vi.runAllTimersAsync()
  expect(await upload).toBe(id)
  expect(toast).toHaveBeenCalledTimes(isToldHere ? 1 : 0)
})

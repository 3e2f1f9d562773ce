/*
 * Plays the native module and the server for the film page and checks what ends up in the shared
 * draft. A picked video is handed over through the temporary config; upload events and frames are
 * then fed into callbacks found among the recorded native messages. Time is faked, so each step is
 * followed by a pass that lets pending promises run. The tests mix the order of these replies,
 * since answers for a replaced video can arrive late.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { EditorType } from '@/core/content/writing/editorType'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { services } from '@/core/start/services'
import { editorMgr } from '@/features/publishing'
import { upload } from '@/kit/io/http'
import { usePage } from '@/kit/pages'
import type { Page } from '@/kit/pages/page'
import { sendNativeMessage } from '@/kit/phone/native'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useFilm } from './useFilm'

vi.mock('@/kit/phone/native')
// The module's other exports stay real; upload alone is replaced.
vi.mock('@/kit/io/http', async (original) => ({ ...(await original<object>()), upload: vi.fn() }))
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

/**
 * One draft serves all the tests, so beforeEach has to clear it.
 */
const draft = editorMgr.getEditor(EditorType.Video)
const messages = (name: string) => vi.mocked(sendNativeMessage).mock.calls.filter(([sent]) => sent === name)
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

/** The native module answers one of the messages of that name, by default the latest. */
function answer(name: string, content: unknown, place = -1) {
  // The third argument of a native message is its reply callback. Without such a message nothing
  // is delivered, and no error tells of it.
  messages(name).at(place)?.[2]?.(JSON.stringify(content))
  return pass()
}
const report = (event: object) => answer('set_up_video_listener', event)
const giveFrames = (frames: string[], place?: number) => answer('get_video_covers', frames, place)

/**
 * An empty name commits '', which stands for coming back without a choice.
 */
const pick = (name: string) =>
  commitTemporaryConfig(
    'selectVideoInfo',
    name ? { id: 1, title: name, displayName: name, data: `/${name}.mp4`, duration: 1 } : '',
  )

let shown: Page | undefined

async function open(answers: Answers = {}) {
  const server = fakeServer({ createUploadVideo: ({ title }) => ({ VideoId: `id-${title}` }), ...answers })
  // The video must be committed before the page is set up and loaded.
  pick('a')
  const { film, page } = useOnPage(() => ({ film: useFilm(draft), page: usePage() }))
  shown = page
  page.load()
  await pass()
  async function changeTo(name: string) {
    film.onChangeVideo()
    page.hide()
    await pass()
    pick(name)
    page.show()
    return pass()
  }
  return { film, server, changeTo }
}

beforeEach(() => {
  // Hides the previous test's page before the recorded calls are cleared, so that nothing it sends
  // on hiding is counted in the next test.
  shown?.hide()
  vi.useFakeTimers()
  vi.clearAllMocks()
  services.videoUpload.init()
  actAs()
  draft.clear()
  vi.mocked(upload).mockImplementation(async ({ path }) => ({
    statusCode: path.includes('bad') ? 500 : 200,
    data: JSON.stringify([path.replace('file://', 'up/')]),
  }))
})

it('never leaves the id or the cover of an earlier video in the draft', async () => {
  Object.assign(draft, { videoId: 'old', cover: 'old' })
  const { film, changeTo } = await open()
  expect(draft).toMatchObject({ videoId: '', cover: '' })
  await report({ event: 'progress', upSize: '379', totalSize: 1000 })
  // 379 of 1000 is 37.9 percent, cut to 37; the size may come as text.
  expect(film.upload.progress).toBe(37)
  await report({ event: 'success' })
  await giveFrames(['a1', 'bad', 'a3'])
  // The frame whose upload failed is left out, so place 1 is a3.
  film.frames.onSelectCover(1)
  await changeTo('')
  // Coming back without a new video keeps the id and the cover.
  expect(draft).toMatchObject({ videoId: 'id-a', cover: 'up/a3' })

  await changeTo('b')
  expect(draft).toMatchObject({ videoId: '', cover: '' })
  await changeTo('c')
  await giveFrames(['c1', 'c2'])
  // The second latest request belongs to b, which c has replaced, so its late frames must change
  // nothing.
  await giveFrames(['b1', 'b2'], -2)
  await report({ event: 'success' })
  expect(film.frames.frameList).toEqual(['up/c1', 'up/c2'])
  // The chosen place 1 carries over to the new video, hence c2; d below has a single frame, so its
  // first is taken.
  expect(draft).toMatchObject({ videoId: 'id-c', cover: 'up/c2' })

  await changeTo('d')
  await giveFrames(['d1'])
  expect(draft.cover).toBe('up/d1')
})

it('does not upload a video that was replaced while it waited for its credentials', async () => {
  const slow = pending<{ VideoId: string }>()
  const { changeTo } = await open({
    createUploadVideo: ({ title }) => (title === 'a' ? slow.answer() : { VideoId: 'id-b' }),
  })
  await changeTo('b')
  slow.resolve({ VideoId: 'id-a' })
  await pass()
  await report({ event: 'success' })
  // The one upload is that of b: the credentials of a came after it was replaced.
  expect(messages('upload_video')).toHaveLength(1)
  expect(draft.videoId).toBe('id-b')
})

it.each([
  ['refused', refusal(4)],
  ['lost', offline],
])('fails at once on %s credentials, and times a new start by itself', async (_, createUploadVideo) => {
  const { film, server } = await open({ createUploadVideo })
  // These 20 seconds expose a timer left from the first start: with a limit of 30 it would go off
  // 10 seconds into the new one, before the check at 29.
  await pass(20_000)
  expect(film.upload).toMatchObject({ progressState: 'fail', showUploadAgain: true })

  server.answer({ createUploadVideo: { VideoId: 'id-a' } })
  void film.onUploadAgain()
  await pass(29_000)
  expect(film.upload).toMatchObject({ progressState: 'uping', showUploadAgain: false })
  await pass(1000)
  // A slow upload offers another try after 30 seconds, and success withdraws it.
  expect(film.upload.showUploadAgain).toBe(true)
  await report({ event: 'success' })
  expect(film.upload).toMatchObject({ progressState: 'success', showUploadAgain: false })
})

it('keeps video and cover of an edited thread until a frame is chosen', async () => {
  Object.assign(draft, { isEdit: true, videoId: 'v', cover: 'own' })
  const { film } = await open({ getVideoUrl: { play_url: ['http://film'] } })
  await giveFrames(['f1', 'f2'])
  expect(film.currVideoUrl).toBe('http://film')
  expect(messages('upload_video')).toEqual([])
  // New frames alone don't replace the cover of an edited thread, unlike that of a new video;
  // choosing one does.
  expect(draft).toMatchObject({ videoId: 'v', cover: 'own' })
  film.frames.onSelectCover(0)
  expect(draft.cover).toBe('up/f1')
})

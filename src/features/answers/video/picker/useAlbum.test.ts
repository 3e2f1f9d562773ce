/*
 * Drives the album through page shows, with the native bridge replaced by a mock. Each show makes
 * the album ask for the videos again, and the mock replies with the list that the test hands over.
 * Late thumbnails arrive as events instead, apart from any show.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { currentLoading } from '@/kit/overlays/notices'
import { usePage } from '@/kit/pages'
import { addVideos, sendNativeMessage } from '@/kit/phone/native'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { toastText } from '@/testing/user'
import { getDuration } from './duration'
import { useAlbum } from './useAlbum'

vi.mock('@/kit/phone/native')

const videos = (...names: string[]) => names.map((data, id) => ({ id, data }))

function open() {
  fakeServer()
  const { album, page } = useOnPage(() => ({ album: useAlbum(), page: usePage() }))
  page.isLoaded = true
  async function showWith(list: unknown) {
    // The reply is JSON text, as the album parses what it gets.
    vi.mocked(sendNativeMessage).mockImplementation((_name, _limits, reply) => reply?.(JSON.stringify(list)))
    // Hiding first makes the next call a new show; advancing by 0 lets the pending promises
    // settle.
    page.hide()
    page.show()
    await vi.advanceTimersByTimeAsync(0)
  }
  return { album, showWith }
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.resetAllMocks()
})

it('lists what can be played, takes late thumbnails, and keeps the choice while it is there', async () => {
  const { album, showWith } = open()
  // The ending is matched whole and in any case: b.OGG drops out, e.rmvb stays although it begins
  // like rm.
  const all = videos('clip.mp4', 'b.OGG', 'c.swf', 'd.rm', 'e.rmvb', 'noext')
  await showWith(all)
  expect(album.videoList.map(({ data }) => data)).toEqual(['clip.mp4', 'e.rmvb', 'noext'])

  album.currVeioIndex = 1
  await showWith(all)
  // The id comes as text while the list holds the number 4; both are compared as strings.
  sendEvent(eEventType.GET_VIDEO_LIST_COVER, JSON.stringify({ id: '4', data: 'e.rmvb', thumbnailData: 'e.jpg' }))
  expect(album.chosen?.thumbnailData).toBe('e.jpg')

  await showWith(videos('clip.mp4'))
  // Index 1 no longer exists in a list of one, so the choice falls back to 0.
  expect(album.chosen?.data).toBe('clip.mp4')
})

it('is empty after an answer that is no list, and asks for files by itself only once', async () => {
  const { album, showWith } = open()
  await showWith({ error: 1 })
  await showWith([])
  expect(album).toMatchObject({ videoLoaded: true, videoList: [] })
  expect(currentLoading.value).toBeUndefined()
  // The second show finds the list already loaded, so it opens no dialog.
  expect(addVideos).toHaveBeenCalledOnce()

  // Files were added, but the reloaded list is no longer than before, so the limits are told.
  vi.mocked(addVideos!).mockResolvedValue(1)
  await album.add()
  expect(toastText()).toBe('请选择3~300秒、500MB以内的视频')
})

it('writes a duration in minutes and whole seconds', () => {
  expect([9000, 75_500, 605_000].map(getDuration)).toEqual(['00:09', '01:15', '10:05'])
})

/*
 * Tests the choice of a screen shape and the life of the saved ads: showing one, downloading the
 * next ones and deleting the old files. Files and overlays are mocked and the server is a fake,
 * while storage is real, so the cache is checked by what 'adList' holds.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { download, removeFile, saveFile } from '@/kit/io/files'
import { writeStorage } from '@/kit/io/storage'
import { showAd } from '@/kit/overlays'
import { systemInfo } from '@/kit/phone/device'
import { fakeServer } from '@/testing/fakeServer'
import { getDpiType, startCacheAd } from './startupAd'

// With spy the real device functions still run, and a test can replace a single answer.
vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/io/files')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const cached = { pic_list: ['old1', 'old2'], url: '/old' }
/**
 * One ad with a picture for each of the three shapes: 'a' gives a0, a1 and a2, so an address tells
 * which shape was chosen.
 */
const pictures = (name: string) => [0, 1, 2].map((shape) => ({ url: `http://cdn/${name}${shape}` }))
const ads = (...names: string[]) => fakeServer({ bootAd: { pic_list: names.map(pictures), url: '/new' } })
const stored = () => JSON.parse(localStorage.getItem('adList') ?? 'null')

/**
 * Moves no time forward, but lets the promises that are already due run on.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  writeStorage('adList', cached)
  // startupAd.ts chains .catch on showAd and .then on removeFile, so both must return promises.
  vi.mocked(showAd).mockResolvedValue()
  vi.mocked(removeFile).mockResolvedValue()
  vi.mocked(saveFile).mockImplementation(async (path) => `saved ${path}`)
  vi.mocked(download).mockImplementation(async (path) => ({ statusCode: 200, path }))
})

// 2160 / 1080 is exactly 2, shape 1. A landscape 900 / 1440 is 0.625, below all the shapes, and
// falls to the lowest ratio.
it.each([
  [1080, 1920, 0],
  [1080, 2160, 1],
  [1080, 2340, 2],
  [1440, 900, 0],
])('a screen of %i by %i takes the pictures of shape %i', (screenWidth, screenHeight, shape) => {
  // The inner systemInfo() is evaluated before the replacement is set, so it still gives the real
  // values to copy.
  vi.mocked(systemInfo).mockReturnValueOnce({ ...systemInfo(), screenWidth, screenHeight })
  expect(getDpiType()).toBe(shape)
})

it('shows a signed-in user an ad of the last run, and nobody else', async () => {
  ads()
  startCacheAd(0, false)
  expect(showAd).not.toHaveBeenCalled()
  startCacheAd(0, true)
  // The ad is picked at random, so either saved picture is right.
  expect(showAd).toHaveBeenCalledExactlyOnceWith({ src: expect.stringMatching(/^old[12]$/), url: '/old' })
  await settle()
})

it('replaces the saved ads, and removes the old files only when a new one is there', async () => {
  ads('a', 'b', 'c')
  let finishSlow = (_: { statusCode: number; path: string }) => {}
  // Three downloads end differently: the first fails with 404, the second is held until finishSlow
  // is called, and the third never ends.
  vi.mocked(download)
    .mockResolvedValueOnce({ statusCode: 404, path: 'a' })
    .mockReturnValueOnce(
      new Promise((resolve) => {
        finishSlow = resolve
      }),
    )
    .mockReturnValueOnce(new Promise(() => {}))
  startCacheAd(2, false)
  await settle()
  expect(vi.mocked(download).mock.calls.flat()).toEqual(['http://cdn/a2', 'http://cdn/b2', 'http://cdn/c2'])
  // A failed download must leave both the cache and the old files as they were.
  expect(stored()).toEqual(cached)
  expect(removeFile).not.toHaveBeenCalled()
  finishSlow({ statusCode: 200, path: 'b' })
  await settle()
  // The second picture is saved without waiting for the third.
  expect(stored()).toEqual({ pic_list: ['saved b'], url: '/new' })
  expect(vi.mocked(removeFile).mock.calls.flat()).toEqual(cached.pic_list)
})

// Each text is valid JSON of the wrong shape, so it counts as no cache: nothing is shown and no
// old files are known, yet new ads are saved.
it.each(['{"pic_list":null}', '{"pic_list":"old","url":"/old"}', '{"pic_list":[1],"url":"/old"}'])(
  'replaces the stored ads %s without showing any',
  async (adList) => {
    localStorage.setItem('adList', adList)
    ads('a')
    startCacheAd(0, true)
    await settle()
    expect(showAd).not.toHaveBeenCalled()
    expect(stored()).toEqual({ pic_list: ['saved http://cdn/a0'], url: '/new' })
  },
)

it('forgets the ads when the server has none', async () => {
  ads()
  startCacheAd(0, false)
  await settle()
  expect(stored()).toBeNull()
  expect(vi.mocked(removeFile).mock.calls.flat()).toEqual(cached.pic_list)
})

/*
 * Checks that the configuration is requested only once the app source is known, shared by all
 * callers, and asked for again after a useless reply. Each test imports a new copy of the module
 * and runs on a fake clock, so that the pauses pass without real waiting.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'

/**
 * The mock factory first runs at the import in beforeEach, when this constant already exists.
 */
const request = vi.fn()
vi.mock('@/kit/io/http', () => ({ request }))
vi.mock('@/kit/pages', () => ({}))

const serverConfig = {
  url_api: 'https://api',
  url_upload: 'https://up',
  url_cdn: 'https://cdn',
  h5_root: 'https://web',
  json_version: '7',
  is_ios_review: '1',
}
const answer = (data: unknown, statusCode = 200) => ({ statusCode, header: {}, data })

let config: typeof import('./config')

beforeEach(async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  // The module keeps its loading promise and its app source, and a promise settles only once.
  // Without the reset, a later test would get the table of an earlier one.
  vi.resetModules()
  request.mockReset().mockResolvedValue(answer(serverConfig))
  config = await import('./config')
})
afterEach(() => vi.useRealTimers())

it('waits for the app source, asks once for all callers and fills the table', async () => {
  const callers = Promise.all([config.getAppConfig(), config.spliceDomainUrl('downloadImage', 'a.png')])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(request).not.toHaveBeenCalled()
  expect(config.getAppConfigSync().requestDomain).toBeUndefined()

  config.setAppSource(3)
  const [table, picture] = await callers
  expect(request.mock.calls).toEqual([[{ url: '/ver_check', data: { ver: '14.0.0.0_20200821_163708_3' } }]])
  expect(picture).toBe('https://cdn/a.png')
  expect(table).toMatchObject({
    requestDomain: 'https://api/',
    uploadAvatarDomain: 'https://up/header_file_upload',
    contentBaseUrl: 'https://cdn/cdn_edu/7/',
    defaultPartraitUrl: 'https://cdn/cdn_edu/7/image/portrait_default.png',
  })
  expect(config.getAppConfigSync()).toEqual(table)
  // Imported here because the reset also renews this module; a static import would give another
  // instance than the one config wrote to.
  const { userInfo } = await import('@/core/session/userInfo')
  expect(userInfo.isIosReview).toBe(true)
})

// The error status carries a complete configuration, so the status alone must cause the retry. The
// login page comes with 200 and fails for lack of url_api.
it.each([
  ['no connection', () => Promise.reject({ errMsg: 'offline' })],
  ['an error', async () => answer(serverConfig, 500)],
  ['the login page of a hotel', async () => answer('<html>')],
  ['something else', async () => answer({ error: 1 })],
])('asks again a second after %s', async (_, fail) => {
  request.mockImplementationOnce(fail)
  config.setAppSource(0)
  const table = config.getAppConfig()
  // At 999 ms the pause of 1000 ms still runs; one more millisecond brings the second request,
  // which gets the default good answer.
  await vi.advanceTimersByTimeAsync(999)
  expect(request).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(1)
  expect(request).toHaveBeenLastCalledWith({ url: '/ver_check', data: { ver: '14.0.0.0_20200821_163708' } })
  expect((await table).requestDomain).toBe('https://api/')
})

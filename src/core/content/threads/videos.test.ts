/*
 * Checks that postGetVideoUrl keeps apart an empty address list, which gives '', and a failed
 * request, which gives undefined, so a caller can tell waiting from failure.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { postGetVideoUrl } from './videos'

it.each([
  ['the first address', { play_url: ['a.mp4', 'b.mp4'] }, 'a.mp4'],
  ['nothing while it is being transcoded', { play_url: [] }, ''],
  ['nothing after a refusal', refusal(errorCode.ERR_TARGET_NOT_EXISTS), undefined],
  ['nothing without a connection', offline, undefined],
])('a video plays from %s', async (_, getVideoUrl, address) => {
  fakeServer({ getVideoUrl })
  expect(await postGetVideoUrl({ video_id: 'v1' })).toBe(address)
})

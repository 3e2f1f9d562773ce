/*
 * Walks one video through upload, publishing and the wait until it can be played, with the clock
 * under the test's control.
 */
import { expect, it, vi } from 'vitest'
import { STATUS_TRANSCODING } from '../../src/core/content/enums.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { server } from '../frame/server.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

it('lets its uploader publish a video once it has arrived, and marks its thread until it can be played', async () => {
  // Faking Date alone leaves real timers to the server and its promises.
  vi.useFakeTimers({ toFake: ['Date'] })
  const token = await signIn(PARENT)
  const { body: upload } = await send('createUploadVideo', { title: '共读', file_name: 'a.mp4' }, token)
  const place = { category: -1, circle: 'c103', lower_age: 0, upper_age: 18 }
  const video = { ...place, title: '睡前一起读书', cover: 'a.jpg', video_id: upload.VideoId }
  const publish = (as = token) => send('postVideoThread', { ...video, tag_area: ['0', '0'] }, as)
  expect((await publish()).retcode).toBe(errorCode.ERR_TARGET_NOT_EXISTS)

  // Four bytes, then ftyp: the beginning by which the upload is taken for an MP4.
  const file = { method: 'POST', headers: { Authorization: upload.UploadAuth }, body: '0000ftypisom' }
  await server.request(upload.UploadAddress, file)
  expect((await publish(await signIn('13800000003'))).retcode).toBe(errorCode.ERR_NOT_MY_THING)
  const { threadId } = (await publish()).body
  const status = async () => (await send('viewThread', { threadId })).body.status
  expect(await status()).toBe(STATUS_TRANSCODING)
  // Exactly the 5000 ms of transcoding: at the moment playableAt is reached, the video no longer
  // counts as transcoding.
  vi.advanceTimersByTime(5000)
  expect(await status()).toBeUndefined()
})

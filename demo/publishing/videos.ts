/*
 * Takes uploaded videos and plays them back, along with the seeded films that it reads from disk.
 * A command first makes an entry with an id and a key; the POST to its address fills the entry
 * with the bytes and clears the key; from then on playableAt decides when getVideoUrl hands out
 * the address. The entries are shared with videoStore, where hasArrived reads the empty key as the
 * sign of arrival.
 */
import { randomBytes } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { type Context, Hono } from 'hono'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { blocksOf } from '../reading/blocks.ts'
import { threads } from '../reading/threads.ts'
import { isSeeded, isTranscoding, uploads } from './videoStore.ts'
import { moderate, WRITER } from './writing.ts'

const ADDRESS = '/demo/video'
const UPLOADS = '/upload/video'
const LARGEST = 500 * 1024 * 1024
const TRANSCODING = 5000
const HOUR_MS = 3_600_000

/** How the files begin, or go on after four bytes, in hexadecimal digits. */
const KINDS = { 'video/webm': /^1a45dfa3/, 'video/mp4': /^.{8}66747970/ }

for (const name of ['createUploadVideo', 'createUploadVideoWorkflow'] as const) {
  on(name, { ...WRITER, takes: { title: text, file_name: text } }, ({ data, user }) => {
    moderate(data.title)
    const [VideoId, UploadAuth] = [randomBytes(8).toString('hex'), randomBytes(16).toString('hex')]
    const expiresAt = Date.now() + HOUR_MS
    // Infinity keeps the video unplayable until its file has come and a real time replaces it.
    uploads().set(VideoId, { by: user.uid, key: UploadAuth, expiresAt, playableAt: Number.POSITIVE_INFINITY })
    return { VideoId, UploadAuth, UploadAddress: `${UPLOADS}/${VideoId}` }
  })
}

/** Takes a video for the credentials that were made for it. */
export const videoUploads = new Hono().post('/:id', async (context) => {
  const upload = uploads().get(context.req.param('id'))
  // The test for a non-empty key comes first because a used entry has the key '', which an empty
  // header would otherwise equal.
  const isAllowed = upload?.key && upload.key === context.req.header('Authorization') && Date.now() < upload.expiresAt
  if (!isAllowed) return context.text('No permission', 403)
  const content = new Uint8Array(await context.req.arrayBuffer())
  const start = Buffer.from(content.subarray(0, 8)).toString('hex')
  // Eight bytes make 16 digits. A file that starts with 0000ftyp reads 3030303066747970, so the
  // MP4 pattern skips eight digits and finds ftyp.
  const [type] = Object.entries(KINDS).find(([, pattern]) => pattern.test(start)) ?? []
  // A refused file leaves the key in place, so the same credentials work again until they expire.
  if (!type || content.length > LARGEST) return context.text('Not a video of up to 500 MB', 415)
  Object.assign(upload, { key: '', type, content, playableAt: Date.now() + TRANSCODING })
  return context.text('')
})

/** An uploaded video plays some seconds later. */
on('getVideoUrl', { takes: { video_id: text } }, ({ data: { video_id } }) => {
  if (isSeeded(video_id)) return { play_url: [`${ADDRESS}/${video_id}.webm`] }
  if (!uploads().has(video_id)) fail(errorCode.ERR_TARGET_NOT_EXISTS)
  return { play_url: isTranscoding(video_id) ? [] : [`${ADDRESS}/${video_id}`] }
})

on('getVideoUrlInfo', { takes: { video_id: text } }, ({ data: { video_id } }) => {
  if (!isSeeded(video_id) && !uploads().has(video_id)) fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // The cover is not kept with the upload; it comes from the first thread that shows the video, as
  // its own video or inside its text.
  const cover = threads()
    .flatMap(blocksOf)
    .find(({ content }) => content === video_id)?.cover
  return { cover_url: cover ? `/cdn/${cover}` : '' }
})

/** Answers the part that a player asks for, so that one can go to any moment of the film. */
function play(context: Context, film: Uint8Array<ArrayBuffer>, type: string) {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' }
  const [range, start, end] = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('Range') ?? '') ?? []
  if (!range) return context.body(film, 200, headers)
  // A range counts both of its ends, slice leaves its end out: bytes=100-199 becomes slice(100,
  // 200), which is 100 bytes, and last is 199. An open end runs to the end of the film.
  const part = film.slice(Number(start), end ? Number(end) + 1 : undefined)
  // Derived from the part, since slice cuts off an end that lies beyond the film.
  const last = Number(start) + part.length - 1
  return context.body(part, 206, { ...headers, 'Content-Range': `bytes ${start}-${last}/${film.length}` })
}

export const videos = new Hono()
  .get('/:file{\\w+\\.webm}', async (context) => {
    const file = new URL(`./data/videos/${context.req.param('file')}`, import.meta.url)
    const film = await readFile(file).catch(() => undefined)
    return film ? play(context, new Uint8Array(film), 'video/webm') : context.notFound()
  })
  .get('/:id', (context) => {
    const { type = '', content } = uploads().get(context.req.param('id')) ?? {}
    return content ? play(context, content, type) : context.notFound()
  })

/*
 * Answers where a video and its cover lie, and serves the films from the data folder. The commands
 * fail for an id that no article has, while the route only looks for the file.
 */
import { readFile } from 'node:fs/promises'
import { Hono } from 'hono'
import { command } from '../src/core/command.ts'
import { errorCode } from '../src/core/errorCode.ts'
import { text } from './check.ts'
import { fail, on } from './commands.ts'
import { articles } from './data/articles.ts'

/**
 * Must be the path where the server mounts videos.
 */
const ADDRESS = '/demo/video'

const articleWith = (id: string) =>
  articles.find(({ more }) => more?.video_id === id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)

on(command.getVideoUrl, { takes: { video_id: text } }, ({ data }) => {
  // Called only to fail for an unknown id.
  articleWith(data.video_id)
  return { play_url: [`${ADDRESS}/${data.video_id}.webm`] }
})

on(command.getVideoUrlInfo, { takes: { video_id: text } }, ({ data }) => ({
  cover_url: `/cdn/${articleWith(data.video_id).more?.cover}`,
}))

/**
 * The pattern allows no slash and no further dot, so a name can't lead out of the folder.
 */
export const videos = new Hono().get('/:file{\\w+\\.webm}', async (context) => {
  const file = new URL(`./data/videos/${context.req.param('file')}`, import.meta.url)
  const film = await readFile(file).catch(() => undefined)
  return film ? context.body(new Uint8Array(film), 200, { 'Content-Type': 'video/webm' }) : context.notFound()
})

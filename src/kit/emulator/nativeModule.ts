/*
 * Routes a message by its name to the function that plays it, which parses the JSON argument
 * itself. Answers come back through `reply`, while an upload reports its course as native events
 * instead.
 */
import type { NativeReply } from '../host'
import { standIn } from './standIn'
import { getVideoCovers, getVideoList, stopUpload, uploadVideo } from './videos'

const messages: Record<string, (argument: string, reply: NativeReply) => unknown> = {
  qq_share: (page, reply) => share('分享给 QQ 好友', page, reply),
  qzone_share: (page, reply) => share('分享到 QQ 空间', page, reply),
  get_video_list: (limits, reply) => getVideoList(JSON.parse(limits), reply),
  get_video_covers: (video, reply) => getVideoCovers(JSON.parse(video), reply),
  upload_video: (video) => uploadVideo(JSON.parse(video)),
  upload_video_stop: stopUpload,
}

/** Plays the native module for the messages that need more than a fixed answer. */
export function receive(name: string, argument: string, reply: NativeReply) {
  // An unknown name is ignored, and its `reply` is never called.
  messages[name]?.(argument, reply)
}

async function share(title: string, page: string, reply: NativeReply) {
  const { title: pageTitle, desc = '', url } = JSON.parse(page) as { title: string; desc?: string; url: string }
  // Leaves out an empty description, so the sheet shows no blank line.
  const lines = [pageTitle, desc, url].filter(Boolean)
  const choice = await standIn({ title, lines, choices: { shared: '已分享' } })
  // Here '' means success, unlike the '' of `standIn`, which means cancelled.
  reply(choice ? '' : 'cancelled')
}

/*
 * Answers the command for recommended threads with up to five others, in the order in which
 * threads() gives them. The thread itself and deleted ones are left out.
 */
import { newThreadType } from '../../src/core/content/enums.ts'
import { text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { existing, questionOf, type Thread, threadInfo, threads } from './threads.ts'

const RECOMMENDED = 5
const isVideo = ({ more }: Thread) => more?.type === newThreadType.VIDEO

/** Videos under a video, otherwise what is in the same channel */
on('cmdH5ThreadRecommendList', { takes: { thread_id: text } }, ({ data, user }) => {
  const thread = existing(data.thread_id)
  // An answer is placed by the channel of its question; a thread without a question uses its own.
  const { channel } = questionOf(thread) ?? thread
  const isLike = (other: Thread) => (isVideo(thread) ? isVideo(other) : other.channel === channel)
  const others = threads().filter((other) => other.id !== thread.id && !other.deleted && isLike(other))
  const list = others.slice(0, RECOMMENDED)
  return {
    info_list: list.map((other) => threadInfo(other, user)).map((info) => ({ ...info, answer_count: info.answers })),
  }
})

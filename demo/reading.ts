/*
 * Answers requests about diary books and about threads with their comments and recommendations,
 * and deletes a user's diaries and comments. Each handler looks its record up before it does
 * anything else. The two recommendation lists leave out the thread that is being read.
 */
import { command } from '../src/core/command.ts'
import { errorCode } from '../src/core/errorCode.ts'
import { newThreadType } from '../src/core/util/enums.ts'
import { text } from './check.ts'
import { fail, on } from './commands.ts'
import { diaryBooks } from './data/diaryBooks.ts'
import { parameters } from './data/parameters.ts'
import { entriesOf } from './diaries.ts'
import { floorById, floorReply, floorsOf } from './floors.ts'
import { authorInfo } from './social.ts'
import { existing, remove, type Thread, threadInfo, threads } from './threads.ts'
import { userById } from './users.ts'

on(command.dirayBookDetail, { takes: { book_id: text } }, ({ data }) => {
  const book = diaryBooks.find(({ id }) => id === data.book_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  const { by, title, app, cost, star } = book
  // The ! does no check at run time, so a new book needs a by that userById knows.
  return { title, author_info: authorInfo(userById(by)!), app_id: app.id, app_info: app, cost, star }
})

on(command.dirayDelete, { auth: 1, takes: { id: text } }, ({ data, user }) => {
  remove([existing(data.id)], user)
})

on(command.DeleteMyComment, { auth: 1, takes: { id: text } }, ({ data, user }) => {
  const floor = floorById(data.id)
  if (floor.by !== user.uid) fail(errorCode.ERR_INVALID_USER_DELETE)
  // The floor is marked rather than removed here, so readers have to look at deleted.
  floor.deleted = true
})

const THREAD = { thread_id: text }
const FLOORS_OF_A_VISITOR = parameters[2200]

on(command.cmdH5ThreadCommentList, { takes: THREAD }, ({ data, user }) => {
  const all = floorsOf(existing(data.thread_id))
  // total_num counts the floors before the cut, so it can be larger than the length of info_list.
  return {
    total_num: all.length,
    info_list: all.slice(0, FLOORS_OF_A_VISITOR).map((floor) => floorReply(floor, all, user)),
  }
})

const RECOMMENDED = 5
const isVideo = ({ more }: Thread) => more?.type === newThreadType.VIDEO

/** Videos under a video, otherwise what is in the same channel */
on(command.cmdH5ThreadRecommendList, { takes: THREAD }, ({ data, user }) => {
  const thread = existing(data.thread_id)
  // A video gets videos from whatever channel. The other kinds compare channels alone, so a video
  // of the same channel may stand among theirs.
  const isLike = (other: Thread) => (isVideo(thread) ? isVideo(other) : other.channel === thread.channel)
  const others = threads().filter((other) => other.id !== thread.id && !other.deleted && isLike(other))
  const list = others.slice(0, RECOMMENDED)
  return { info_list: list.map((other) => ({ ...threadInfo(other, user), answer_count: other.more?.answers })) }
})

on(command.cmdH5DiaryRecommendList, { takes: THREAD }, ({ data, user }) => {
  const { id, more } = existing(data.thread_id)
  // No cut to RECOMMENDED here, unlike the list above.
  const others = entriesOf(more?.diarybook_id ?? '').filter((other) => other.id !== id)
  return { info_list: others.map((entry) => threadInfo(entry, user)) }
})

import { eThreadSortType, newThreadType } from '../../src/core/content/enums.ts'
import { number, text, textOrNumber } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { feedFor, lastReplyOf, type Thread, threadInfo, threadList, threadsFor } from '../reading/threads.ts'

const RECOMMENDED = '0'
const NEWS = 1

export const newestFirst = (list: Thread[]) => list.toSorted((one, other) => other.timestamp - one.timestamp)

/** What its author has chosen in the editor holds over the seed. */
export const circleOf = ({ settings, circle }: Thread) =>
  settings?.circle_list ? settings.circle_list[0]?._id : circle

/** What the viewer sees in a circle or a partition, in the order of a value of eThreadSortType. */
export function threadsIn(category: string, viewer: User, sortType: number = eThreadSortType.default): Thread[] {
  const isInside = (thread: Thread) => category === circleOf(thread) || category === String(thread.channel)
  const list = newestFirst(category === RECOMMENDED ? feedFor(viewer) : threadsFor(viewer).filter(isInside))
  switch (sortType) {
    case eThreadSortType.newestReply:
      return list.sort((one, other) => lastReplyOf(other) - lastReplyOf(one))
    case eThreadSortType.questions:
      return list.filter(({ more }) => more?.type === newThreadType.ASK)
    case eThreadSortType.essence:
      return list.filter(({ good }) => good)
    default:
      return list
  }
}

/** The anchor counts the pages that were given, and goes on counting past the end. */
on('getViewInfoList', { takes: { category: textOrNumber, anchor: text, sort_type: number } }, ({ data, user }) => {
  const page = pageOf(threadsIn(String(data.category), user, data.sort_type), data.anchor)
  return {
    anchor: String(Number(data.anchor) + 1),
    info_list: page.entries.map((thread) => threadInfo(thread, user)),
    is_finish: Number(page.anchor === '0'),
  }
})

for (const name of ['getThreadsListByTag', 'getSchoolThreadsListByTag'] as const) {
  on(name, { takes: { tagId: number, anchor: text, info_type: number } }, ({ data, user }) => {
    const list = threadsFor(user)
      .filter(({ schools }) => schools?.includes(data.tagId))
      .filter(({ id }) => id.startsWith('f') === (data.info_type === NEWS))
    return threadList(newestFirst(list), data.anchor, user)
  })
}

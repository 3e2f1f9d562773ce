/*
 * Gathers what the top of a circle's page shows: its name and icon, the number of members, the
 * pinned threads and two counts. An unknown circle ends the command in `existingCircle`, before
 * any thread is read.
 */
import { eThreadSortType, newThreadType } from '../../src/core/content/enums.ts'
import { text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { existingCircle, isMember, memberCount } from './memberships.ts'
import { threadsIn } from './threadLists.ts'

on('circleTopInfo', { takes: { circle: text } }, ({ data, user }) => {
  const { _id, title, icon, app_id } = existingCircle(data.circle)
  // The threads are listed for the user who asks, so the pinned ones and the counts depend on that
  // user.
  const pinned = threadsIn(_id, user).filter((thread) => thread.pinned)
  return {
    title,
    icon,
    members: memberCount(_id),
    top_list: pinned.map(({ id, title, more }) => ({
      id,
      title,
      type: more?.type ?? newThreadType.DEFAULT,
      bookid: more?.diarybook_id ?? '',
    })),
    type: app_id ? 1 : 0,
    app_id,
    is_follow: Number(isMember(user.uid, _id)),
    count_ask: threadsIn(_id, user, eThreadSortType.questions).length,
    count_good: threadsIn(_id, user, eThreadSortType.essence).length,
  }
})

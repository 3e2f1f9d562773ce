/*
 * Keeps a list of notice boxes for each user, one per kind, with counts beside the notices
 * themselves. Reading, counting and adding all go through `noticesOf`, and adding changes its
 * boxes in place.
 */
import { eNewsType } from '../../src/core/user/enums.ts'
import { text } from '../../src/kit/check.ts'
import { userById } from '../account/users.ts'
import { now } from '../frame/clock.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'

interface NoticeBox {
  type: number
  /** Unread */
  num: number
  /**
   * May be higher than the length of `list`: some boxes start with a count and no notices.
   */
  total: number
  /** The newest first */
  list: object[]
}

/**
 * `content` is itself a JSON text, a list of parts, and not an object.
 */
const systemNotice = (words: string) => ({
  sub_type: 2,
  content: JSON.stringify([{ type: 't_0', content: words }]),
})
const welcome: NoticeBox = {
  type: eNewsType.systemNotice,
  num: 1,
  total: 1,
  list: [systemNotice('欢迎来到 Velmora，先去认识几位家长吧。')],
}

const boxes: Record<string, NoticeBox[]> = {
  10001: [
    { type: eNewsType.newReply, num: 2, total: 18, list: [] },
    { type: eNewsType.newFans, num: 1, total: 7, list: [] },
    { type: eNewsType.newLikes, num: 5, total: 241, list: [] },
    { type: eNewsType.collection, num: 0, total: 37, list: [] },
    {
      type: eNewsType.systemNotice,
      num: 1,
      total: 4,
      list: [systemNotice('您的帖子被推荐到首页，已有 386 位家长点赞。')],
    },
    { type: eNewsType.inviteAnswer, num: 1, total: 3, list: [{ invite_name: '糖糖妈不焦虑' }] },
    { type: eNewsType.order, num: 1, total: 9, list: [{ param1: 1 }] },
  ],
  10003: [
    { type: eNewsType.earnings, num: 3, total: 52, list: [{ type: 1, status: 1 }] },
    { type: eNewsType.distribution, num: 1, total: 6, list: [systemNotice('本月有 4 位家长通过您的分享下单。')] },
  ],
}

/**
 * Cloned because the seeds are shared: without it, a notice added for one newcomer would change
 * the `welcome` box of all. A user without seeded boxes gets the welcome only with a level above
 * zero.
 */
const noticesOf = keptByUser('notices', (uid) => structuredClone(boxes[uid] ?? (userById(uid)?.level ? [welcome] : [])))

/** `parame_list` holds the id of the notice's text, and then its parameters. */
export function leaveDistributionNotice(uid: string, parame_list: unknown[]) {
  const own = noticesOf(uid)
  const box = own.find(({ type }) => type === eNewsType.distribution) ?? {
    type: eNewsType.distribution,
    num: 0,
    total: 0,
    list: [],
  }
  // A box made just now isn't in the list yet. One that was found must not be added twice.
  if (!own.includes(box)) own.push(box)
  // Both counts rise together. The seeded box of 10003 goes from 1 unread of 6 to 2 of 7.
  box.num += 1
  box.total += 1
  box.list.unshift({ sub_type: 1, parame_list, timestamp: now() })
}

/** How many notices of a kind a user hasn't read; of all kinds without one. */
export const unread = (uid: string, type?: number) =>
  noticesOf(uid)
    .filter((box) => type === undefined || box.type === type)
    .reduce((sum, { num }) => sum + num, 0)

// Sends all boxes at once and leaves their unread counts as they are.
on('getNotify', { takes: { anchor: text } }, ({ user }) => ({ notify_list: noticesOf(user.uid) }))

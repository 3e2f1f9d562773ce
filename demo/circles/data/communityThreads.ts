/*
 * Turns the written posts of circles and schools into threads with ids, counts and times. The
 * numbers are worked out from a post's position, so the same `now` gives the same result.
 * Inserting a post shifts the ids and figures of those after it.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { HOUR } from '../../frame/clock.ts'
import { circles } from '../circles.ts'
import { circlePosts } from './circlePosts.ts'
import type { Post } from './post.ts'
import { schoolPosts } from './schoolPosts.ts'

const FIRST_NUMBER = 1401
const STARTING_SCHOOL = 11

const { ASK, DEFAULT, DIARY, FEED } = newThreadType
const LETTERS: Record<number, string> = { [ASK]: 'q', [DIARY]: 'd', [FEED]: 'f' }

/** With a `stride` above 1 the posts are older and lie further apart. */
const placed = (posts: Post[] = [], where: { channel: number; circle?: string; schools?: number[] }, stride = 1) =>
  posts.map((post, place) => ({ ...post, ...where, place: (place + stride - 1) * stride }))

/** The posts of the circles and schools, written over the days before `now` and answered since. */
export function communityThreads(now: number) {
  const posts = [
    ...circles.flatMap(({ _id, dist_id }) => placed(circlePosts[_id], { circle: _id, channel: Number(dist_id) })),
    ...Object.entries(schoolPosts).flatMap(([tag, list]) =>
      placed(list, { schools: [Number(tag)], channel: STARTING_SCHOOL }, Number(tag)),
    ),
  ]
  // The very first post is one hour old. Unless it is a question, it gets 2 comments, the last of
  // them half an hour ago.
  return posts.map(({ place, ...post }, index) => {
    const type = post.more?.type ?? DEFAULT
    const age = (place * 9 + 1 + (index % 7)) * HOUR + ((index * 1013) % HOUR)
    const comments = type === ASK ? 0 : 2 + ((index * 7) % 17)
    // The post's own fields override the id, likes and comments above them, but not the times
    // below.
    return {
      id: `${LETTERS[type] ?? 't'}${FIRST_NUMBER + index}`,
      likes: 8 + ((index * 37) % 150),
      comments,
      ...post,
      timestamp: now - age,
      lastReplyAt: now - (comments ? Math.round(age / (2 + ((index * 5) % 12))) : age),
      isOffFeed: true,
    }
  })
}

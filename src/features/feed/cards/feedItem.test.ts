/*
 * Runs bare entries through `toFeedItem` and compares what cards depend on: the pictures, the
 * summary of the blocks and the defaults for absent or odd values. Each case overrides just the
 * fields it is about.
 */
import { expect, it } from 'vitest'
import type { ThreadInfo, Thumbnail } from '@/core/content/records'
import { toFeedItem } from './feedItem'

const author_info = { uid: 'u1', name: '', portrait: '', badge: '', fans_num: 0, children: [] }
const entry = (more: Partial<ThreadInfo> = {}): ThreadInfo => ({
  threadId: 't345',
  title: '',
  thumbnails: [],
  author_info,
  timestamp: 0,
  source_type: -1,
  ...more,
})

const video: Thumbnail = { type: 'video', url: 'v' }
const image = (url: string): Thumbnail => ({ type: 'image', url })

// A string comes out as an image object. Videos are dropped just at the head of the list, so the
// one behind 'a' stays.
it.each<[string, Thumbnail[], Thumbnail[]]>([
  ['a picture, then a video', ['a', video], [image('a'), video]],
  ['a video, then a picture', [video, 'b'], [image('b')]],
  ['videos only', [video, video], []],
])('takes over %s', (_, thumbnails, pictures) => {
  expect(toFeedItem(entry({ thumbnails }), 0).thumbnails).toEqual(pictures)
})

it.each([
  ['blocks', '[{"type":"t_0","content":"<b>一</b>\\n二"},{"type":"p_0","content":"a.png"}]', '一 二'],
  ['what is no list', '{"type":"t_0"}', ''],
  ['broken JSON', '[{', ''],
  ['nothing', undefined, ''],
])('sums up %s', (_, content_html, content) => {
  expect(toFeedItem(entry({ content_html }), 0).content).toBe(content)
})

// The id starts with "s", which makes the entry an answer: the reward comes from `is_ask_reward`
// and `ask_reward_money`, and the 0 in `is_reward` is passed over.
it('reads numbers and flags as cards need them', () => {
  const more = { type: 0, star: '4.5', is_follow: 1, is_reward: 0, is_ask_reward: 1, ask_reward_money: 500 }
  expect(toFeedItem(entry({ threadId: 's1', ...more }), 12)).toMatchObject({
    vforkey: '12-s1',
    type: -1,
    star: 4.5,
    isFollow: true,
    comments: 0,
    is_reward: 1,
    reward_money: 500,
  })
})

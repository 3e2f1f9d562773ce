/*
 * Mounts the card with made-up entries and reads the result from the page by selector. The tests
 * cover the layout, the texts that depend on the entry's type and amounts, and what a click opens
 * and marks. Read marks live in module state and in storage, and beforeEach renews only the fake
 * server and the user, so tests that look for a mark use ids of their own.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { cacheExpire } from '@/core/base/cacheExpire'
import { newThreadType } from '@/core/content/enums'
import type { ThreadInfo } from '@/core/content/records'
import { noteEdit } from '@/core/content/threads/edits'
import { USER_AUTH } from '@/core/session/userAuth'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { threadEntry } from '@/testing/threads'
import { actAs } from '@/testing/user'
import KsCircleItem from './KsCircleItem.vue'

// Keeps the real module except for push, so a click navigates nowhere.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const { VIDEO, DIARY, ASK } = newThreadType

function show(id: string, entry: Partial<ThreadInfo> = {}, props = {}) {
  const { find } = showOnPage(KsCircleItem, { items: threadEntry(id, entry), ...props })
  // Strips all whitespace, so expected texts must be written without spaces.
  return { find, text: (selector: string) => find(selector)?.textContent?.replace(/\s+/g, '') }
}

beforeEach(() => {
  fakeServer()
  actAs()
})

// The text "null" counts as no picture. Four pictures are cut to three, and two beside a question
// or three on a video to one.
it.each<[Partial<ThreadInfo>, string, number]>([
  [{ thumbnails: ['null'] }, 'none', 0],
  [{ thumbnails: ['a.png', 'b.png'], type: ASK }, 'beside', 1],
  [{ thumbnails: ['a.png', 'b.png', 'c.png', 'd.png'] }, 'trio', 3],
  [{ thumbnails: ['a.png', 'b.png', 'c.png'], type: VIDEO }, 'film', 1],
])('lays out %j', (entry, layout, count) => {
  // A card with another layout gives undefined here, which fails even where the expected count is
  // 0.
  expect(show('t1', entry).find(`article.${layout}`)?.querySelectorAll('.pictures img').length).toBe(count)
})

it('follows an edit by the user', async () => {
  const { find, text } = show('t77', { thumbnails: ['a.png'] })
  noteEdit('t77', { title: '新标题', content_html: '[{"type":"t_0","content":"新的"}]', thumbnails: [] })
  await nextTick()
  expect([text('h2'), text('.body p'), find('.pictures')]).toEqual(['新标题', '新的', null])
})

// The reward is given in hundredths and its fraction is cut off: 1250 shows as 12.
it('shows a question with its reward and its answers, and without a like', () => {
  const { find, text } = show('q1', { type: ASK, good: 1, recommend: 1, reward_money: 1250, answers: 7, comments: 2 })
  expect([text('h2'), text('.replies'), find('.like')]).toEqual(['精华推荐[悬赏￥12]q1', '7', null])
})

// A cost or star of 0 counts as not given, which leaves the bare name. The cost is cut, not
// rounded: 29950 shows as 299, not 300.
it('tells of an app only what the author has given', () => {
  expect(show('d1', { app_name: '口算', cost: 0, star: 0 }).find('.app')?.textContent?.trim()).toBe('口算')
  expect(show('d1', { app_name: '口算', cost: 29950, star: 7 }).text('.cost')).toBe('花费:￥299')
})

it('shows the time of the newest reply only where it is asked to', () => {
  // In seconds: the first falls in 2001, the second in 2017.
  const times = { timestamp: 1_000_000_000, last_reply_ts: 1_500_000_000 }
  expect(show('t1', times).text('.time')).toContain('2001')
  expect(show('t1', times, { showsLastReply: true }).text('.time')).toContain('2017')
})

// An entry without a type opens like a plain thread, and its counts of comments and likes travel
// in the address.
it.each([
  ['t2', VIDEO, /^\/community\/video\/video-details\?id=t2$/],
  ['d2', DIARY, /news\?id=d2&bid=d20&is_desc=1&form=diary$/],
  ['q2', ASK, /question-detail\?questionId=q2&category=0&isOther=1&lastPageRoute=/],
  ['t3', undefined, /news\?id=t3&category=0&comments=3&likes=5$/],
])('opens %s on the page of its kind, and turns grey', async (id, type, address) => {
  const { find } = show(id, { type, diarybook_id: 'd20', comments: 3, likes: 5 })
  expect(find('.read')).toBeNull()
  find('.opener')?.click()
  expect(openedPages().at(-1)).toMatch(address)
  // The mark goes into a reactive set, so the card changes its class only with the next render.
  await nextTick()
  expect(find('.read')).not.toBeNull()
})

it("keeps a user's read marks over a launch, but not a visitor's", () => {
  show('t-user').find('.opener')?.click()
  actAs(USER_AUTH.VISTOR)
  show('t-visitor').find('.opener')?.click()
  // Without an id nothing is added. The visitor's mark, stored for 0 days, is gone afterwards,
  // while the user's, stored for 7, remains.
  cacheExpire('circleCache')
  expect(localStorage.getItem('circleCache')).toContain('t-user')
  expect(localStorage.getItem('circleCache')).not.toContain('t-visitor')

  // Written straight to storage, past markRead(), so the set of this run lacks the id and the card
  // can know it only from the cache.
  cacheExpire('circleCache', 't-earlier')
  expect(show('t-earlier').find('.read')).not.toBeNull()
})

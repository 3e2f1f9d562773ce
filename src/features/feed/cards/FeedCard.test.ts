/*
 * Mounts FeedCard on a detached element and reads what it renders: layout, marks before the title,
 * app price and score, author, read titles and likes. show() fills in the required props, so a
 * test states only what matters to it. The tests of reading and liking use article ids of their
 * own, so that what one has opened or liked doesn't colour another.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, h, nextTick, reactive } from 'vue'
import { articleClass, newThreadType } from '@/core/content/enums'
import { likeOperate } from '@/core/content/people/likes'
import type { Thumbnail } from '@/core/content/records'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import FeedCard from './FeedCard.vue'

// Only `push` is replaced, the rest of the module stays real. The mock is shared by the tests, so
// its calls are cleared before each one.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const { VIDEO, DIARY, ASK, answer, FEED } = newThreadType
const video: Thumbnail = { type: 'video', url: 'v.png' }
const authorInfo = { uid: 'friend', name: '乔乔妈', portrait: '', badge: '', fans_num: 0, children: [] }

function show(props: object) {
  const root = document.createElement('div')
  const required = { articleId: 't1', title: '标题', comments: 3, index: 0 }
  // The props are spread inside the render function, so a reactive object passed to show() renders
  // the card again when it changes.
  createApp(() => h(FeedCard, { ...required, authorInfo, content: '摘要', ...props })).mount(root)
  const find = (selector: string) => root.querySelector<HTMLElement>(selector)
  return { root, find, text: (selector: string) => find(selector)?.textContent?.trim() }
}

beforeEach(() => {
  fakeServer()
  actAs()
  vi.mocked(push).mockClear()
})

// `pictures` joins the layout class to the number of images drawn: two thumbnails give "beside 1",
// four give "trio 3". `title` is the class of the title's span, `summary` tells whether there is a
// paragraph, and `plays` counts the play icons.
it.each<[string, object, { pictures: string; title: string; summary: boolean; plays?: number }]>([
  ['no picture', {}, { pictures: 'none 0', title: 'three', summary: true }],
  ['one picture', { thumbnails: ['a.png'] }, { pictures: 'beside 1', title: 'three', summary: true }],
  ['two pictures', { thumbnails: ['a.png', 'b.png'] }, { pictures: 'beside 1', title: 'three', summary: true }],
  [
    'two pictures and a cover',
    { thumbnails: ['a.png', 'b.png'], cover: 'c.png' },
    { pictures: 'film 1', title: 'three', summary: true },
  ],
  [
    'four pictures, one of a video',
    { thumbnails: ['a.png', video, 'b.png', 'c.png'] },
    { pictures: 'trio 3', title: 'two', summary: false, plays: 1 },
  ],
  ['an answer', { type: answer }, { pictures: 'none 0', title: 'three', summary: false }],
  ['a collected answer', { type: answer, isCollect: true }, { pictures: 'none 0', title: 'three', summary: true }],
  ['a video without a cover', { type: VIDEO }, { pictures: 'film 1', title: 'three', summary: true, plays: 1 }],
  [
    'a question with pictures',
    { type: ASK, thumbnails: ['a.png', 'b.png', 'c.png'] },
    { pictures: 'none 0', title: 'three', summary: false },
  ],
])('lays out %s', (_, props, { pictures, title, summary, plays = 0 }) => {
  const { root, find } = show(props)
  // Without any of these classes the text begins with "undefined", and the row fails.
  const layout = ['none', 'beside', 'film', 'trio'].find((name) => find(`article.${name}`))
  expect(`${layout} ${root.querySelectorAll('.pictures img').length}`).toBe(pictures)
  expect(find('.opener > span')?.className).toBe(title)
  expect(Boolean(find('p'))).toBe(summary)
  expect(root.querySelectorAll('.ks-icon-play').length).toBe(plays)
})

// The reward of 2050 is in fen and reads ￥20: what is left below a whole yuan is cut off.
it.each([
  ['a diary', { type: DIARY }, '日记 标题'],
  ['a question', { type: ASK }, '提问 标题'],
  ['an answer to a question with a reward', { type: answer, reward_money: 2050 }, '悬赏￥20回答 标题'],
])('marks %s', (_, props, title) => {
  expect(show(props).text('h2')?.replace(/\s+/g, ' ')).toBe(title)
})

it('tells what an education app has cost, and its score once there is one', () => {
  // 6850 fen read ￥68, cut and not rounded. A `star` of 0 means no score yet, so no stars are
  // drawn.
  const { text, find } = show({ appName: '每日口算', appId: 'a1', cost: 6850, star: 0 })
  expect(text('.app')).toBe('每日口算￥68')
  expect(find('.app .stars')).toBeNull()
  find('.app')?.click()
  expect(push).toHaveBeenCalledExactlyOnceWith('/mall-sub-pack/online-education/online-education-detail', {
    appId: 'a1',
  })
  // `star` counts half stars: 8 gives a score of 4.0.
  expect(show({ appName: '每日口算', star: 8 }).find('.app .stars')?.style.getPropertyValue('--score')).toBe('4.0')
})

it.each([
  ['in a collection', { isCollect: true, type: FEED }, false],
  ['a question in a collection', { isCollect: true, type: ASK }, true],
  ['where the list hides it', { hideAuthorInfo: true }, false],
])('shows the author or not: %s', (_, props, isShown) => {
  expect(Boolean(show(props).find('header'))).toBe(isShown)
})

it('greys the titles of what was opened, in every list', async () => {
  const onTaptitle = vi.fn()
  const first = show({ articleId: 't5', index: 4, onTaptitle })
  // A second card of the same article, mounted on its own. It must turn grey by a tap on the
  // first, so the mark can't live inside one card.
  const other = show({ articleId: 't5' })
  first.find('.opener')?.click()
  await nextTick()
  expect(onTaptitle).toHaveBeenCalledExactlyOnceWith(4)
  expect(other.find('.read')).not.toBeNull()
  // isForceNew keeps the title fresh although t5 has just been opened.
  expect(show({ articleId: 't5', isForceNew: true }).find('.read')).toBeNull()
  expect(show({ articleId: 't6' }).find('.read')).toBeNull()
})

it('likes at once, in the class of the content, and takes it back', async () => {
  const server = fakeServer({ likeOperate: {} })
  const item = { id: 'f1', likes: 5 }
  const { find, text } = show({ type: FEED, item })
  const counts = []
  for (let tap = 0; tap < 2; tap++) {
    find('.like')?.click()
    // Vue renders after the tap, so the count is read one tick later, without waiting for the
    // server.
    await nextTick()
    counts.push(text('.like'))
  }
  expect(counts).toEqual(['6', '5'])
  // Both requests must have arrived before their data is compared: operateType 1 gives the like, 0
  // takes it back.
  await vi.waitFor(() => expect(server.arrived.length).toBe(2))
  expect(server.arrived.map(({ data }) => data)).toEqual([
    { type: 4, id: 'f1', operateType: 1 },
    { type: 4, id: 'f1', operateType: 0 },
  ])
  // The card shows its own count and leaves the caller's record as it was.
  expect(item.likes).toBe(5)
})

it('counts a like that was given elsewhere, and counts it once when the entry is loaded anew', async () => {
  fakeServer({ likeOperate: {} })
  const props = reactive({ item: { id: 't2', likes: 5, is_self_like: 0 } })
  const { find, text } = show(props)
  // Called directly, not through the card, which must still follow: 5 becomes 6.
  await likeOperate('t2', articleClass.thread, 1)
  expect([text('.like'), find('.like')?.getAttribute('aria-pressed')]).toEqual(['6', 'true'])
  // The new record already includes the user's like, so 9 must stay 9; adding the earlier like
  // again would give 10.
  props.item = { id: 't2', likes: 9, is_self_like: 1 }
  await nextTick()
  expect(text('.like')).toBe('9')
})

it('sends a visitor who likes to the login', () => {
  actAs(USER_AUTH.VISTOR)
  const { find, text } = show({ item: { id: 't3', likes: 5 } })
  find('.like')?.click()
  expect(push).toHaveBeenCalledWith('/pages/login/login', {})
  // The tap led only to the login, so nothing was added to the count.
  expect(text('.like')).toBe('5')
})

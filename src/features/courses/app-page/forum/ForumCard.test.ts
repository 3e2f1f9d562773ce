/*
 * Mounts the forum card with made-up entries and checks what it shows, how it takes up a later
 * edit, and what a tap on its like button does. Each entry starts from the same thread `t1` with a
 * one-block text, and a case overrides just the fields it is about.
 */
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { newThreadType } from '@/core/content/enums'
import type { ThreadInfo } from '@/core/content/records'
import { noteEdit } from '@/core/content/threads/edits'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { threadEntry } from '@/testing/threads'
import { actAs } from '@/testing/user'
import ForumCard from './ForumCard.vue'

// Replaces `push` alone and keeps the rest of the module real, so no case really leaves the page.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const { ASK, VIDEO } = newThreadType
const content_html = JSON.stringify([{ type: 't_0', content: '正文' }])
const THREE = ['a.png', 'b.png', 'c.png']

const show = (entry: Partial<ThreadInfo>, onOpen = () => {}) =>
  showOnPage(ForumCard, { entry: threadEntry('t1', { content_html, ...entry }), onOpen })

// White space is removed before the texts are compared. Two thumbnails give one picture and three
// give three, while a video shows one and a question none. A reward of 1250 reads ￥12.
it.each<[Partial<ThreadInfo>, string, number]>([
  [{ thumbnails: ['a.png', 'b.png'], recommend: 1, good: 1 }, '荐精t1正文', 1],
  [{ thumbnails: THREE }, 't1', 3],
  [{ thumbnails: THREE, type: VIDEO, video_id: 'v1', cover: 'd.png' }, 't1', 1],
  [{ thumbnails: THREE, type: ASK }, '问答t1', 0],
  [{ type: ASK, reward_money: 1250 }, '￥12t1', 0],
])('shows %j as "%s" with %i pictures', (entry, text, pictures) => {
  const body = show(entry).find('.body')
  expect([body?.textContent?.replace(/\s/g, ''), body?.querySelectorAll('img').length]).toEqual([text, pictures])
})

it('shows what its author has made of it, and still leads to no app', async () => {
  const { find } = show({ thumbnails: ['a.png'], threadId: 't9' })
  // The edit is noted after the card is mounted and finds it by the id `t9`. Its empty thumbnails
  // must take the pictures away, and its `app_id` must not bring out a button.
  noteEdit('t9', { title: '新标题', thumbnails: [], app_id: 'a1' })
  await nextTick()
  expect([find('h2')?.textContent?.trim(), find('.pictures'), find('button.time')]).toEqual(['新标题', null, null])
})

it.each([undefined, 'a1'])('counts a like at once, and its last line leads only to the app %s', async (app_id) => {
  fakeServer({ likeOperate: {} })
  actAs(undefined, `reader of ${app_id}`)
  const onOpen = vi.fn()
  // Opened pages add up over the cases, so the count taken before the tap tells which ones are
  // new.
  const before = openedPages().length
  const like = show({ likes: 7, app_id }, onOpen).find('.comments + button')
  like?.click()
  await nextTick()
  expect(like?.textContent).toContain('8')
  expect(openedPages().slice(before)).toEqual(app_id ? [expect.stringContaining('detail?appId=a1')] : [])
  // The tap on the like button must not also count as opening the card.
  expect(onOpen).not.toHaveBeenCalled()
})

/*
 * Checks which page an entry opens and with which parameters, for entries of an app's forum and
 * for recommendations. The addresses are compared as substrings, so the order of the parameters
 * counts, while the path before them is left open.
 */
import { expect, it, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { openedPages } from '@/testing/opened'
import { goRecommendArticleDetail, openForumEntry } from './openForumEntry'

// `push` is a mock here, so opening a page leaves just a record, whose last item each case reads.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

it.each([
  [newThreadType.DEFAULT, 'news?id=t1&category=40&index=4&comments=2&likes=7&from=shop&goodId=&formType=2'],
  [newThreadType.DIARY, 'news?id=t1&bid=d40&circle_id=c102&is_desc=1&form=diary&formType=2'],
  [newThreadType.ASK, 'question-detail?questionId=t1&lastPageRoute='],
])('opens an entry of kind %i', (type, address) => {
  openForumEntry({ threadId: 't1', type, diarybook_id: 'd40', comments: 2, likes: 7 }, 4, 'c102')
  expect(openedPages().at(-1)).toContain(address)
})

it('opens any entry with a video on the video page', () => {
  // The kind is a diary on purpose: the video id has to win over it.
  openForumEntry({ threadId: 't1', type: newThreadType.DIARY, video_id: 'v1' }, 4, 'c102')
  expect(openedPages().at(-1)).toContain('video-details?id=t1')
})

// No entry here has a video id, so the video page is reached by the kind alone. Unlike above, the
// addresses carry no `formType`.
it.each([
  [newThreadType.DEFAULT, 'news?id=t1&category=0&comments=2&likes=7'],
  [newThreadType.DIARY, 'news?id=t1&bid=d40&is_desc=1&form=diary'],
  [newThreadType.VIDEO, 'video-details?id=t1'],
  [newThreadType.ASK, 'question-detail?questionId=t1&category=0&isOther=1&lastPageRoute='],
])('opens a recommendation of kind %i', (type, address) => {
  goRecommendArticleDetail({ threadId: 't1', type, diarybook_id: 'd40', comments: 2, likes: 7 })
  expect(openedPages().at(-1)).toContain(address)
})

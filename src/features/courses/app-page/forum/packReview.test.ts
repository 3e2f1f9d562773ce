/*
 * Checks that a thread becomes a review card with plain text, and that the card can be changed
 * without touching the thread.
 */
import { expect, it } from 'vitest'
import { threadEntry } from '@/testing/threads'
import { packReview } from './packReview'

it('makes a review card of a thread, with its text in plain words', () => {
  const content_html = JSON.stringify([{ type: 't_0', content: '用了一个月' }])
  const thumbnails = ['a.png']
  const thread = threadEntry('t1', { content_html, thumbnails, ask_id: 'q1', cost: 1280 })
  const card = packReview(thread)
  expect(card).toMatchObject({ vforkey: 't1', content: '用了一个月', askId: 'q1', cost: 1280, anonymity: 0 })
  // Shortening the card's list shows that it is a copy; a shared array would lose the picture in
  // the thread as well.
  card.thumbnails.pop()
  expect(thread.thumbnails).toEqual(['a.png'])
})

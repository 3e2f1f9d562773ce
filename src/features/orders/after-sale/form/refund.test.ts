/*
 * Checks the sums of the refund form: which lines count, how much they allow and what a typed
 * amount becomes.
 */
import { expect, it } from 'vitest'
import { cappedAmount, fenAsked, limitOfLines, limitText, linesNamed } from './refund'

/**
 * Each line is worth 3000 + 500 = 3500 fen, with 250 of postage.
 */
const line = (id: number, store: string) => ({
  ...{ id, store, pic: '', title: '', num: 1 },
  ...{ refund_amount: 3000, refund_balance: 500, item_post_fee: 250 },
})
const items = [line(1, 'a'), line(1, 'b'), line(2, 'b')]

it('takes the lines that were ticked, and no other pairing of their ids', () => {
  expect(linesNamed(items, ['1', '2'], ['a', 'b'])).toEqual([items[0], items[2]])
  expect(linesNamed(items.slice(2), ['1'], ['a'])).toEqual([items[2]])
})

// Two lines with postage by line make 70 + 5 = 75 yuan. Postage by order counts only when all
// three are taken, so two lines add 0.
it.each([
  [1, 800, 1, 2, '最多￥75，含发货邮费￥5'],
  [1, 800, 2, 3, '最多￥113，含发货邮费￥8'],
  [1, 800, 0, 2, '最多￥70，含发货邮费￥0'],
  [1, 0, 1, 1, '最多￥35，不含发货邮费'],
  [0, 800, 1, 3, '最多￥105，不含发货邮费'],
  [1, 800, 7, 3, '最多￥105，不含发货邮费'],
] as const)(
  'with is_refund_fee %i, post_fee %i, post_type %i and %i lines',
  (is_refund_fee, post_fee, post_type, taken, text) => {
    const offer = { items, is_refund_fee, post_fee, post_type, phone: '' }
    expect(limitText(limitOfLines(offer, items.slice(0, taken)))).toBe(text)
  },
)

// The kept text must ask for the same fen as the typed one, so capping never changes the sum that
// is sent.
it.each([
  ['12.345', '12.345', 1235],
  ['35.00', '35.00', 3500],
  ['35.01', '35', 3500],
  ['', '', 0],
  ['1e2', '', 0],
])('leaves of the typed amount "%s" the text "%s", and asks for %i fen', (typed, kept, fen) => {
  const limit = { most: 3500, balance: 0 }
  expect(cappedAmount(typed, limit)).toBe(kept)
  expect([fenAsked(typed, limit), fenAsked(kept, limit)]).toEqual([fen, fen])
})

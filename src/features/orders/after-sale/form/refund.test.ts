import { expect, it } from 'vitest'
import { fenAsked, limitOfLines, limitText, linesNamed } from './refund'

const line = (id: number, store: string) => ({
  ...{ id, store, pic: '', title: '', num: 1 },
  ...{ refund_amount: 3000, refund_balance: 500, item_post_fee: 250 },
})
const items = [line(1, 'a'), line(1, 'b'), line(2, 'b')]

it('takes the lines that were ticked, and no other pairing of their ids', () => {
  expect(linesNamed(items, ['1', '2'], ['a', 'b'])).toEqual([items[0], items[2]])
  expect(linesNamed(items.slice(2), ['1'], ['a'])).toEqual([items[2]])
})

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

it.each([
  ['19.99', 1999],
  ['12.345', 1235],
  ['1.005', 100],
  ['50', 3500],
  ['', 0],
  ['.', 0],
  ['-3', 0],
])('asks for the typed amount "%s" as %i fen', (typed, fen) => {
  expect(fenAsked(typed, { most: 3500, balance: 0 })).toBe(fen)
})

/*
 * Checks the figures and marks of the my tab as plain values in, plain objects out, with nothing
 * mocked. In the expected marks 0 is a red dot, 1 is new and 2 a rise.
 */
import { expect, it } from 'vitest'
import { countMark, notifyMark, walletFigures } from './myMarks'

it('groups the thousands, and tells what came in', () => {
  // Amounts of money are in hundredths: 150 is 1.50.
  const wallet = { balance: 123456789, my_balance: 150, new_balance: 1, count_coupon: 3, my_coupon: 1, gold: 2460 }
  expect(walletFigures({ ...wallet, my_gold: 1200 })).toEqual({
    balance: { figure: '1,234,567.89', mark: { type: 2, text: '1.50' } },
    coupons: { figure: '3', mark: { type: 1 } },
    gold: { figure: '2,460', mark: { type: 2, text: '1,200' } },
  })
})

// A rise of 100 drops its zero decimals and reads 1, while the figure keeps 0.00. A rise of 0
// gives way to new_balance.
it.each([
  [{ my_balance: 100 }, { type: 2, text: '1' }],
  [{ my_balance: 0, new_balance: 1 }, { type: 1 }],
  [{ my_balance: 0, new_balance: 0 }, undefined],
])('marks the balance of %o', (news, mark) => {
  expect(walletFigures({ balance: 0, ...news }).balance).toEqual({ figure: '0.00', mark })
})

it('shows no figure that it does not know', () => {
  expect(Object.values(walletFigures({})).map(({ figure }) => figure)).toEqual(['--', '--', '--'])
})

it.each([
  [0, 99, undefined],
  [99, 99, '99'],
  [100, 99, '99+'],
  [1000, 999, '999+'],
])('counts %i up to %i', (count, most, text) => {
  expect(countMark(count, most)?.text).toBe(text)
})

it.each([
  ['the number of counted notices', { notifyNum: 3, newNotifyNum: 0 }, { type: 0, text: '3' }],
  ['a dot for counted and other ones', { notifyNum: 3, newNotifyNum: 2 }, { type: 0 }],
  ['"new" for others alone', { notifyNum: 0, newNotifyNum: 2 }, { type: 1 }],
  ['nothing without notices', { notifyNum: 0, newNotifyNum: 0 }, undefined],
])('marks the notices with %s', (_, notices, mark) => {
  // notify_count is 5 throughout, so the 3 must come from notifyNum.
  expect(notifyMark({ ...notices, prompts: { notify_count: 5 } })).toEqual(mark)
})

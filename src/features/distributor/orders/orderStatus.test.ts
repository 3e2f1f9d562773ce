/*
 * Checks the sentence that incomeHint builds from an order's status and shares, with amounts in
 * fen shown in yuan: 1250 reads 12.50. The rows cover the choice of creator and kind, and the
 * cases that give an empty text.
 */
import { expect, test } from 'vitest'
import { incomeHint } from './orderStatus'

const own = { income: 1250 }
/**
 * Reads as a post by default, since only a target_type of 12 makes a diary.
 */
const other = (type: number, user_name: string, target_type = 1) => ({ type, user_name, target_type, income: 5 })
const LINK = '您分享了商品链接，获得12.50元的分销收益'

test.each([
  ['one own share', 0, [own], [], LINK],
  ['other shares without a creator', 0, [own], [other(2, '甲')], LINK],
  [
    'the last creator, and the kind of the first share',
    1,
    [own, { income: 1 }],
    [other(2, '甲', 12), other(1, '乙'), other(1, '丙')],
    '您分享了“丙”创作的日记，“丙”获得了0.05元的创作收益，您获得了12.50元的分销收益',
  ],
  ['a post', 0, [own], [other(1, '乙')], expect.stringContaining('“乙”创作的贴子')],
  ['two own shares alone', 0, [own, own], [], ''],
  ['no own share', 0, [], [other(1, '乙')], ''],
  ['a refund', 4, [own], [], '买家已退款，分销收益为0'],
])('explains the income of an order with %s', (_, status, self, others, hint) => {
  expect(incomeHint({ status, income: { self, others } })).toEqual(hint)
})

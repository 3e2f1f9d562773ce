import { expect, test } from 'vitest'
import { commissionRows } from './commissionRows'

test.each<[[type: number, ...money: number[]][], string[]]>([
  [
    [
      [0, 500, 0],
      [1, 800, 0],
    ],
    ['常规推广奖励 ￥5~8 '],
  ],
  [
    [
      [0, 500, 0],
      [0, 600, 0],
      [1, 800, 5],
    ],
    ['常规推广奖励 ￥5~6 ￥0~0'],
  ],
  [[[1, 1250, 100]], ['常规推广奖励 ￥12.5 ￥1']],
  [
    [
      [0, 500, 0],
      [9, 100, 100],
    ],
    [],
  ],
  [
    [
      [3, 1000, 250],
      [2, 10, 0],
    ],
    ['完课奖励 ￥10 ￥2.5', '小课转大课奖励 10% '],
  ],
])('the awards %j read %j', (awards, rows) => {
  const shown = commissionRows(awards.map(([type, ...money_list]) => ({ type, money_list })))
  expect(shown.map(({ name, sales, bonus }) => `${name} ${sales} ${bonus}`)).toEqual(rows)
})

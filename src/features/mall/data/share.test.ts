/*
 * Checks that a share title names the former price only when it is above the current one, not when
 * equal.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { testGoods } from '@/testing/testGoods'
import { shareDataOf } from './share'

test.each([
  [9900, '【仅68.00元】绘本，原价99.00元'],
  [6800, '【68.00元】绘本'],
])('with the former price %i a share says %s', async (ori_price, title) => {
  fakeServer()
  expect(await shareDataOf(testGoods({ ori_price }), '')).toMatchObject({ title })
})

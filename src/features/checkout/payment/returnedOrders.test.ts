/*
 * Checks that returnedOrders reads joined, JSON and URL-encoded lists, and that one odd id or
 * broken JSON gives no orders.
 */
import { expect, test } from 'vitest'
import { returnedOrders } from './returnedOrders'

test.each([
  ['11-12', true, ['11', '12']],
  ['[11,"12"]', false, ['11', '12']],
  ['%5B%2211%22%5D', false, ['11']],
  [undefined, false, []],
  ['11', false, []],
  ['[11', false, []],
  ['["11&id=3"]', false, []],
])('reads %s', (orderIds, isJoined, ids) => {
  expect(returnedOrders(orderIds, isJoined)).toEqual(ids)
})

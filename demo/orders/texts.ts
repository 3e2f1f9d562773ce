/*
 * Holds the order text in which `{1}` is the coin count.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const orders: TextsOf<'orders'> = {
  get_gold: '本次购物获得{1}金币',
}

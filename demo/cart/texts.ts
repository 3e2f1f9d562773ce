/*
 * Holds the wording for an empty cart, under its text id.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const cart: TextsOf<'cart'> = {
  merchadise_empty: '这里还没有商品',
}

/*
 * Checks how command names become paths, including a lower-case start after "cmd", a run of
 * capitals kept as one word, and a name from the exception table.
 */
import { expect, it } from 'vitest'
import { command } from './command'

it.each([
  ['shopItemDetail', 'cmd_shop_item_detail'],
  ['cmdGetShopConfig', 'cmd_get_shop_config'],
  ['cmdbrowseShare', 'cmd_browse_share'],
  ['comment_thread', 'cmd_comment_thread'],
  ['cashOutSignContractREZ', 'cmd_cash_out_sign_contract_rez'],
  ['getCartItemList', 'cmd_cart_item_list'],
] as const)('%s has the path %s', (name, path) => {
  expect(command(name)).toBe(path)
})

const unlikeTheirNames: Partial<Record<string, string>> = {
  addCartItem: 'cmd_cart_item_add',
  checkIsDistrobitor: 'cmd_market_is_distributor',
  getCartItemList: 'cmd_cart_item_list',
  getShopItemDetailList: 'cmd_shop_item_detail_list',
}

/** The end of a command's address: shopItemDetail → cmd_shop_item_detail, cmdQueryVote → cmd_query_vote. */
export function command(name: string): string {
  const words = name.replace(/^cmd/, '').replace(/([a-z0-9])([A-Z])/g, '$1_$2')
  return unlikeTheirNames[name] ?? `cmd_${words.toLowerCase()}`
}

export const orders = {
  get_gold: '本次购物获得{1}金币',
}

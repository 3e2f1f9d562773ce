export const cart = {
  merchadise_empty: '这里还没有商品',
}

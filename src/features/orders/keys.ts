export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    orders: 'get_gold'
  }
}

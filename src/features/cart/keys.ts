export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    cart: 'merchadise_empty'
  }
}

/**
 * Adds three text ids to `TextIds`; the empty export makes this a module, so the declaration
 * extends the interface.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    search: 'other_search' | 'other_synthesis' | 'other_community'
  }
}

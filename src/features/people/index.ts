export type { Followable } from './follows/followUsers'
export { default as UserRow } from './follows/UserRow.vue'

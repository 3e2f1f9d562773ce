export { default as SchoolRow } from './list/SchoolRow.vue'
export type { SchoolBrief } from './records'

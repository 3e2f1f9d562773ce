export { default as FollowButton } from './follows/FollowButton.vue'
export { type Followable, keepFollowStates } from './follows/followUsers'
export { default as UserRow } from './follows/UserRow.vue'

export { default as AppCard } from './components/AppCard.vue'
export { loadOnlineApp } from './onlineApp'
export type { OnlineApp } from './records'

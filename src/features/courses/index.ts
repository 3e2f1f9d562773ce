export { default as AppCard } from './components/AppCard.vue'
export { loadOnlineApp, type OnlineApp } from './onlineApp'

export { HotSearchType } from './enums'
export { getRandomHotSearch } from './hotWords'

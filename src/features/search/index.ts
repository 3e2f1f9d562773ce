export { HotSearchType } from './enums'
export { getRandomHotSearch } from './hotWords'
export { useHotWord } from './useHotWord'

export { HotSearchType } from './enums'
export { useHotWord } from './useHotWord'

/*
 * Checks the collection and the follows, expecting 12 collected answers.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/collection': { cameFor: '十五分钟早餐', shows: '回答（12）' },
  '/mine/focus_fans': { query: 'isFocus=1&tabType=1', shows: '青禾里小学' },
})

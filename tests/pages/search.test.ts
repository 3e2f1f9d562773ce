/*
 * Checks the search limited to circle c107.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({ '/mine/search/search': { query: 'from=circle&circleId=c107', shows: '搜索圈内内容' } })

/*
 * Checks a single route under one account, expecting the text 未购买.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({ '/mine/conversion/conversion': { as: '13800000007', shows: '未购买' } })

/*
 * Checks another person's page as a visitor sees it.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({ '/mine/person': { query: 'pageType=other&uid=10001', as: 'visitor', shows: '篇主题贴' } })

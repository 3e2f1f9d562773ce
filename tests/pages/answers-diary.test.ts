/*
 * Checks three diary routes. The book is `book_id` in one query and `bookId` in another.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/community/diary-detail/diary-detail': { query: 'book_id=d50', shows: '共23篇日记' },
  '/community/keep-diary/keep-diary': { query: 'isEdit=1&bookId=d30', shows: '3岁~9岁' },
  '/community/keep-diary/select-course': { query: 'app_id=a1&id=2031', shows: '七天计算训练营' },
})

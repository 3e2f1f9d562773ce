/*
 * Builds an article and a book with harmless defaults for tests to import.
 */
import type { ArticleDetail } from '@/features/reading/records'

/** An article for tests */
export const testArticle = (more: Partial<ArticleDetail> = {}): ArticleDetail => ({
  title: '标题',
  contentHtml: '[{"type":"t_0","content":"正文"}]',
  timestamp: 1,
  category: 13,
  type: 0,
  author_info: { uid: 'u1', name: '', portrait: '', badge: '', fans_num: 0, children: [] },
  like_count: 5,
  collect_count: 5,
  comment_count: 5,
  is_like: 0,
  is_collect: 0,
  is_focus: 0,
  recommend: 0,
  thread_list: [],
  items: [],
  ...more,
})

/**
 * This is one shared object, not a factory like `testArticle`, so a test that changes it changes
 * it for whoever uses it later.
 */
export const testBook = {
  id: 'd9',
  title: '',
  author_info: testArticle().author_info,
  app_id: 'a1',
  app_info: { name: '', grade_final: 9 },
  cost: 100,
  star: 8,
}

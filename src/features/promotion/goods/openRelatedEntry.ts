import { goArticleDetail } from '@/core/content/threads/openThread'
import { ePromotionPage } from '@/features/mall'
import { push } from '@/kit/pages'
import type { RelatedEntry } from '../commands'

const REVIEW_CATEGORY = 40

/** Opens a review or a diary book that links the goods; `index` is its place in the list. */
export function openRelatedEntry(goodId: string, entry: RelatedEntry, index: number) {
  const { id, type, comment_num: comments, like_num: likes } = entry
  const come_from = 'extender'
  if (type !== ePromotionPage.article) void push('/community/diary-detail/diary-detail', { book_id: id, come_from })
  else goArticleDetail(id, { category: REVIEW_CATEGORY, index, comments, likes, from: 'shop', goodId, come_from })
}

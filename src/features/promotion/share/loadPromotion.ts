import { requestBody } from '@/core/client/requests'
import { getAnswerContentBreviary, readBlocks } from '@/core/content/blocks/contentText'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import {
  ePromotionPage,
  type ProductDetail,
  type PromotedPage,
  type Promotion,
  queryProductDetail,
} from '@/features/mall'
import type { RelatedEntry } from '../commands'

const PAGE_SIZE = 10
const SUMMARY_LENGTH = 64

/** A goods to share: on its own, by the page of a promotion record, or by one of its related entries. */
export interface ShareRequest {
  itemId: string
  pageId?: string
  /** An ePromotionPage; any other value stands for the goods. */
  pageType?: number
  /** The promotion record that is shared again */
  shareId?: string
  entry?: RelatedEntry
  /** These two are loaded unless the screen has them. */
  goods?: ProductDetail
  sharetype?: number
}

export const marketPromotionDetail = (item_id: string, anchor = '', keyword = '') =>
  requestBody('marketPromotionDetail', { item_id, keyword, anchor, page_size: PAGE_SIZE })

export const queryPromotedGoods = (id: string) => queryProductDetail(id, { is_view: 1 }, { showError: false })

function pageOfRecord({ itemId, pageId = '', pageType: type }: ShareRequest): PromotedPage | undefined {
  if (type !== ePromotionPage.article && type !== ePromotionPage.diary) return
  return {
    id: pageId,
    type,
    async loadArticle() {
      const article = await requestBody('cmdGetArticlePosterDetail', {
        item_id: itemId,
        page_type: type,
        page_id: pageId,
      })
      return article && type === ePromotionPage.diary ? { ...article, content: '' } : article
    },
  }
}

async function pageOfEntry(entry: RelatedEntry): Promise<PromotedPage> {
  const {
    id,
    type,
    title,
    content,
    author_info,
    pic_list: [first],
  } = entry
  const isDiary = type === ePromotionPage.diary
  const picture = typeof first === 'object' ? first.url : first
  const desc = isDiary
    ? await getTextById('look_at_study_diary')
    : getAnswerContentBreviary(readBlocks(content) ?? []).slice(0, SUMMARY_LENGTH)
  return {
    id,
    type,
    creatorUid: author_info.uid,
    texts: { title, desc, imageUrl: picture ? getUpImageFullUrl(picture) : await getImageRoute('icon_logo') },
    async loadArticle() {
      if (!isDiary) return { title, author_info, content }
      const book = await requestBody('diaryList', { anchor: '', book_id: id, page_size: PAGE_SIZE })
      return book && { title, author_info, content: book.list[0]?.content_html ?? '' }
    },
  }
}

type LoadedPromotion = Promotion & { sharetype: number }

/** All that the sheet needs; MISSING when the goods is gone, and nothing when it or its terms could not be loaded. */
export async function loadPromotion(request: ShareRequest): Promise<LoadedPromotion | typeof MISSING | undefined> {
  const { itemId, shareId, entry } = request
  const sharetype = request.sharetype ?? (await marketPromotionDetail(itemId))?.type
  if (sharetype === undefined) return
  const goods = request.goods ?? (await queryPromotedGoods(itemId))
  if (!goods || goods === MISSING) return goods
  return { goods, sharetype, shareId, page: entry ? await pageOfEntry(entry) : pageOfRecord(request) }
}

/*
 * Puts together what the lower part of the goods page shows: the block lists of the introduction
 * and the usage, and the tabs in their order. Both lists come from the same merging of two stored
 * texts, and the usage tab depends on that merged list having a block.
 */
import type { ValueOf } from '@/core/base/enumeration'
import { type ContentBlock, readBlocks } from '@/core/content/blocks/contentText'
import { eProductType } from '../enums'
import type { ProductDetail } from '../records'
import { isKnownType } from './buying/terms'
import type { Visit } from './visit'

/**
 * The numbers only identify a tab; the order on the page is that of the arrays which tabsOf
 * returns.
 */
export const eTabType = { Introduce: 0, Comment: 1, Review: 2, UsageMethod: 3, Detail: 4, Catalog: 5 } as const
export type TabType = ValueOf<typeof eTabType>

const { Introduce, Comment, Review, UsageMethod, Detail, Catalog } = eTabType

export const TAB_NAMES: Record<TabType, string> = {
  [Introduce]: '商品介绍',
  [Comment]: '评价',
  [Review]: '评测',
  [UsageMethod]: '使用方法',
  [Detail]: '详情',
  [Catalog]: '目录',
}

/** The blocks of a text, with those of another before the last one. What is no list of blocks counts as empty. */
function withInserted(main: string, inserted: string): ContentBlock[] {
  // With A, B as the main text and C, D inserted, the result is A, C, D, B. A single main block
  // ends up after the inserted ones, and an empty main text leaves just those.
  const blocks = readBlocks(main) ?? []
  return [...blocks.slice(0, -1), ...(readBlocks(inserted) ?? []), ...blocks.slice(-1)]
}

export const introductionOf = ({ content, detail }: ProductDetail) => withInserted(content, detail)

export const usageOf = ({ use_way, use_desc }: ProductDetail) => withInserted(use_way, use_desc)

interface Situation extends Pick<Visit, 'openFromShare' | 'source'> {
  isLimitBuy: boolean
  hasComments: boolean
}

export function tabsOf(goods: ProductDetail, { openFromShare, source, isLimitBuy, hasComments }: Situation): TabType[] {
  const when = (isShown: boolean, tab: TabType) => (isShown ? [tab] : [])
  if (!isKnownType(goods)) return [Introduce]
  if (goods.type === eProductType.Course) {
    if (openFromShare) return [Introduce]
    // An app_type of 1 takes the comments from a course, but the reviews from other goods.
    return [Detail, ...when(hasComments && goods.app_type !== 1, Comment), ...when(!isLimitBuy, Review), Catalog]
  }
  const own = [Introduce, ...when(usageOf(goods).length > 0, UsageMethod)]
  if (openFromShare || source) return own
  return [...own, ...when(hasComments, Comment), ...when(!isLimitBuy && goods.app_type !== 1, Review)]
}

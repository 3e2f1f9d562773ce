/*
 * Looks up an article type by the first letter of an id, and a Chinese label by the number of a
 * state; deleMyArticle chooses its request by that type.
 */
import type { ValueOf } from '@/core/base/enumeration'
import { ePageArticleType } from '../enums'

const TYPES: Record<string, ValueOf<typeof ePageArticleType>> = {
  t: ePageArticleType.ThreadArticle,
  f: ePageArticleType.FeedsArticle,
  d: ePageArticleType.Diary,
  q: ePageArticleType.Ask,
  s: ePageArticleType.Answer,
  c: ePageArticleType.ThreadComment,
}

/** The first letter of an id tells what it names. */
export const getArticleTypeById = (id: string) => TYPES[id.charAt(0)] ?? ePageArticleType.Default

const iPageArticleStateInfo: Record<number, string> = { 1: '待审核', 2: '已发布', 3: '未通过', 4: '已删除' }

/**
 * A state outside 1 to 4 gives ''.
 */
export const getPageArticleStateNameByType = (state: number) => iPageArticleStateInfo[state] ?? ''

/*
 * Checks which functions `contentFunctions` offers, and in which order. Each row changes a few
 * fields of one reportable and collectable thread by somebody else. Own content swaps reporting
 * and collecting for editing and deleting; without an id or a known type nothing is offered.
 */
import { expect, it } from 'vitest'
import { ePageArticleType } from '@/core/content/enums'
import { contentFunctions } from './moreFunctions'

const { Default, ThreadArticle, ThreadComment, Reviews } = ePageArticleType

const thread = {
  infoType: ThreadArticle,
  infoId: 't1',
  isOwn: false,
  isCollent: false,
  isNeedModify: true,
  isNeedCollect: true,
  isNeedReport: true,
}

it.each([
  ['举报 收藏', {}],
  ['举报 取消收藏', { isCollent: true }],
  ['举报', { isNeedCollect: false }],
  ['收藏', { isNeedReport: false }],
  ['举报', { infoType: ThreadComment, infoId: 'c1' }],
  ['举报', { infoType: Reviews }],
  ['编辑 删除', { isOwn: true }],
  ['删除', { isOwn: true, isNeedModify: false }],
  ['', { infoType: Default }],
  ['', { infoId: '' }],
])('offers "%s" for %o', (names, difference) => {
  const functions = contentFunctions({ ...thread, ...difference })
  expect(functions.map(({ name }) => name).join(' ')).toBe(names)
})

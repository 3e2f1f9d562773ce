/*
 * Checks how the texts of a goods are joined into one introduction, and which tabs show for a kind
 * of goods and a way of opening the page.
 */
import { expect, test } from 'vitest'
import { testGoods } from '@/testing/testGoods'
import { introductionOf, TAB_NAMES, tabsOf } from './sections'

/**
 * One block for each text. With texts of one letter, the expected order can be written as a plain
 * string and spread into letters below.
 */
const blocks = (...texts: string[]) => JSON.stringify(texts.map((content) => ({ type: 't_0', content })))

test.each([
  [blocks('A', 'B'), blocks('C', 'D'), 'ACDB'],
  ['[]', blocks('C'), 'C'],
  [blocks('A', 'B'), '{}', 'AB'],
  ['<p>', '', ''],
])('the content %s with the detail %s reads "%s"', (content, detail, read) => {
  expect(introductionOf(testGoods({ content, detail })).map((block) => block.content)).toEqual([...read])
})

test.each([
  [{}, {}, '商品介绍 使用方法 评价 评测'],
  [{ use_desc: '', app_type: 1 }, { hasComments: false }, '商品介绍'],
  [{}, { isLimitBuy: true }, '商品介绍 使用方法 评价'],
  [{ type: 3 }, { source: 'extend' }, '商品介绍 使用方法'],
  [{}, { openFromShare: true }, '商品介绍 使用方法'],
  [{ type: 1 }, { source: 'diary' }, '详情 评价 评测 目录'],
  [{ type: 1, app_type: 1 }, { isLimitBuy: true }, '详情 目录'],
  [{ type: 1 }, { openFromShare: true }, '商品介绍'],
  [{ type: 9 }, {}, '商品介绍'],
])('the goods %j, opened as %j, has the tabs %s', (goods, opened, names) => {
  // The defaults describe a plain visit with comments, and the usage text is filled, so each row
  // names only what takes a tab away or changes the kind.
  const situation = { openFromShare: false, source: '', isLimitBuy: false, hasComments: true, ...opened }
  const tabs = tabsOf(testGoods({ use_desc: blocks('A'), ...goods }), situation)
  expect(tabs.map((tab) => TAB_NAMES[tab]).join(' ')).toBe(names)
})

/*
 * Checks against a fake server which goods ids are asked for, and how an empty answer differs from
 * a refused one.
 */
import { expect, it } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { checkShopItems, goodsInText } from './relatedGoods'

it.each([
  ['睡前讲绘本，要有一盏台灯，再讲一本绘本', ['lamp', 'pillow', 'books']],
  ['今天下雨', undefined],
])('finds the goods in "%s", each once', async (text, ids) => {
  // 睡前 comes first and belongs to lamp and pillow, 绘本 adds books, and 台灯 finds lamp again, which
  // is dropped. Without a match no request goes out, hence undefined.
  const keywords = [
    { id: 'books', key_words: ['绘本'] },
    { id: 'lamp', key_words: ['台灯', '睡前'] },
    { id: 'pillow', key_words: ['睡前'] },
  ]
  const { sent } = fakeServer({ getShopKeyWordList: { list: keywords }, getShopGoodsListByIds: { list: [] } })
  await goodsInText(text)
  expect(sent('getShopGoodsListByIds')[0]?.id_list).toEqual(ids)
})

it('takes no goods for good of which the server tells nothing', async () => {
  const goods = [{ id: 'books' }, { item_id: 'lamp' }]
  const { sent, answer } = fakeServer({ getShopGoodsListByIds: { list: [] } })
  // An empty list still counts as an answer, so the same array comes back.
  expect(await checkShopItems(goods)).toBe(goods)
  expect(sent('getShopGoodsListByIds')).toEqual([{ id_list: ['books', 'lamp'] }])
  answer({ getShopGoodsListByIds: refusal(1) })
  expect(await checkShopItems(goods)).toEqual([])
})

/*
 * Checks which ids `goodsInText` asks the server for, and that it asks for none when no keyword
 * occurs.
 */
import { expect, it, vi } from 'vitest'
import { command } from '@/core/server/client'
import { fakeServer } from '@/testing/fakeServer'
import { goodsInText } from './relatedGoods'

vi.mock('@/kit/io/http')
vi.mock('@/core/server/errorText')

it.each([
  ['睡前讲绘本，要有一盏台灯，再讲一本绘本', ['lamp', 'pillow', 'books']],
  ['今天下雨', undefined],
])('finds the goods in "%s", each once', async (text, ids) => {
  // "睡前" yields lamp and pillow, "台灯" lamp again, "绘本" books; the repeats drop out and the order
  // of the text remains.
  const keywords = [
    { id: 'books', key_words: ['绘本'] },
    { id: 'lamp', key_words: ['台灯', '睡前'] },
    { id: 'pillow', key_words: ['睡前'] },
  ]
  const arrived = fakeServer({ [command.getShopKeyWordList]: () => ({ retcode: 0, body: { list: keywords } }) })
  await goodsInText(text)
  expect(arrived.find(([path]) => path === command.getShopGoodsListByIds)?.[2]).toEqual(ids && { id_list: ids })
})

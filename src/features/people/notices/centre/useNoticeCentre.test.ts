/*
 * Feeds the notice centre with made-up replies and checks its rows, its tiles and the preview
 * lines. The pages module is mocked, so opening a box leaves an address to compare.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs, toastText } from '@/testing/user'
import type { NewestNotice } from '../records'
import { previewOf } from './previews'
import { useNoticeCentre } from './useNoticeCentre'

vi.mock('@/kit/pages')

beforeEach(() => actAs())

it('lists the kinds that had a notice, the most unread first', async () => {
  // Type 9 has four unread notices but an empty list, so it gets no row. Type 5 leads with one
  // unread; 7 and 11 tie at 0 and keep the order of the table.
  const notify_list = [
    { type: 11, num: 0, list: [{ type: 1, status: 1 }] },
    { type: 9, num: 4, list: [] },
    { type: 7, num: 0, list: [{ param1: 1 }] },
    { type: 5, num: 1, list: [{ invite_name: '糖糖妈' }] },
  ]
  const server = fakeServer({ getNotify: { notify_list } })
  const { centre, rows } = useNoticeCentre()
  const lines = () => rows.value.map(({ title, preview }) => `${title} ${preview}`)
  await centre.refresh()
  expect(lines()).toEqual(['邀请回答 糖糖妈邀请您回答问题', '订单 商品已发货', '我的收益 有一笔新收益'])

  // This reply names type 5 alone, without a list. The row stays, now with the words for no
  // notice, and drops behind the orders as nothing in it is unread; the other two are carried
  // over.
  server.answer({ getNotify: { notify_list: [{ type: 5, num: 0 }] } })
  await centre.refresh()
  expect(lines()).toEqual(['订单 商品已发货', '邀请回答 暂无消息', '我的收益 有一笔新收益'])
})

it('opens the box of a tile unless it is known to be empty', async () => {
  fakeServer({ getNotify: { notify_list: [{ type: 3, num: 0, total: 0 }] } })
  const { centre, tiles } = useNoticeCentre()
  await centre.refresh()
  // The first tile, of type 3, has a total of 0 and only shows a toast. The second is missing from
  // the reply, so its total is unknown and its box opens.
  for (const tile of tiles.value.slice(0, 2)) tile.open()
  expect(toastText()).toBe('您还没有粉丝哦')
  expect(openedPages()).toEqual(['/mine/news-notify/news_box?tabType=1'])
})

it.each<[number, NewestNotice, string]>([
  [2, { sub_type: 1, parame_list: ['message_subscribe_wechatVIP'] }, '暂无消息'],
  [7, { param1: 4 }, ''],
  [8, { is_picture: 1, content: 'a.png' }, '{{图片}}'],
  [11, { type: 4, status: 1 }, '有一笔收益已到账'],
])('previews kind %i with %j', async (kind, notice, line) => {
  expect(await previewOf(kind, notice)).toBe(line)
})

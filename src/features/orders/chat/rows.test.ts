/*
 * Checks which messages become rows, which rows carry a time, and how a text is cut at its links.
 * The messages are built from tuples of seconds after a start, kind and staff flag, and their
 * place serves as id.
 */
import { expect, test } from 'vitest'
import { copiedPartOf, stretchesOf } from './links'
import type { ShopChatMessage } from './records'
import { rowsOf } from './rows'

/**
 * Local time, with months counted from 0: 3 March, 9:07.
 */
const START = new Date(2026, 2, 3, 9, 7).getTime() / 1000

const messagesOf = (...lines: [after: number, kind: number, is_edit: 0 | 1][]): ShopChatMessage[] =>
  lines.map(([after, is_picture, is_edit], place) => ({
    id: String(place),
    uid: '',
    content: '',
    is_picture,
    ts: START + after,
    is_revert: 0,
    is_edit,
  }))
const isStaffs = ({ is_edit }: ShopChatMessage) => is_edit === 1

test('a time stands above the first message and after a pause of five minutes', () => {
  // 299 is just under the pause of 300, and 599 - 299 just reaches it. The note at 1000 does not
  // move the last time, so 1001 is measured from 599.
  const rows = rowsOf(messagesOf([0, 0, 0], [299, 0, 1], [599, 0, 0], [1000, 2, 0], [1001, 4, 0]), isStaffs, true)
  expect(rows.map(({ time }) => time)).toEqual(['3月3日 9:7', '', '3月3日 9:16', '', '3月3日 9:23'])
})

test("a buyer sees no note, no card of the staff, and no staff's text of her own", () => {
  const rows = rowsOf(messagesOf([0, 2, 0], [1, 3, 0], [2, 4, 1], [3, 3, 1], [4, 5, 0]), isStaffs)
  expect(rows.map(({ message }) => message.id)).toEqual(['3', '4'])
})

test.each([
  ['<b>没有链接</b>', [], '<b>没有链接</b>'],
  ['见https://a.cn/x?y=1&z=2，谢谢', ['https://a.cn/x?y=1&z=2'], 'https://a.cn/x?y=1&z=2'],
  ['http://a.cn#top 或 http://b.cn:80', ['http://a.cn', 'http://b.cn'], 'http://b.cn'],
])('the links of %s', (text, links, copied) => {
  // A full-width comma, `#` and a `:` after the host are outside the link pattern, so each ends a
  // link.
  const stretches = stretchesOf(text)
  expect(stretches.filter(({ isLink }) => isLink).map(({ part }) => part)).toEqual(links)
  expect(stretches.map(({ part }) => part).join('')).toBe(text)
  expect(copiedPartOf(text)).toBe(copied)
})

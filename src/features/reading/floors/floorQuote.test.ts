/*
 * Checks when a quoted floor gets a short form, how that is worded, and where the name of the
 * author goes. Short forms are turned back into plain text for the comparison.
 */
import { expect, it } from 'vitest'
import { type ContentBlock, getAnswerContentBreviary } from '@/core/content/blocks/contentText'
import { quoteOf } from './floorQuote'

const text = (content: string): ContentBlock => ({ type: 't_0', content })
const picture: ContentBlock = { type: 'p_0', content: 'a.png' }
const video: ContentBlock = { type: 'edu-video', content: '7' }

function quote(content: string) {
  const rel = { content, floor: 3, author_info: { uid: '1', name: '小雨' }, is_block: 0, is_deleted: 0 }
  return quoteOf(rel)
}

const LONG = '长'.repeat(65)

// The first row reaches both limits without passing them: 61 characters and 3 line breaks make 64,
// so there is no short form. Five lines have 4 breaks, one too many. A list is shortened whatever
// its length, and a picture is named before a video.
it.each<[string, ContentBlock[], string]>([
  ['64 characters on 4 lines', [text(`${'长'.repeat(61)}\n\n\n`)], ''],
  ['65 characters', [text(LONG)], `${LONG.slice(0, 50)} ...`],
  ['5 lines', [text('一\n二\n三\n四\n五')], '一 二 三 四 五 ...'],
  ['a list', [{ type: 't_u', content: ['一', '二'] }], '一二 ...'],
  ['a text with a picture', [text('看'), picture, video], '看[图片] ...'],
  ['a text with a video', [text('看'), video], '看[视频] ...'],
  ['nothing but pictures', [text(''), picture, picture], '[查看图片]...'],
  ['nothing but a video', [video], '[查看视频]...'],
])('quotes %s', (_, blocks, summary) => {
  const short = quote(JSON.stringify(blocks))?.short
  expect(short && getAnswerContentBreviary(short)).toBe(summary && `(3楼)小雨：${summary}`)
})

// The full label has a space after the bracket, the short one has none. Content that can't be
// parsed gives null.
it('begins with the author, before a picture in a line of its own', () => {
  const author = '(3楼) 小雨：'
  expect(quote(JSON.stringify([text('好'), picture]))?.full).toMatchObject([{ content: `${author}好` }, picture])
  expect(quote(JSON.stringify([picture]))?.full).toMatchObject([{ content: author }, picture])
  expect(quote('{')).toBeNull()
})

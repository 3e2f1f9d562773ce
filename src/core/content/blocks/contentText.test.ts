/*
 * Checks how content blocks become plain text: one-line summaries with or without marks, a limited
 * summary, and the text of content stored as JSON. Most tests share one list that mixes texts,
 * pictures, a video and a vote.
 */
import { expect, test } from 'vitest'
import {
  type ContentBlock,
  getAnswerContentBreviary,
  getContentBreviary,
  getContentBreviaryLimit,
  simpleFormatEditorContent,
} from './contentText'

const content: ContentBlock[] = [
  { type: 't_0', content: '  开学\n\n准备&nbsp;<b>清单</b>' },
  { type: 'p_0', content: 'a/1.png' },
  { type: 't_quote', content: '别<b>忘</b>了' },
  { type: 't_u', content: ['书包', '水杯'] },
  { type: 'edu-video', content: 'v1' },
  { type: 'edu-img', content: 'a/2.png' },
  { type: 'edu_vote', content: 'vote1' },
  { type: 'p_0', content: 'a/3.png' },
]

test('a summary is one line without markup', () => {
  expect(getAnswerContentBreviary(content)).toBe('开学 准备 清单“别忘了”书包水杯')
  expect(getContentBreviary(content)).toBe('开学 准备 清单[图片]“别忘了”书包水杯[视频][图片][图片]')
  expect(getContentBreviary(content, true)).toContain('清单[a/1.png]“')
  expect(getContentBreviary(content, false, false)).toBe('开学 准备 清单“别忘了”书包水杯[视频]')
  expect(getContentBreviary('text')).toBe('text')
})

test('a limited summary takes whole blocks and two pictures', () => {
  const lines: ContentBlock[] = ['第一', '第二', '第三'].map((text) => ({ type: 't_0', content: text }))
  // The length is compared before a block is added, so limit 0 still takes the first block. With
  // limit 2 the two characters so far don't exceed it, and the second block comes in whole.
  expect(getContentBreviaryLimit(lines, 0).contentBreviary).toBe('第一')
  expect(getContentBreviaryLimit(lines, 2).contentBreviary).toBe('第一第二')
  // The third picture keeps its mark but its path is not collected, and the video leaves no mark
  // here.
  expect(getContentBreviaryLimit(content, 100)).toEqual({
    contentBreviary: '开学 准备 清单[图片]“别忘了”书包水杯[图片][图片]',
    pics: ['a/1.png', 'a/2.png'],
  })
  expect(getContentBreviaryLimit(content, 100, false).pics).toEqual([])
})

// This path keeps bold tags, and "42" is valid JSON but no list, so it comes back as it was.
test.each([
  [JSON.stringify(content.slice(1)), '[图片]别<b>忘</b>了书包水杯[视频][图片][图片]'],
  ['[]', '[]'],
  ['', ''],
  ['只是文字', '只是文字'],
  ['42', '42'],
])('stored content %s reads %s', (stored, text) => {
  expect(simpleFormatEditorContent(stored)).toBe(text)
})

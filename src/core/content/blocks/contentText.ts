import type { BlockLink } from './hyperlinks'

/** One block of rich content. Its text may hold bold tags and "&nbsp;". */
export type ContentBlock =
  | { type: 't_0' | 't_quote' | 't_align_center' | 't_align_right' | 't_b'; content: string; link?: BlockLink[] }
  | { type: 't_o' | 't_u'; content: string[]; link?: BlockLink[] }
  | PictureBlock
  /** `content` is the id of the video */
  | { type: 'edu-video'; content: string; cover?: string }
  /** `content` is the id of the vote */
  | { type: 'edu_vote'; content: string }

interface PictureBlock {
  type: 'p_0' | 'edu-img'
  /** The stored path */
  content: string
  /** The caption */
  desc?: string
}

export const isPicture = (block: ContentBlock): block is PictureBlock =>
  block.type === 'p_0' || block.type === 'edu-img'

function textOf(block: ContentBlock): string {
  switch (block.type) {
    case 't_0':
    case 't_align_center':
    case 't_align_right':
      return block.content
    case 't_quote':
      return `“${block.content}”`
    case 't_o':
    case 't_u':
      return block.content.join('')
    default:
      return ''
  }
}

const toOneLine = (text: string) =>
  text
    .replaceAll('&nbsp;', ' ')
    .replace(/<\/?b>/g, '')
    .replace(/\s+/g, ' ')
    .trimStart()

/** The texts of the content in one line. */
export function getAnswerContentBreviary(blocks: ContentBlock[]): string {
  return toOneLine(blocks.map(textOf).join(''))
}

/** The content in one line, with marks for pictures and videos. What is no list comes back unchanged. */
export function getContentBreviary(blocks: ContentBlock[] | string, showPicName = false, showPic = true): string {
  if (!Array.isArray(blocks)) return blocks
  const parts = blocks.map((block) => {
    if (block.type === 'edu-video') return '[视频]'
    if (!isPicture(block)) return textOf(block)
    return showPic ? `[${showPicName ? block.content : '图片'}]` : ''
  })
  return toOneLine(parts.join(''))
}

const MOST_PICTURES = 2

/** The first blocks in one line, until they hold more than `limit` characters, and the paths of their first pictures. */
export function getContentBreviaryLimit(blocks: ContentBlock[], limit: number, showPic = true) {
  const pics: string[] = []
  let text = ''
  for (const block of blocks) {
    if (text.length > limit) break
    if (isPicture(block) && showPic) {
      text += '[图片]'
      if (pics.length < MOST_PICTURES) pics.push(block.content)
    } else text += textOf(block)
  }
  return { contentBreviary: toOneLine(text), pics }
}

/** The plain text of content as JSON. What holds no blocks comes back unchanged. */
export function simpleFormatEditorContent(contentHtml: string): string {
  const blocks = readBlocks(contentHtml)
  if (!blocks?.length) return contentHtml
  return blocks
    .map((block) => {
      if (isPicture(block)) return '[图片]'
      if (block.type === 'edu-video') return '[视频]'
      return block.type === 'edu_vote' ? '' : [block.content].flat().join('')
    })
    .join('')
}

/** The blocks of content as JSON, which may stand under a `field` of it; null when the text holds none. */
export function readBlocks(contentHtml: string, field?: string): ContentBlock[] | null {
  try {
    const content = JSON.parse(contentHtml)
    const blocks = (field && content?.[field]) || content
    return Array.isArray(blocks) ? blocks.filter(Boolean) : null
  } catch {
    return null
  }
}

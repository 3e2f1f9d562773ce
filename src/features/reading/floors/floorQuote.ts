import { type ContentBlock, getAnswerContentBreviary, isPicture, readBlocks } from '@/core/content/blocks/contentText'
import type { FloorReply } from '@/core/content/comments/records'

/** The target of the link on the name of a quoted author */
export const QUOTED_AUTHOR = '/mine/person'

const LONGEST = 64
const MOST_LINE_BREAKS = 3
const SUMMARY = 50

/** The floor that another one answers, in full and, where that takes much room, in short; null when it can't be read. */
export function quoteOf({ content, floor, author_info }: FloorReply['rel']) {
  const blocks = readBlocks(content)
  if (!blocks) return null
  const summary = summaryOf(blocks)
  const shortLabel = `(${floor}楼)${author_info.name}：`
  return {
    full: withLabel(`(${floor}楼) ${author_info.name}：`, blocks),
    short: summary && withLabel(shortLabel, [{ type: 't_0', content: summary }]),
  }
}

/** Begins the first paragraph with the label, or puts it into a line of its own. */
function withLabel(label: string, blocks: ContentBlock[]): ContentBlock[] {
  const link = { text: label, href: QUOTED_AUTHOR }
  const [first, ...others] = blocks
  if (first?.type !== 't_0') return [{ type: 't_0', content: label, link: [link] }, ...blocks]
  return [{ ...first, content: label + first.content, link: [link, ...(first.link ?? [])] }, ...others]
}

/** '' for a floor that is short enough to be quoted whole */
function summaryOf(blocks: ContentBlock[]): string {
  const hasPicture = blocks.some(isPicture)
  const hasVideo = blocks.some(isVideo)
  const hasList = blocks.some(({ type }) => type === 't_o' || type === 't_u')
  const text = blocks.flatMap((block) => (isPicture(block) || isVideo(block) ? [] : block.content)).join('')
  const isLong = text.length > LONGEST || text.split('\n').length - 1 > MOST_LINE_BREAKS
  if (!isLong && !hasPicture && !hasVideo && !hasList) return ''
  if (!text && hasPicture !== hasVideo) return hasPicture ? '[查看图片]...' : '[查看视频]...'

  const beginning = getAnswerContentBreviary(blocks).slice(0, SUMMARY)
  if (hasPicture) return `${beginning}[图片] ...`
  return hasVideo ? `${beginning}[视频] ...` : `${beginning} ...`
}

const isVideo = ({ type }: ContentBlock) => type === 'edu-video'

import { type ContentBlock, getAnswerContentBreviary } from '@/core/util/contentText'
import { type FloorReply, readBlocks } from './records'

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

function withLabel(label: string, [first, ...others]: ContentBlock[]): ContentBlock[] {
  const link = { text: label, href: QUOTED_AUTHOR }
  if (first?.type === 't_0')
    return [{ ...first, content: label + first.content, link: [link, ...(first.link ?? [])] }, ...others]
  return [{ type: 't_0', content: label, link: [link] }, ...(first ? [first] : []), ...others]
}

/** '' for a floor that is short enough to be quoted whole */
function summaryOf(blocks: ContentBlock[]): string {
  const has = (...types: ContentBlock['type'][]) => blocks.some(({ type }) => types.includes(type))
  const [hasPicture, hasVideo] = [has('p_0', 'edu-img'), has('edu-video')]
  const text = blocks.flatMap((block) => (isMedium(block) ? [] : block.content)).join('')
  const isLong = text.length > LONGEST || text.split('\n').length - 1 > MOST_LINE_BREAKS
  if (!isLong && !hasPicture && !hasVideo && !has('t_o', 't_u')) return ''
  if (!text && hasPicture !== hasVideo) return hasPicture ? '[查看图片]...' : '[查看视频]...'
  const medium = hasPicture ? '[图片]' : hasVideo ? '[视频]' : ''
  return `${getAnswerContentBreviary(blocks).slice(0, SUMMARY)}${medium} ...`
}

const isMedium = ({ type }: ContentBlock) => type === 'p_0' || type === 'edu-img' || type === 'edu-video'

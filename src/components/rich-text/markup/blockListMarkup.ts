import type { ContentBlock } from '@/core/content/blocks/contentText'
import { escapeBlockText, escapeMarkup, insertHyperlink, makeTextLi } from '@/core/content/blocks/hyperlinks'
import { getUpImageFullUrl } from '@/core/format/pictures'

const SIDES = 'margin:0 30rpx'
const AS_TYPED = 'word-break:break-all;white-space:pre-wrap'
const HEADING = `margin:6px 30rpx;padding-left:12px;border-left:4px solid #3188ff;font-size:14px;font-weight:600;${AS_TYPED}`

/** The descriptions of goods and the like as markup: texts stand off the sides, pictures fill the width. */
export const blockListMarkup = (blocks: ContentBlock[], isActivity = false) =>
  blocks.map((block) => markupOf(block, isActivity)).join('')

function markupOf(block: ContentBlock, isActivity: boolean): string {
  switch (block.type) {
    case 't_0':
      return `<p style="${SIDES};font-size:14px">${insertHyperlink(block.content, block.link)}</p>`
    case 't_quote':
      return `<p style="font-size:14px;color:#aaaaaa;${AS_TYPED}">“${escapeBlockText(block.content)}”</p>`
    case 't_align_center':
      return `<p style="${SIDES};text-align:center">${insertHyperlink(block.content, block.link)}</p>`
    case 't_align_right':
      return `<p style="${SIDES};text-align:right">${insertHyperlink(block.content, block.link)}</p>`
    case 't_b':
      return `<div style="${HEADING}">${insertHyperlink(block.content, block.link)}</div>`
    case 't_o':
      return `<ol style="${SIDES};padding-left:20px">${makeTextLi(block.content, block.link)}</ol>`
    case 't_u':
      return `<ul style="${SIDES};padding-left:20px">${makeTextLi(block.content, block.link)}</ul>`
    case 'p_0':
      return `<div>${picture(block.content)}</div>`
    case 'edu-img':
      return `<div style="${isActivity ? SIDES : ''}">${picture(block.content)}${caption(block.desc)}</div>`
    default:
      return ''
  }
}

export const picture = (path: string) => `<img src="${escapeMarkup(getUpImageFullUrl(path))}">`

export const caption = (text = '') =>
  text && `<p style="font-size:12px;color:#666;text-align:center">${escapeMarkup(text)}</p>`

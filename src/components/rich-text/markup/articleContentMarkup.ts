import type { ContentBlock } from '@/core/content/blocks/contentText'
import { escapeBlockText, escapeMarkup, insertHyperlink, makeTextLi } from '@/core/content/blocks/hyperlinks'
import { caption, picture } from './blockListMarkup'

const HEADING = 'margin:6px 0;padding-left:12px;border-left:4px solid var(--blue);font-weight:600'

/** Rules, agreements and introductions as markup, with text of `fontSize` px. Videos and votes are left out. */
export function articleContentMarkup(blocks: ContentBlock[], fontSize: number, liStyle = '') {
  const size = `font-size:${fontSize}px`
  const paragraph = (text: string, style = '') => `<p style="${size};${style}">${text}</p>`
  const itemStyle = (style = '') => `style="${size};${escapeMarkup(style)}"`

  function markupOf(block: ContentBlock): string {
    switch (block.type) {
      case 't_0':
        return block.content ? paragraph(insertHyperlink(block.content, block.link)) : ''
      case 't_quote':
        return paragraph(`“${escapeBlockText(block.content)}”`, 'color:var(--quote)')
      case 't_align_center':
        return paragraph(insertHyperlink(block.content, block.link), 'text-align:center')
      case 't_align_right':
        return paragraph(insertHyperlink(block.content, block.link), 'text-align:right')
      case 't_b':
        return `<div style="${HEADING};font-size:${fontSize + 1}px">${insertHyperlink(block.content, block.link)}</div>`
      case 't_o':
        return `<ol>${makeTextLi(block.content, block.link, itemStyle())}</ol>`
      case 't_u':
        return `<ul>${makeTextLi(block.content, block.link, itemStyle(liStyle))}</ul>`
      case 'p_0':
        return `<p>${picture(block.content)}</p>`
      case 'edu-img':
        return `<div>${picture(block.content)}${caption(block.desc)}</div>`
      default:
        return ''
    }
  }

  return blocks.map(markupOf).join('')
}

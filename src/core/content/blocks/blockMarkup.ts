import { getUpImageFullUrl } from '@/core/server/pictures'
import type { ContentBlock } from './contentText'
import { escapeBlockText, escapeMarkup, insertHyperlink, makeTextLi } from './hyperlinks'

/** The CSS that each kind of block gets where it is shown */
export interface BlockStyles {
  text: string
  /** Of a text that is centred or stands at the right; by default as `text` */
  aligned?: string
  quote: string
  heading: string
  list?: string
  numberedItem?: string
  bulletItem?: string
  /** Of a picture with its caption */
  figure?: string
}

/** The blue bar before a heading */
export const HEADING_BAR = 'padding-left:12px;border-left:4px solid var(--blue);font-weight:600'

/** A text, a list or a picture as markup for the rich-text view. Any other block gives none. */
export function blockMarkup(block: ContentBlock, styles: BlockStyles): string {
  const { text, aligned = text, quote, heading, list, numberedItem, bulletItem, figure } = styles
  switch (block.type) {
    case 't_0':
      return element('p', text, insertHyperlink(block.content, block.link))
    case 't_quote':
      return element('p', quote, `“${escapeBlockText(block.content)}”`)
    case 't_align_center':
      return element('p', `${aligned};text-align:center`, insertHyperlink(block.content, block.link))
    case 't_align_right':
      return element('p', `${aligned};text-align:right`, insertHyperlink(block.content, block.link))
    case 't_b':
      return element('div', heading, insertHyperlink(block.content, block.link))
    case 't_o':
      return element('ol', list, makeTextLi(block.content, block.link, styleAttribute(numberedItem)))
    case 't_u':
      return element('ul', list, makeTextLi(block.content, block.link, styleAttribute(bulletItem)))
    case 'p_0':
      return `<p>${pictureMarkup(block.content)}</p>`
    case 'edu-img':
      return element('div', figure, pictureMarkup(block.content) + caption(block.desc))
    default:
      return ''
  }
}

export const pictureMarkup = (path: string) => `<img src="${escapeMarkup(getUpImageFullUrl(path))}">`

const caption = (text = '') => text && element('p', 'font-size:12px;color:#666;text-align:center', escapeMarkup(text))

const styleAttribute = (style = '') => style && `style="${escapeMarkup(style)}"`

const element = (tag: string, style: string | undefined, inner: string) =>
  `<${tag}${style ? ` ${styleAttribute(style)}` : ''}>${inner}</${tag}>`

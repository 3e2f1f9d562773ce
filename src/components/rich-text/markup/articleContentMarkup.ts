import { type BlockStyles, blockMarkup, HEADING_BAR } from '@/core/content/blocks/blockMarkup'
import type { ContentBlock } from '@/core/content/blocks/contentText'

/** Rules, agreements and introductions as markup, with text of `fontSize` px. Videos and votes are left out. */
export function articleContentMarkup(blocks: ContentBlock[], fontSize: number, liStyle = '') {
  const text = `font-size:${fontSize}px`
  const styles: BlockStyles = {
    text,
    quote: `${text};color:var(--quote)`,
    heading: `margin:6px 0;${HEADING_BAR};font-size:${fontSize + 1}px`,
    numberedItem: text,
    bulletItem: `${text};${liStyle}`,
  }
  return blocks.map((block) => (block.type === 't_0' && !block.content ? '' : blockMarkup(block, styles))).join('')
}

import { type BlockStyles, blockMarkup, HEADING_BAR, pictureMarkup } from '@/core/content/blocks/blockMarkup'
import type { ContentBlock } from '@/core/content/blocks/contentText'

const SIDES = 'margin:0 30rpx'
const AS_TYPED = 'word-break:break-all;white-space:pre-wrap'

/** The descriptions of goods and the like as markup: texts stand off the sides, pictures fill the width. */
export function blockListMarkup(blocks: ContentBlock[], isActivity = false) {
  const styles: BlockStyles = {
    text: `${SIDES};font-size:14px`,
    aligned: SIDES,
    quote: `font-size:14px;color:#aaaaaa;${AS_TYPED}`,
    heading: `margin:6px 30rpx;${HEADING_BAR};font-size:14px;${AS_TYPED}`,
    list: `${SIDES};padding-left:20px`,
    figure: isActivity ? SIDES : '',
  }
  return blocks
    .map((block) => (block.type === 'p_0' ? `<div>${pictureMarkup(block.content)}</div>` : blockMarkup(block, styles)))
    .join('')
}

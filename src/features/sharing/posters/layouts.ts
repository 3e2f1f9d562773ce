/*
 * Turns the contents of a poster into positioned components over a background picture, for a
 * service to draw. Small builders fill in the defaults of a text, picture or code, and each
 * exported layout places them at fixed coordinates. Nothing is fetched or painted here, but texts
 * are measured beforehand where they must be cut, centred or make room for a second line.
 */
import { getContentBreviaryLimit, readBlocks } from '@/core/content/blocks/contentText'
import { getUpImageFullUrl } from '@/core/server/pictures'
import type { PosterCode, PosterLayout, PosterPicture, PosterText } from '@/core/share/posterLayout'
import { textWidth } from '@/kit/drawing/canvas'
import { fitLines, splitTitle } from './fitting'
import type { PosterArticle, PosterGoods } from './records'

export const BLACK = '0,0,0'
export const WHITE = '255,255,255'
const RED = '255, 59, 48'

/**
 * The style is spread last, so it can override each default. The font size has no default and must
 * be given.
 */
function text(content: string, x: number, y: number, style: Partial<PosterText> & { font_size: number }): PosterText {
  return { type: 1, x, y, content, line_spacing: 5, max_width: 1000, is_bold: 0, color: BLACK, ...style }
}

/**
 * Without a height the picture is square: 500 gives "500,500", while the logo passes both and
 * gives "228,68".
 */
function picture(content: string, x: number, y: number, width: number, height = width): PosterPicture {
  return { type: 2, x, y, content, img_size: `${width},${height}`, inscribed_circle: 0 }
}

function face(portrait: string | undefined, x: number, y: number, side: number): PosterPicture {
  return { ...picture(getUpImageFullUrl(portrait), x, y, side), inscribed_circle: 1 }
}

/**
 * The content is the link itself, not a picture of the code.
 */
function code(content: string, x: number, y: number, side: number): PosterCode {
  return { type: 3, x, y, content, img_size: `${side},${side}` }
}

interface Inviter {
  name?: string
  portrait?: string
}

export function inviteLayout(main_pic: string, link: string, { name = '', portrait }: Inviter): PosterLayout {
  const components = [
    text(name, 142, 60, { font_size: 24, color: WHITE }),
    text('邀请您加入Velmora', 142, 90, { font_size: 24, color: WHITE }),
    face(portrait, 44, 55, 74),
    code(link, 160, 946, 149),
  ]
  return { main_pic, components }
}

/** Invites to become a distributor. The name, in that colour, is centred under the portrait. */
export function recruitLayout(main_pic: string, link: string, inviter: Inviter, color: string): PosterLayout {
  const { name = '', portrait } = inviter
  // A text is placed by its left edge, so half the name's width is taken off 168, the middle of
  // the portrait (129 + 78 / 2). The measuring font has to match the size and weight sent with the
  // text, or the name drifts off centre.
  const components = [
    face(portrait, 129, 1197, 78),
    text(name, 168 - textWidth(name, 'bold 14px sans-serif') / 2, 1286, { font_size: 14, is_bold: 1, color }),
    code(link, 507, 1174, 133),
  ]
  return { main_pic, components }
}

export function goodsLayout(main_pic: string, link: string, goods: PosterGoods, logo: string): PosterLayout {
  // Measured at a smaller scale than it is sent: 240 px at 13 px and 506 at 28 both hold 18
  // full-width characters. The lines are joined again because the title travels as one text with a
  // maximal width.
  const title = fitLines(goods.title, { width: 240, font: '13px sans-serif' }, 2).join('')
  return {
    main_pic,
    components: [
      text('￥', 66, 650, { font_size: 32, color: RED }),
      text(goods.price, 96, 646, { font_size: 36, is_bold: 1, color: RED }),
      text(title, 66, 696, { font_size: 28, max_width: 506 }),
      text('长按识别二维码', 232, 970, { font_size: 24, max_width: 506, color: '136, 136, 136' }),
      picture(goods.ppt[0] ?? '', 66, 122, 500),
      { ...picture(logo, 202, 28, 228, 68), transparent: 1 },
      code(link, 248, 818, 140),
    ],
  }
}

export function articleLayout(main_pic: string, link: string, article: PosterArticle): PosterLayout {
  const { title, author_info: author } = article
  // The split only tells whether there is a second line; the title itself is sent uncut. If there
  // is one, the portrait, name and summary move down by 30, while the code keeps its place.
  const [, secondLine] = splitTitle(title, { width: 500, font: '24px sans-serif' })
  const shift = secondLine ? 30 : 0
  const components = [
    text(title, 69, 380, { font_size: 24, max_width: 498 }),
    face(author.portrait, 69, 440 + shift, 70),
    text(author.name, 160, 460 + shift, { font_size: 28, line_spacing: 33, max_width: 1220, color: '255, 68, 57' }),
    text(summaryOf(article), 69, 520 + shift, { font_size: 16, line_spacing: 10, max_width: 490, is_bold: 1 }),
    code(link, 104, 762, 150),
  ]
  return { main_pic, components }
}

function summaryOf({ content, contentHtml = '' }: PosterArticle): string {
  // Only a missing `content` gives way to `contentHtml`; the '' of a diary does not. Blocks that
  // can't be read count as none, so the summary is then empty instead of failing the poster.
  const { contentBreviary } = getContentBreviaryLimit(readBlocks(content ?? contentHtml) ?? [], 140, false)
  return fitLines(contentBreviary, { width: 400, font: '13px sans-serif' }, 4).join('')
}

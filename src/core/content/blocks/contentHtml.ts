import { getUpImageFullUrl } from '@/core/server/pictures'
import { measure } from '@/kit/browser/measure'
import { postGetVideoUrl } from '../threads/videos'
import { type BlockStyles, blockMarkup, HEADING_BAR } from './blockMarkup'
import type { ContentBlock } from './contentText'
import { getVideoCover } from './covers'
import { escapeMarkup } from './hyperlinks'

/** Rich content as markup for the rich-text view. */
export async function getContentListHtml(blocks: ContentBlock[]): Promise<string> {
  return (await Promise.all(blocks.map(blockHtml))).join('')
}

const STYLES: BlockStyles = {
  text: 'font-size:14px',
  aligned: 'width:100%;font-size:14px',
  quote: 'font-size:14px;color:#aaaaaa',
  heading: `margin:6px 0;${HEADING_BAR};font-size:14px`,
  list: 'padding-left:20px',
  figure: 'margin-bottom:25px',
}

const blockHtml = (block: ContentBlock) =>
  block.type === 'edu-video' ? videoHtml(block.content, block.cover) : blockMarkup(block, STYLES)

const PLAY_ICON = './static/play.png'
const CENTRED = 'position:absolute;top:50%;left:50%;width:44px;height:44px;margin:-22px 0 0 -22px'

/** The rich-text view starts the video that the class of a tapped picture names. */
async function videoHtml(id: string, cover?: string): Promise<string> {
  if ((await postGetVideoUrl({ video_id: id })) === '') return TRANSCODING
  const video = `class="video-${escapeMarkup(id)}"`
  const source = escapeMarkup(cover ? getUpImageFullUrl(cover) : await getVideoCover(id))
  return `<p style="position:relative"><img ${video} src="${source}"><img ${video} src="${PLAY_ICON}" style="${CENTRED}"></p>`
}

const TRANSCODING = `<div style="position:relative;width:100%;height:200px;background:#000"><img src="${PLAY_ICON}" style="${CENTRED}"><p style="position:absolute;bottom:0;width:100%;text-align:center;font-size:18px;color:#fff">视频转码中</p></div>`

const TALLEST_UNFOLDED = 400

/** Not used yet. Whether the content in that element is so tall that it is folded at first. */
export const checkArticleIsShowMore = (selector: string) => measure(selector).height > TALLEST_UNFOLDED

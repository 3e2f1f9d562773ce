import { getUpImageFullUrl } from '@/core/format/pictures'
import { measure } from '@/kit/browser/measure'
import { postGetVideoUrl } from '../threads/videos'
import type { ContentBlock } from './contentText'
import { getVideoCover } from './covers'
import { escapeBlockText, escapeMarkup, insertHyperlink, makeTextLi } from './hyperlinks'

/** Rich content as markup for the rich-text view. */
export async function getContentListHtml(blocks: ContentBlock[]): Promise<string> {
  return (await Promise.all(blocks.map(blockHtml))).join('')
}

function blockHtml(block: ContentBlock): string | Promise<string> {
  switch (block.type) {
    case 't_0':
      return `<p style="font-size:14px">${insertHyperlink(block.content, block.link)}</p>`
    case 't_quote':
      return `<p style="font-size:14px;color:#aaaaaa">“${escapeBlockText(block.content)}”</p>`
    case 't_align_center':
    case 't_align_right': {
      const side = block.type === 't_align_center' ? 'center' : 'right'
      return `<p style="width:100%;font-size:14px;text-align:${side}">${insertHyperlink(block.content, block.link)}</p>`
    }
    case 't_b':
      return `<div style="${HEADING}">${insertHyperlink(block.content, block.link)}</div>`
    case 't_o':
      return `<ol style="padding-left:20px">${makeTextLi(block.content, block.link)}</ol>`
    case 't_u':
      return `<ul style="padding-left:20px">${makeTextLi(block.content, block.link)}</ul>`
    case 'p_0':
      return `<p>${picture(block.content)}</p>`
    case 'edu-img':
      return `<div style="margin-bottom:25px">${picture(block.content)}${caption(block.desc)}</div>`
    case 'edu-video':
      return videoHtml(block.content, block.cover)
    default:
      return ''
  }
}

const HEADING = 'margin:6px 0;padding-left:12px;border-left:4px solid #3188ff;font-size:14px;font-weight:600'

const picture = (path: string) => `<img src="${escapeMarkup(getUpImageFullUrl(path))}">`

const caption = (text = '') =>
  text && `<p style="text-align:center;font-size:12px;color:#666">${escapeMarkup(text)}</p>`

const PLAY_ICON = './static/play.png'
const CENTRED = 'position:absolute;top:50%;left:50%;width:44px;height:44px;margin:-22px 0 0 -22px'

/** The rich-text view starts the video that the class of a tapped picture names. */
async function videoHtml(id: string, cover?: string): Promise<string> {
  if (!(await postGetVideoUrl({ video_id: id }))) return TRANSCODING
  const video = `class="video-${escapeMarkup(id)}"`
  const source = escapeMarkup(cover ? getUpImageFullUrl(cover) : await getVideoCover(id))
  return `<p style="position:relative"><img ${video} src="${source}"><img ${video} src="${PLAY_ICON}" style="${CENTRED}"></p>`
}

const TRANSCODING = `<div style="position:relative;width:100%;height:200px;background:#000"><img src="${PLAY_ICON}" style="${CENTRED}"><p style="position:absolute;bottom:0;width:100%;text-align:center;font-size:18px;color:#fff">视频转码中</p></div>`

const TALLEST_UNFOLDED = 400

/** Whether the content in that element is so tall that it is folded at first. */
export const checkArticleIsShowMore = (selector: string) => measure(selector).height > TALLEST_UNFOLDED

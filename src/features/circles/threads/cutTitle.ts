const FULL_WIDTH = /[\u4e00-\u9fa5。？！，、；：“”‘’（）《》〈〉【】『』「」﹃﹄〔〕…—～﹏￥]/g

/** In rpx */
const FONT = 32
const WIDE = { line: 690, kept: 34 }
const NARROW = { line: 436, kept: 22 }

/** Left free on the two lines, in characters */
const ROOM_FOR_BADGES = 8

/** Shortens a title that would overrun two lines. One or two pictures stand beside it and make the lines narrow. */
export function cutTitle(title: string, pictureCount: number) {
  const { line, kept } = pictureCount === 1 || pictureCount === 2 ? NARROW : WIDE
  const width = (title.length + (title.match(FULL_WIDTH)?.length ?? 0)) / 2
  if (width + ROOM_FOR_BADGES <= (2 * line) / FONT) return title
  return `${title.slice(0, kept).replace(/[\ud800-\udbff]$/, '')}...` // never half an emoji
}

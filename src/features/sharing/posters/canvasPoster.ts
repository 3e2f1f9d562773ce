/*
 * Paints a goods poster on a canvas and uploads the result. Pictures are loaded and texts measured
 * first, because the callback given to drawPicture paints synchronously and can't wait. The
 * drawing helpers share one pen, so those that clip or transform it save and restore its state,
 * and the others set the styles they use before drawing.
 */
import { postImage } from '@/core/client/upload'
import { spliceDomainUrl } from '@/core/server/config'
import { drawPicture, type Pen, textWidth } from '@/kit/drawing/canvas'
import { qrCode } from '@/kit/drawing/qrCode'
import { loadPicture } from '@/kit/phone/media'
import { splitTitle } from './fitting'
import type { PosterDetail } from './records'

/** At its plain size the code would be too coarse to scan. */
const SHEET = { width: 315, height: 504, scale: 3 }
const RED = '#FF3B30'
const SIGN = { font: 'bold 12px sans-serif', fillStyle: RED }
const PRICE = { font: 'bold 18px sans-serif', fillStyle: RED }
const PILL = { font: '12px sans-serif', fillStyle: '#FFFFFF' }
const TITLE = { font: '14px sans-serif', fillStyle: '#000000' }
const HINT = { font: '12px sans-serif', fillStyle: '#888888' }

/** Draws the poster of a goods on the phone, and answers the path of its upload. */
export async function drawGoodsPoster(detail: PosterDetail): Promise<string | undefined> {
  const { goods } = detail
  if (!goods) throw new Error('A goods poster needs a goods')
  const [logo, picture] = await Promise.all([
    loadPicture('/static/distributor/logo.png'),
    loadPicture(goods.ppt[0] ?? '', 'anonymous'),
  ])
  const [firstLine, secondLine] = splitTitle(goods.title, { width: 253, font: TITLE.font })
  // The pill starts at 48 + priceWidth but the price starts at 48, so the width of the sign,
  // counted in here, becomes the gap between price and pill.
  const priceWidth = textWidth('￥', SIGN.font) + textWidth(goods.price, PRICE.font)

  const file = await drawPicture(SHEET, (pen) => {
    pen.drawImage(logo, 99, 10, 114, 36)
    drawGoods(pen, picture)
    write(pen, '￥', 33, 342, SIGN)
    write(pen, goods.price, 48, 344, PRICE)
    drawPill(pen, giveAwayText(detail), 48 + priceWidth)
    write(pen, firstLine, 33, 368, TITLE)
    write(pen, secondLine, 33, 388, TITLE)
    drawCode(pen, detail.webPageUrl)
    write(pen, '长按识别二维码', 116, 488, HINT)
  })
  // The upload answers a list. If it is empty the path is undefined, which usePoster treats as a
  // failed poster.
  const [path] = await postImage(await spliceDomainUrl('temporaryFileUpload'), file)
  return path
}

/**
 * Without an amount, or with another kind, the text is '' and drawPill then draws nothing.
 */
export function giveAwayText({ conpon, total_type }: Pick<PosterDetail, 'conpon' | 'total_type'>): string {
  if (conpon && total_type === 1) return `立返${conpon}元(秒提现)`
  return conpon && total_type === 2 ? `用券立减${conpon}元` : ''
}

function write(pen: Pen, text: string, x: number, baseline: number, style: Pick<Pen, 'font' | 'fillStyle'>) {
  Object.assign(pen, style).fillText(text, x, baseline)
}

function drawGoods(pen: Pen, picture: CanvasImageSource) {
  pen.save()
  pen.beginPath()
  pen.roundRect(33, 64, 250, 250, 4)
  pen.strokeStyle = '#EBEBEB'
  pen.stroke()
  // Clipping after the stroke keeps the outer half of the border, and the picture covers the inner
  // half. The clip must end with restore, or the texts below the square would not show.
  pen.clip()
  pen.drawImage(picture, 33, 64, 250, 250)
  pen.restore()
}

function drawPill(pen: Pen, text: string, x: number) {
  if (!text) return
  const padding = 8
  pen.beginPath()
  // A radius of half the height makes the ends round. A text 60 px wide gets a pill of 76.
  pen.roundRect(x, 328, textWidth(text, PILL.font) + 2 * padding, 18, 9)
  pen.fillStyle = RED
  pen.fill()
  write(pen, text, x + padding, 341, PILL)
}

function drawCode(pen: Pen, link: string) {
  const { size, path } = qrCode(link)
  pen.save()
  pen.translate(124, 403)
  // The path is in the code's own units, so a code of 35 units is doubled to fill 70 px.
  // Translating first keeps 124, 403 in pixels of the sheet.
  pen.scale(70 / size, 70 / size)
  pen.fillStyle = '#000000'
  pen.fill(new Path2D(path))
  pen.restore()
}

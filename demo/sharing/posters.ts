/*
 * Turns a poster layout into one SVG file and stores it. draw loads the ground picture, takes the
 * poster's size from it and has drawPart make each part: wrapped text, a QR code or a picture.
 * Pictures are fetched from this server's own routes and embedded as data, so the stored file
 * refers to no other.
 */
import { Hono } from 'hono'
import type { PosterLayout, PosterPart, PosterText } from '../../src/core/share/posterLayout.ts'
import { qrCode } from '../../src/kit/drawing/qrCode.ts'
import { content } from '../core/tables/content.ts'
import { keepFile, uploaded } from '../frame/uploads.ts'

/** Draws a layout and answers where the picture lies. */
export const posters = new Hono().post('/temp_posters', async (context) => {
  const poster = await draw(await context.req.json<PosterLayout>())
  return context.json([keepFile('temp_pic', 'svg', new TextEncoder().encode(poster))])
})

async function draw({ main_pic, components }: PosterLayout) {
  const ground = await load(main_pic)
  // The size is read from the ground's svg tag, where height must directly follow width, both in
  // whole numbers. Any other picture gives 750 by 1334.
  const [, width = 750, height = 1334] = /<svg [^>]*width="(\d+)" height="(\d+)"/.exec(ground.toString()) ?? []
  // Promise.all keeps the layout's order whichever part is ready first, so later parts lie on top
  // of earlier ones.
  const parts = await Promise.all(components.map(drawPart))
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="sans-serif">
    <image href="${embed(ground)}" width="${width}" height="${height}"/>${parts.join('')}</svg>`
}

async function drawPart(part: PosterPart) {
  const content = part.content ?? ''
  // The room is counted in characters: a width of 500 at font size 10 holds 50 full ones.
  if (part.type === 1)
    return wrap(content, part.max_width / part.font_size)
      .map(line(part))
      .join('')
  // "70,70" becomes 70 and 70. Number also lets nothing but numbers into the attributes below.
  const [width, height] = part.img_size.split(',').map(Number)
  const frame = `x="${Number(part.x)}" y="${Number(part.y)}" width="${width}" height="${height}"`
  if (part.type === 3) return drawCode(content, frame)
  const round = part.inscribed_circle ? 'style="clip-path: circle(closest-side)"' : ''
  return `<image href="${embed(await load(content))}" ${frame} ${round} preserveAspectRatio="xMidYMid slice"/>`
}

const line =
  ({ x, y, font_size, line_spacing, is_bold, color }: PosterText) =>
  (text: string, index: number) => {
    // SVG places text by its baseline, while y is the top of the first line. With y 0, size 10 and
    // no spacing, the baselines are 8.8 and 18.8.
    const baseline = y + font_size * 0.88 + index * (font_size + line_spacing)
    const style = `font-size="${Number(font_size)}" font-weight="${is_bold ? 700 : 400}" fill="rgb(${escaped(color)})"`
    return `<text x="${Number(x)}" y="${baseline}" ${style}>${escaped(text)}</text>`
  }

/** Lines of so many Chinese characters; Latin ones take half the room. */
function wrap(text: string, room: number): string[] {
  const lines = ['']
  let taken = 0
  for (const character of text) {
    const width = character < '\u2000' ? 0.55 : 1
    // With room for 2, three Latin letters take 1.65 and fit; a fourth would make 2.2 and starts a
    // new line.
    if (taken + width > room) {
      lines.push('')
      taken = 0
    }
    // There is at least one line from the start, so pop never comes back empty-handed.
    lines.push(lines.pop() + character)
    taken += width
  }
  return lines
}

function drawCode(text: string, frame: string) {
  const { size, path } = qrCode(text)
  return `<svg ${frame} viewBox="0 0 ${size} ${size}"><rect width="100%" height="100%" fill="#fff"/><path d="${path}"/></svg>`
}

/**
 * A small app of its own with the two picture sources, which load can ask without a network
 * request.
 */
const pictures = new Hono().route('/cdn', uploaded).route('/cdn', content)

/** A picture of this server; no other address is asked. */
async function load(url: string) {
  // Only the path of the address is used; a host or query in it is dropped.
  const response = await pictures.request(new URL(url, 'http://demo').pathname)
  return Buffer.from(await response.arrayBuffer())
}

function embed(picture: Buffer) {
  // An SVG is known by its first four characters, so it has to start with the svg tag itself.
  const type = picture.toString('latin1', 0, 4) === '<svg' ? 'image/svg+xml' : 'image/*'
  return `data:${type};base64,${picture.toString('base64')}`
}

const escaped = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`)

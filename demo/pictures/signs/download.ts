/*
 * Draws the pictures of the download and code pages and lists them by path. The map holds
 * functions, so nothing is drawn until an entry is called. Grounds that must fill a box of another
 * shape go through stretchy, which changes the first svg tag alone and lets width and height scale
 * apart.
 */
import { disc, fade, line, path, rect, svg, text, thing } from '../shapes.ts'
import { BLUE, sign, wordmark } from './brand.ts'
import { family } from './posters.ts'

const CENTRED = 'text-anchor="middle"'

/** For a ground that takes the shape of what stands on it */
const stretchy = (picture: string) => picture.replace('<svg ', '<svg preserveAspectRatio="none" ')

/**
 * The lower part stays free of words and things; the two pale discs run over the edges and are cut
 * off there.
 */
function header() {
  const [fading, ground] = fade('#3E86F5', '#CFE4FF')
  return svg(
    750,
    1624,
    fading,
    rect(0, 0, 750, 1624, ground),
    disc(700, 120, 220, '#fff', 'opacity=".1"'),
    disc(20, 620, 160, '#fff', 'opacity=".1"'),
    wordmark(262, 56, 56, '#fff'),
    text('陪孩子慢慢长大', 375, 232, 76, '#fff', `${CENTRED} font-weight="700"`),
    text('好课、好物，还有懂你的家长', 375, 296, 30, '#fff', CENTRED),
  )
}

/**
 * Without a ground rectangle the picture is transparent outside its shapes. The pale disc reaches
 * down to 770 and is cut at 680.
 */
const middle = () =>
  svg(
    750,
    680,
    disc(375, 440, 330, '#fff', 'opacity=".25"'),
    thing('rocket', 620, 130, 130, 8),
    thing('books', 110, 250, 110, -10),
    thing('sparkles', 230, 80, 70),
    family(60, 320, 1.8),
    thing('wrapped-gift', 385, 210, 130, 6),
  )

function coupon() {
  // The dashed seam lies 14 inside each edge: 690 - 28 = 662 wide and 440 - 28 = 412 high. Change
  // the size of the coupon and both must follow.
  const [fading, ground] = fade('#FF7A45', '#F0443A')
  const seam = 'stroke="#fff" stroke-width="2" stroke-dasharray="8 8" opacity=".45"'
  return stretchy(svg(690, 440, fading, rect(0, 0, 690, 440, ground, 28), rect(14, 14, 662, 412, 'none', 18, seam)))
}

/**
 * The radius of 44 is half the height, which makes the ends round. The outer call fixes the
 * colour, the inner one draws.
 */
const pill = (fill: string) => () => stretchy(svg(610, 88, rect(0, 0, 610, 88, fill, 44)))

/**
 * The sign is a stroke on a disc of radius 20, so its course must stay within a field of 40 by 40.
 */
const mark = (fill: string, course: string) => () => svg(40, 40, disc(20, 20, 20, fill), line(course, '#fff', 4))

function studyCard() {
  const [fading, ground] = fade('#3E86F5', '#8CC0FF')
  // The card is drawn from its own corner at 0, 0 and then moved and turned as one group. It is
  // built before svg is called, so the id of its crown differs from those of the other things.
  const card = [
    rect(0, 0, 300, 180, '#FFD155', 18),
    text('VIP', 28, 84, 64, '#8F6212', 'font-weight="700"'),
    rect(30, 124, 150, 12, '#8F6212', 6, 'opacity=".3"'),
    thing('crown', 236, 58, 72),
  ]
  return svg(
    750,
    360,
    fading,
    rect(0, 0, 750, 360, ground),
    disc(680, 40, 170, '#fff', 'opacity=".1"'),
    `<g transform="translate(215 76) rotate(-6)">${card.join('')}</g>`,
    thing('books', 110, 200, 96, -8),
    thing('sparkles', 610, 170, 72),
  )
}

/** The pictures of the pages that lead to the app, by their paths under "/static/" */
export const downloadPictures = new Map<string, () => string>([
  ['h5_logo.png', () => svg(96, 96, sign(0, 0, 96))],
  ['down/header.png', header],
  ['down/mid.png', middle],
  ['down/coupon.png', coupon],
  ['down/input.png', pill('#fff')],
  ['down/btn2.png', pill('#FFD955')],
  ['down/btn3.png', pill('#FFF3D6')],
  ['down/right.png', mark('#35B18B', 'M11 21L18 27L29 14')],
  ['down/delete.png', mark('#BBB', 'M14 14L26 26M26 14L14 26')],
  ['cdkey-statistics/bg.png', studyCard],
  ['cdkey-statistics/velmora.png', () => svg(216, 52, wordmark(0, 0, 52, '#9B9B9B'))],
  ['cdkey-statistics/badge.png', () => svg(40, 40, path('M20 2L36 8V20Q36 33 20 39Q4 33 4 20V8Z', '#9DB4D6'))],
  ['cdkey-statistics/refresh.png', () => svg(40, 40, line('M33 24A13.5 13.5 0 1 1 31 12M33 5V14H24', BLUE, 4))],
])

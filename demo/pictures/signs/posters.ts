/*
 * Draws posters and share pictures as SVG strings, mostly from a gradient ground, white panels and
 * the same family group. distributorPicture is the common body of the distributor pictures, and
 * distributorPoster adds a foot to it. Panels and words stand at fixed coordinates, and parts of
 * the panels are left empty for what is put on them later, so moving a panel here also moves it
 * away from that content.
 */
import { dice } from '../dice.ts'
import { standing } from '../people.ts'
import { outdoors } from '../scenes/outdoors.ts'
import { disc, fade, path, rect, svg, text, thing } from '../shapes.ts'
import { BLUE, wordmark } from './brand.ts'

// Grounds on which names, portraits and QR codes are put later, at fixed places.

const CENTRED = 'text-anchor="middle"'
const BOLD = 'font-weight="700"'

export function family(x: number, y: number, size: number) {
  // One dice object serves all three figures, so they are drawn from it in this order.
  const look = dice('poster')
  // The girl comes last and so stands in front of her parents, lower and at 0.86 of their size.
  const people = [
    standing(look, 'father', 0, 0, 1, '#5B8DEF'),
    standing(look, 'mother', 150, 4, 1, '#F4A896'),
    standing(look, 'girl', 82, 58, 0.86, '#F6CF7A'),
  ]
  // The figures keep their own small coordinates; moving and scaling are left to this group, so a
  // caller can place the family anywhere.
  return `<g transform="translate(${x} ${y}) scale(${size})">${people.join('')}</g>`
}

/** The user's portrait and name go to the top left, the code to the lower left. */
export function invitationPoster() {
  // The area above the first line of words, whose baseline is at 246, stays free for the portrait
  // and the name. In the lowest panel the words start at 340, which leaves its left side to the
  // code.
  const [fading, ground] = fade('#3E86F5', '#8CC0FF')
  return svg(
    640,
    1136,
    fading,
    rect(0, 0, 640, 1136, ground),
    disc(560, 210, 190, '#fff', 'opacity=".1"'),
    text('和我一起', 44, 246, 64, '#fff', BOLD),
    text('轻松带娃', 44, 326, 64, '#fff', BOLD),
    text('好课、好物，还有懂你的家长', 46, 378, 26, '#fff', 'opacity=".9"'),
    thing('rocket', 540, 280, 120, 8),
    family(100, 436, 1.25),
    rect(32, 690, 576, 200, '#fff', 24),
    thing('wrapped-gift', 116, 790, 104),
    text('新人专享优惠券', 196, 772, 38, '#333', BOLD),
    text('注册后自动到账，购物直接抵扣', 196, 822, 24, '#666'),
    rect(32, 914, 576, 196, '#fff', 24),
    text('长按识别二维码', 340, 1008, 28, '#333', BOLD),
    text('下载Velmora，领取礼包', 340, 1050, 22, '#666'),
  )
}

type Ground = readonly [top: string, bottom: string]

/**
 * An empty foot adds nothing to the markup, and the picture then ends with the white panel and
 * bare ground below it.
 */
export function distributorPicture(title: string, slogan: string, ground: Ground, foot = '') {
  const [fading, fill] = fade(...ground)
  // Rows are 112 apart: places 0, 1 and 2 put their things at 790, 902 and 1014, inside the panel
  // that reaches from 690 to 1110. A fourth would fall outside it.
  const benefit = (name: string, words: string, place: number) =>
    thing(name, 140, 790 + place * 112, 72) + text(words, 204, 800 + place * 112, 32, '#333')
  return svg(
    750,
    1334,
    fading,
    rect(0, 0, 750, 1334, fill),
    disc(640, 180, 220, '#fff', 'opacity=".12"'),
    wordmark(48, 52, 56, '#fff'),
    text(title, 375, 244, 76, '#fff', `${BOLD} ${CENTRED}`),
    text(slogan, 375, 304, 32, '#fff', `${CENTRED} opacity=".92"`),
    family(150, 426, 1.32),
    rect(48, 690, 654, 420, '#fff', 28),
    benefit('shopping-bags', '自己买，拿返现', 0),
    benefit('love-letter', '分享好物，赚佣金', 1),
    benefit('party-popper', '升级等级，收益更多', 2),
    foot,
  )
}

/** The portrait goes to the lower left with the name under it, the code to the lower right. */
export function distributorPoster(title: string, slogan: string, ground: Ground, footFill: string, ink: string) {
  // The foot runs from 1140 to 1314, between the panel above and the edge at 1334. Its words are
  // centred at 360, which leaves both ends free.
  const foot = rect(48, 1140, 654, 174, footFill, 28) + text('长按识别二维码', 360, 1238, 26, ink, CENTRED)
  return distributorPicture(title, slogan, ground, foot)
}

/** A picture above, the title and text below it, the code at the foot. */
export function articlePoster(name: string, ground: string) {
  // The scene takes its dice from the name of the poster, and is finished before svg restarts the
  // ids.
  const scene = outdoors(dice(name))
  // The inner svg shows a window of 480 by 262 from the scene and fills its frame, cutting off
  // what is too much. It ends at 344, so the white panel that starts at 328 covers its last 16.
  return svg(
    636,
    960,
    rect(0, 0, 636, 960, ground),
    `<svg x="32" y="32" width="572" height="312" viewBox="0 24 480 262" preserveAspectRatio="xMidYMid slice">${scene}</svg>`,
    rect(32, 328, 572, 392, '#fff', 20),
    rect(32, 740, 572, 194, '#fff', 20),
    text('长按识别二维码', 290, 830, 26, '#333', BOLD),
    text('阅读全文，和家长们聊一聊', 290, 868, 20, '#666'),
  )
}

/**
 * A blank white card with round corners; everything on it is added later.
 */
export const goodsPoster = () => svg(632, 1040, rect(0, 0, 632, 1040, '#fff', 20))

/**
 * The meadow is painted after the words and before the family, who therefore stand in front of it.
 */
export function sharePicture(title: string, slogan: string) {
  const [fading, ground] = fade('#DCEBFF', '#F6FAFF')
  return svg(
    500,
    400,
    fading,
    rect(0, 0, 500, 400, ground),
    disc(420, 70, 110, '#fff', 'opacity=".6"'),
    wordmark(36, 34, 44, BLUE),
    text(title, 36, 146, 44, '#2B5FAF', BOLD),
    text(slogan, 38, 186, 22, '#2B5FAF', 'opacity=".8"'),
    path('M0 372C120 330 300 340 500 366V400H0Z', '#B9DDB0'),
    family(150, 196, 1),
  )
}

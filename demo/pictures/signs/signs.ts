/*
 * Maps each name that the app asks for to a function that draws its picture. Small signs are drawn
 * here, while posters, share pictures and activity pages come from their own modules with their
 * words filled in. The closing satisfies check ties the keys to SIGN_NAMES, so a name without a
 * drawing, or a drawing without a name, is a type error. Values must be functions and not finished
 * strings, since nothing is then drawn on import.
 */
import { dice } from '../dice.ts'
import { person } from '../people.ts'
import { disc, fade, line, oval, path, rect, svg, text, thing } from '../shapes.ts'
import type { SIGN_NAMES } from '../signNames.ts'
import {
  bedtimeEssays,
  cashGreeting,
  cashLanding,
  cashTheme,
  couponTheme,
  essayRules,
  winterEssays,
} from './activities.ts'
import { BLUE, sign, wordmark } from './brand.ts'
import {
  articlePoster,
  distributorPicture,
  distributorPoster,
  goodsPoster,
  invitationPoster,
  sharePicture,
} from './posters.ts'

const logo = () => svg(96, 96, sign(0, 0, 96))

/** Something small on a quiet ground, for lists without entries. */
const nothing = (object: string) => () =>
  svg(
    260,
    190,
    oval(130, 172, 96, 10, '#8FA6C4', 'opacity=".16"'),
    path('M50 150c-18-54 20-104 70-98 20-26 76-18 82 24 30 14 28 62-4 76z', '#5B93DD', 'opacity=".1"'),
    thing(object, 130, 116, 96),
  )

/**
 * The outer call fixes the object and returns the drawing function that the table needs. The large
 * thing comes last, over the disc and the sparkles.
 */
const cheer = (object: string) => () =>
  svg(
    260,
    190,
    disc(130, 96, 78, '#FFF3CF'),
    thing('sparkles', 56, 52, 40),
    thing('sparkles', 210, 130, 30, 20),
    thing(object, 130, 98, 110),
  )

/**
 * The last two digits of the first colour are its opacity: 26 in hexadecimal is 38 of 255, about
 * 15 percent, which gives a pale ring around the full disc.
 */
const success = () =>
  svg(160, 160, disc(80, 80, 76, '#35B18B26') + disc(80, 80, 56, '#35B18B') + line('M56 82L73 98L105 64', '#fff', 10))

/**
 * The red ground begins at 90, while the disc behind the gift reaches from 8 to 192, so the gift
 * stands out over the upper edge. The pale panel ends at 490 and leaves 150 below it free.
 */
function couponPopup() {
  const [fading, ground] = fade('#FF8A5C', '#FD4D40')
  return svg(
    560,
    640,
    fading,
    rect(0, 90, 560, 550, ground, 36),
    disc(280, 100, 92, '#FFE3D6'),
    thing('wrapped-gift', 280, 96, 130),
    rect(40, 220, 480, 270, '#FFF8F1', 24),
  )
}

function couponCard() {
  // The third argument moves the end of the gradient to the right as well as down, so it runs from
  // corner to corner.
  const [fading, ground] = fade('#FFB25E', '#FF8A3D', true)
  // In a mask white keeps and black hides. A black disc centred on the upper or lower edge
  // therefore cuts a half circle of radius 12 out of the card.
  const notch = (y: number) => disc(206, y, 12, '#000')
  // The mask must have the same size as the card, for what lies outside the white is hidden. The
  // dashed line shares x = 206 with the notches and starts 12 beyond them.
  return svg(
    690,
    190,
    fading,
    `<mask id="notches">${rect(0, 0, 690, 190, '#fff')}${notch(0)}${notch(190)}</mask>`,
    rect(0, 0, 690, 190, ground, 16, 'mask="url(#notches)"'),
    `<path d="M206 24V166" stroke="#fff" stroke-width="2" stroke-dasharray="6 8" opacity=".7"/>`,
    disc(640, 40, 90, '#fff', 'opacity=".1"'),
  )
}

function nobody() {
  // The shoulders run down to the lower edge at 200, so the figure looks cut off by the frame.
  const shoulders = path('M32 200C32 150 62 132 100 132S168 150 168 200Z', '#B7C6DB')
  return svg(200, 200, rect(0, 0, 200, 200, '#E9EFF7'), disc(100, 82, 36, '#B7C6DB'), shoulders)
}

function videoCover() {
  const [fading, ground] = fade('#A9B7D9', '#6C7FA8')
  return svg(480, 270, fading, rect(0, 0, 480, 270, ground), thing('clapper-board', 240, 135, 96))
}

function heightRuler() {
  // The marks stand at 20, 40 and so on to 300. Where the place divides by 5 the rest is 0 and the
  // mark is 26 long instead of 14, which happens at 20, 120 and 220.
  const marks = Array.from({ length: 15 }, (_, place) =>
    line(`M8 ${20 + place * 20}h${place % 5 ? 14 : 26}`, '#fff', 3),
  )
  return svg(60, 320, rect(0, 0, 60, 320, '#8CC0FF', 12) + marks.join(''))
}

function more() {
  // Two by two squares with centres at 30 and 66. The sum 132 is reached just by 66 + 66, so the
  // lower right one alone is orange.
  const dots = [30, 66].flatMap((x) =>
    [30, 66].map((y) => rect(x - 12, y - 12, 24, 24, x + y === 132 ? '#FBA63A' : BLUE, 7)),
  )
  return svg(96, 96, dots.join(''))
}

/** A pattern with the corners of a QR code; it leads nowhere. */
function sampleCode() {
  // A single dice object decides all the cells below.
  const { roll } = dice('code')
  // Squares of 56, 40 and 24 lie in one another, which is 7, 5 and 3 cells of 8.
  const corner = (x: number, y: number) =>
    rect(x, y, 56, 56, '#333') + rect(x + 8, y + 8, 40, 40, '#fff') + rect(x + 16, y + 16, 24, 24, '#333')
  // Each corner takes 7 cells and one free cell beside it, so columns and rows 0 to 7 and 13 to 20
  // are kept clear, except at the lower right.
  const isCorner = (column: number, row: number) => (column < 8 && (row < 8 || row > 12)) || (column > 12 && row < 8)
  // Cells run row by row: place 22 is column 1, row 1. With 21 cells of 8 and a margin of 16 on
  // both sides the picture is 200 wide.
  const cells = Array.from({ length: 21 * 21 }, (_, place) => [place % 21, Math.floor(place / 21)] as const)
  // No roll is spent on a corner cell, because the first test already fails there. A change to
  // isCorner thus shifts the rolls of the cells after it.
  const dots = cells.filter(([column, row]) => !isCorner(column, row) && roll() < 0.5)
  return svg(
    200,
    200,
    rect(0, 0, 200, 200, '#fff'),
    ...dots.map(([column, row]) => rect(16 + column * 8, 16 + row * 8, 8, 8, '#333')),
    corner(16, 16),
    corner(128, 16),
    corner(16, 128),
  )
}

const DAY = ['#FF9A6B', '#FFC9A3'] as const
const NIGHT = ['#7A78D2', '#B9B2F0'] as const

/** The pictures that the app asks for by name. */
export const signs: Record<string, () => string> = {
  icon_logo: logo,
  'icon-09': logo,
  logo: () => svg(228, 68, wordmark(14, 8, 52, '#333')),
  share_common: () => sharePicture('陪孩子慢慢长大', '好课、好物，还有懂你的家长'),
  invite: () => sharePicture('邀请您一起带娃', '注册就送新人优惠券'),

  white: goodsPoster,
  yaoqingposter: invitationPoster,
  fenxiaoposter: () => distributorPoster('成为分销员', '把用过的好东西，分享给更多家长', DAY, '#fff', '#666'),
  posterone: () => articlePoster('posterone', '#DCEBFF'),
  postertwo: () => articlePoster('postertwo', '#FFE9D6'),
  posterthree: () => articlePoster('posterthree', '#DDF2E8'),
  posterfour: () => articlePoster('posterfour', '#FFF0C8'),

  'common-empty': nothing('open-file-folder'),
  'cart-empty': nothing('shopping-cart'),
  no_coin: nothing('coin'),
  noMoney: nothing('purse'),
  complete_answers: cheer('trophy'),
  coin_get: cheer('coin'),
  'monty-2': cheer('red-envelope'),
  buy_success: success,
  zhifuchenggong: success,
  coupon: couponPopup,
  'coupon-orange': couponCard,

  // The card of a predicted height, and the picture of a shared answer
  chizi: heightRuler,
  xiaoren: () => svg(200, 200, person(dice('xiaoren'), 'girl')),
  // The stroke lies half on each side of the radius, so the ring reaches from 55 to 77 and stays
  // within the 80 there are.
  yuanquan: () => svg(160, 160, disc(80, 80, 66, 'none', `stroke="${BLUE}" stroke-width="22" opacity=".14"`)),
  wenz_huidt: () => svg(120, 48, text('回答', 4, 38, 40, BLUE, 'font-weight="700"')),
  // The frame is set in by 2 because half of its stroke, 1.5, lies outside the rectangle and would
  // be cut off at the edge.
  kuang: () => svg(600, 400, rect(2, 2, 596, 396, '#fff', 20, `stroke="${BLUE}" stroke-width="3"`)),

  // Asked for by their paths
  portrait_default: nobody,
  video_cover: videoCover,
  nodata: nothing('books'),
  more_type: more,
  // Called without a foot, unlike the poster below, which adds the band for the code.
  free_invite_bg: () => distributorPicture('限时免费加入', '精英妈妈的专属邀请', NIGHT),
  free_invite_poster: () => distributorPoster('限时免费加入', '收到这张海报，就可以免费申请', NIGHT, '#5B59B5', '#fff'),
  wechat_qrcode: sampleCode,
  distributor_invite: () => distributorPicture('成为分销员', '把用过的好东西，分享给更多家长', DAY),
  coupon_theme: couponTheme,
  essay_winter: winterEssays,
  essay_bedtime: bedtimeEssays,
  essay_rules: essayRules,
  cash_theme: cashTheme,
  cash_landing: cashLanding,
  cash_greeting: cashGreeting,
} satisfies Record<(typeof SIGN_NAMES)[number], unknown>

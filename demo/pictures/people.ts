/*
 * Draws a mother, father, girl or boy from the shoulders up, as SVG markup without an outer svg
 * element. The measures of the face come first and are handed to the functions for body, head,
 * eyes, mouth and glasses, so these parts stay in line with each other. The dice choose colours,
 * haircut, collar, expression and extras. They are shared by all these functions and read in a
 * fixed order, so a draw added in the middle changes what comes after it for the same name.
 */
import type { Dice } from './dice.ts'
import { disc, line, oval, path } from './shapes.ts'

export type Who = 'mother' | 'father' | 'girl' | 'boy'

/**
 * Kept as literal names, so that a pick from either list still fits Who.
 */
export const parents = ['mother', 'father'] as const
export const children = ['girl', 'boy'] as const

const SKIN = ['#FCDCC4', '#F9D2B4', '#F6C9A8', '#FFE2CF']
const HAIR = ['#2A2428', '#352A2A', '#231F26', '#4B352D']
const CLOTH = ['#5B8DEF', '#F2F4F8', '#F4A896', '#8CC7B0', '#F6CF7A', '#A9B7D9', '#D98C8C', '#6C7FA8', '#E9DCC9']
const INK = '#33292B'

/** What lies behind the head, and what lies over the forehead. */
const HAIRCUTS: Record<Who, (readonly [string, string])[]> = {
  mother: [
    [
      'M50 98C44 38 156 38 150 98L153 158C150 172 50 172 47 158Z',
      'M59 94C55 60 76 42 106 43C132 45 145 66 141 96C131 86 120 72 113 58C102 76 82 88 59 94Z',
    ],
    [
      'M52 96C46 38 154 38 148 96C150 116 147 132 138 138L62 138C53 132 50 116 52 96Z',
      'M58 92C54 54 78 42 100 42C122 42 146 54 142 92C138 84 136 78 134 73C112 80 88 80 66 73C64 78 62 84 58 92Z',
    ],
    [
      'M80 32A20 19 0 1 0 120 32A20 19 0 1 0 80 32ZM58 90C54 50 146 50 142 90L136 112L64 112Z',
      'M60 88C56 54 78 43 100 43C122 43 144 54 140 88C134 72 120 62 96 60C78 62 66 74 60 88Z',
    ],
    [
      'M54 92C48 40 152 40 146 92C152 120 168 138 150 172C138 176 128 168 132 150L134 110L60 112Z',
      'M59 92C55 58 78 42 102 42C130 43 144 62 141 92C128 84 104 78 88 58C84 72 72 84 59 92Z',
    ],
  ],
  father: [
    [
      'M58 84C52 48 148 48 142 84L140 100L60 100Z',
      'M59 86C50 50 74 36 102 36C132 36 148 52 141 86C138 76 135 70 131 66C112 70 92 68 79 59C76 70 66 76 59 86Z',
    ],
    [
      'M60 84C54 50 146 50 140 84L139 98L61 98Z',
      'M60 84C54 50 76 40 100 40C124 40 146 50 140 84C137 72 133 65 127 62C110 57 90 57 73 62C67 65 63 72 60 84Z',
    ],
    [
      'M58 84C52 48 148 48 142 84L141 104L59 104Z',
      'M58 92C50 50 76 35 100 37C124 35 150 50 142 92C138 78 126 68 104 54C92 70 68 76 58 92Z',
    ],
  ],
  girl: [
    [
      'M34 102A17 23 0 1 0 66 102A17 23 0 1 0 34 102ZM134 102A17 23 0 1 0 166 102A17 23 0 1 0 134 102ZM54 96C48 42 152 42 146 96Z',
      'M55 98C50 56 76 44 100 44C124 44 150 56 145 98C141 90 139 84 137 79C114 87 86 87 63 79C61 84 59 90 55 98Z',
    ],
    [
      'M48 104C40 40 160 40 152 104C154 124 150 140 140 144L60 144C50 140 46 124 48 104Z',
      'M55 98C50 56 76 44 100 44C124 44 150 56 145 98C141 90 139 84 137 79C114 87 86 87 63 79C61 84 59 90 55 98Z',
    ],
    [
      'M44 50A17 17 0 1 0 78 50A17 17 0 1 0 44 50ZM122 50A17 17 0 1 0 156 50A17 17 0 1 0 122 50ZM54 96C48 42 152 42 146 96Z',
      'M56 96C52 58 76 45 100 45C124 45 148 58 144 96C136 82 122 72 100 62C78 72 64 82 56 96Z',
    ],
  ],
  boy: [
    [
      'M55 96C48 44 152 44 145 96L142 108L58 108Z',
      'M54 98C48 54 76 42 100 42C124 42 152 54 146 98C142 90 140 84 138 79C114 86 86 86 62 79C60 84 58 90 54 98Z',
    ],
    [
      'M57 92C50 48 150 48 143 92L141 102L59 102Z',
      'M57 92C50 56 72 42 88 42L96 34L104 42C130 40 150 56 143 92C139 80 134 74 128 72C110 76 88 74 76 68C70 74 62 80 57 92Z',
    ],
  ],
}

/** Children have a lower, rounder face; all measures follow from it. */
function faceOf(who: Who) {
  const isChild = who === 'girl' || who === 'boy'
  // A child's eyes come to 108 and an adult's to 96, while the cheeks, brows, nose and mouth are
  // set off from eyeY. Moving y therefore moves the whole face, but not the hair, whose outlines
  // are fixed.
  const [y, radiusX, radiusY] = isChild ? [100, 44, 42] : [92, 39, 44]
  return { who, isChild, y, radiusX, radiusY, eyeY: y + (isChild ? 8 : 4), eyeGap: isChild ? 18 : 16 }
}
type Face = ReturnType<typeof faceOf>

/** Head and shoulders in a square of 200. */
export function person(dice: Dice, who: Who, cloth = dice.pick(CLOTH)) {
  const face = faceOf(who)
  const skin = dice.pick(SKIN)
  const hair = dice.pick(HAIR)
  const [hairBehind, hairInFront] = dice.pick(HAIRCUTS[who])
  // The order is from back to front: the back hair goes behind the shoulders, the head covers the
  // top of the neck, and the front hair falls over the brows. Glasses and slide lie on top. The
  // tests before the rolls mean that children take no roll for glasses, and that mothers, fathers
  // and boys take none for the slide.
  return [
    path(hairBehind, hair),
    body(dice, face, skin, cloth),
    head(face, skin),
    eyes(dice, face, hair),
    mouth(dice, face),
    path(hairInFront, hair),
    !face.isChild && dice.roll() < 0.3 ? glasses(face) : '',
    who === 'girl' && dice.roll() < 0.7 ? hairSlide(dice) : '',
  ].join('')
}

/**
 * The corner of the 200 square goes to x and y. A size of 0.84 makes the square 168 wide. When
 * cloth is left out, undefined is passed on and person picks a colour itself.
 */
export function standing(dice: Dice, who: Who, x: number, y: number, size: number, cloth?: string) {
  return `<g transform="translate(${x} ${y}) scale(${size})">${person(dice, who, cloth)}</g>`
}

function body(dice: Dice, { isChild }: Face, skin: string, cloth: string) {
  // The outlines end at 204, just below the square, so no lower edge shows in a portrait. Scenes
  // have to cover that edge with a table or the ground.
  const shoulders = isChild
    ? 'M48 204C48 168 68 155 88 152L112 152C132 155 152 168 152 204Z'
    : 'M32 204C32 162 62 150 86 144L114 144C138 150 168 162 168 204Z'
  // The neck starts above the chin, which lies at 142 for a child and 136 for an adult, so no gap
  // opens between head and body. The faint black shape after it is the shadow under the chin.
  const neck = isChild ? 134 : 126
  return [
    path(shoulders, cloth),
    path(`M87 ${neck}L113 ${neck}L114 ${neck + 21}C108 ${neck + 31} 92 ${neck + 31} 86 ${neck + 21}Z`, skin),
    path(
      `M87 ${neck + 4}C94 ${neck + 15} 106 ${neck + 15} 113 ${neck + 4}L113 ${neck}L87 ${neck}Z`,
      '#000',
      'opacity=".1"',
    ),
    collar(dice.roll(), neck + 20),
  ].join('')
}

/**
 * One roll decides: below 0.35 gives two collar wings, from there to 0.6 a curved neckline, and
 * above that nothing.
 */
function collar(kind: number, top: number) {
  if (kind < 0.35) {
    const left = `M86 ${top - 2}L100 ${top + 15}L84 ${top + 24}L75 ${top + 4}Z`
    const right = `M114 ${top - 2}L100 ${top + 15}L116 ${top + 24}L125 ${top + 4}Z`
    return path(left + right, '#fff', 'opacity=".85"')
  }
  return kind < 0.6 ? line(`M85 ${top}C92 ${top + 12} 108 ${top + 12} 115 ${top}`, 'rgba(255,255,255,.7)', 4) : ''
}

function head({ isChild, y, radiusX, radiusY, eyeY, eyeGap }: Face, skin: string) {
  const cheek = (x: number) => oval(x, eyeY + 14, isChild ? 9 : 7, isChild ? 6 : 4.5, '#F58F7C', 'opacity=".38"')
  // The ears are centred on the sides of the face and drawn before it, so that the oval hides
  // their inner halves.
  return [
    disc(100 - radiusX, y + 6, 8, skin),
    disc(100 + radiusX, y + 6, 8, skin),
    oval(100, y, radiusX, radiusY, skin),
    cheek(100 - eyeGap - 6),
    cheek(100 + eyeGap + 6),
  ].join('')
}

function eyes(dice: Dice, { who, isChild, eyeY, eyeGap }: Face, hair: string) {
  const [left, right] = [100 - eyeGap, 100 + eyeGap]
  // The white glint sits up and to the right in both eyes, as if from one light.
  const open = (x: number) =>
    oval(x, eyeY, isChild ? 4.6 : 3.8, isChild ? 5.6 : 4.8, INK) + disc(x + 1.4, eyeY - 1.8, 1.4, '#fff')
  const smiling = line(`M${left - 5} ${eyeY + 1}q5 -6 10 0M${right - 5} ${eyeY + 1}q5 -6 10 0`, INK, 3.2)
  // This comes to 12 above a child's eyes and 11 above an adult's. Both brows are drawn from the
  // outer end inwards, hence the opposite signs below.
  const brow = eyeY - (isChild ? 13 : 12) + 1
  return [
    dice.roll() < 0.25 ? smiling : open(left) + open(right),
    line(`M${left - 6} ${brow}q6 -4 12 -1M${right + 6} ${brow}q-6 -4 -12 -1`, hair, who === 'father' ? 3.4 : 2.2),
  ].join('')
}

function mouth(dice: Dice, { who, isChild, eyeY }: Face) {
  const y = eyeY + (isChild ? 20 : 22)
  const nose = line(`M98 ${eyeY + 11}q2 2 4 0`, '#D98F74', 2.2)
  // An open mouth comes up in about a third of the faces. Its upper edge starts 1 above the line
  // of a closed one.
  if (dice.roll() < 0.35) return nose + path(`M91 ${y - 1}q9 3 18 0q-2 11 -9 11q-7 0 -9 -11Z`, '#C4514B')
  return nose + line(`M92 ${y}q8 7 16 0`, who === 'mother' ? '#C9524E' : '#A8524A', 3)
}

/**
 * The bridge is fixed from 96 to 104 and fits the adult eye gap of 16: lenses of radius 12 around
 * 84 and 116 end exactly there. With a child's gap of 18 they would end at 94 and 106 and leave
 * the bridge loose.
 */
function glasses({ eyeY, eyeGap }: Face) {
  const lens = (x: number) => `<circle cx="${x}" cy="${eyeY}" r="12"/>`
  const bridge = `<path d="M96 ${eyeY - 2}q4 -3 8 0" fill="none"/>`
  return `<g fill="rgba(255,255,255,.16)" stroke="#4A4550" stroke-width="2.4">${lens(100 - eyeGap)}${lens(100 + eyeGap)}${bridge}</g>`
}

function hairSlide(dice: Dice) {
  // The place is fixed and does not follow the Face, so it has to suit each of the girl's
  // haircuts.
  return disc(132, 66, 6, dice.pick(['#FA7D72', '#FFD155', '#7FB2FF'])) + disc(141, 73, 4.5, '#fff')
}

/*
 * Draws a round school badge of 200 by 200 in one picked colour, with the name on an arc, a year
 * below and an emblem in the middle. Discs of shrinking size lie on each other and form the rings,
 * and the texts use the white one between 92 and 58.
 */
import type { Dice } from './dice.ts'
import { disc, line, newId, path, rect, svg, text, textAlong } from './shapes.ts'

const COLOURS = ['#2C5FA8', '#9E3B3B', '#2B7260', '#6A4A8C', '#1F6E8C', '#8A5A2B']
const GOLD = '#FFD155'

/**
 * Each entry is called with the badge's colour, though only the book uses it, for the fold between
 * its pages.
 */
const EMBLEMS = {
  book: (colour: string) =>
    path(
      'M100 96C90 88 72 88 62 92V126C72 122 90 122 100 130C110 122 128 122 138 126V92C128 88 110 88 100 96Z',
      '#fff',
    ) +
    line('M100 96V129', colour, 3) +
    path('M100 54l5 11 12 1 -9 8 3 12 -11 -6 -11 6 3 -12 -9 -8 12 -1Z', GOLD),
  tree: () =>
    rect(96, 100, 8, 30, '#fff', 3) +
    disc(100, 80, 20, '#fff') +
    disc(84, 94, 14, '#fff') +
    disc(116, 94, 14, '#fff') +
    line('M72 134h56', GOLD, 5),
  hill: () => path('M58 128L88 76L104 102L114 88L142 128Z', '#fff') + disc(120, 68, 9, GOLD),
  torch: () =>
    path('M90 98h20l-5 36h-10Z', '#fff') +
    path('M100 52C118 70 118 92 100 94C82 92 84 76 92 72C92 64 96 58 100 52Z', GOLD),
}

/** A round badge with the school's name along its upper edge. */
export function schoolBadge(dice: Dice, name: string) {
  const colour = dice.pick(COLOURS)
  // The arc and the text along it must carry the same id.
  const ring = newId('r')
  const emblem = EMBLEMS[dice.pick(['book', 'tree', 'hill', 'torch'])](colour)
  // The part up to the first 市, 区 or 县 goes, so 南山市实验小学 becomes 实验小学. A name without these
  // characters stays whole. Later the name is spread into characters before it is cut at nine,
  // which keeps surrogate pairs together.
  const nameWithoutPlace = name.replace(/^(.*?[市区县])/, '')
  const year = String(dice.between(1908, 2008))
  return svg(
    200,
    200,
    disc(100, 100, 98, colour),
    disc(100, 100, 92, '#fff'),
    disc(100, 100, 58, colour),
    disc(100, 100, 53, 'none', 'stroke="#fff" stroke-width="1.5" opacity=".6"'),
    `<path id="${ring}" d="M31 112A70 70 0 1 1 169 112" fill="none"/>`,
    textAlong(ring, [...nameWithoutPlace].slice(0, 9).join(''), 20, colour),
    text(year, 100, 181, 15, colour, 'font-weight="700" text-anchor="middle" letter-spacing="2"'),
    emblem,
  )
}

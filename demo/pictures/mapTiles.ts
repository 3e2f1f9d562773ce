/*
 * Draws the map of an invented town as SVG tiles and serves them at zooms 13 to 18. The route
 * turns the address into three numbers, from which mapTile works out a View in town lengths. It
 * then collects the blocks, rivers, streets and names whose numbers reach into that stretch.
 * Pieces are moved by the view's left and top, and one scale on the group fits them to 256 pixels.
 * Streets and blocks draw from dice named after their own numbers, so neighbouring tiles agree
 * where they meet.
 */
import { Hono } from 'hono'
import { dice } from './dice.ts'
import { disc, line, rect, svg, text } from './shapes.ts'

// An invented town covers the world. Its lengths are the pixels of zoom 16, and all of it follows from the numbers of its
// streets, so that every tile and every zoom shows the same town.
const TILE = 256
const TOWN_ZOOM = 16
const BLOCK = 110
const RIVERS_APART = 900
const NAMES = ['松果', '青禾', '栖云', '澄湖', '望舒', '银杏', '南风', '谷雨', '白桦', '芦笛', '听泉']

const GROUND = '#F3F1EC'
const HOUSE = '#E2DFD8'
const WATER = '#AFD5F3'

/** The part of the town that a tile shows */
interface View {
  left: number
  top: number
  size: number
}

/**
 * Both ends count: from -1 to 3 gives five numbers.
 */
const numbersBetween = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, step) => from + step)

/** The numbers of what repeats every `step` and may reach into the stretch. */
const numbersNear = (start: number, size: number, step: number) =>
  numbersBetween(Math.floor(start / step) - 1, Math.ceil((start + size) / step))

/**
 * Streets stand 110 apart and shift by up to 22 either way, so street 3 lies between 308 and 352.
 * Neighbours stay at least 66 apart, which leaves a block 46 or more after its margins of 10.
 */
const streetAt = (number: number) => number * BLOCK + dice(`street ${number}`).between(-22, 22)
const isMainStreet = (number: number) => number % 4 === 0

function block({ left, top }: View, column: number, row: number, isNear: boolean) {
  const [x, y] = [streetAt(column) - left + 10, streetAt(row) - top + 10]
  const [width, height] = [streetAt(column + 1) - streetAt(column) - 20, streetAt(row + 1) - streetAt(row) - 20]
  const chance = dice(`block ${column} ${row}`)
  // The park roll comes before the test for isNear, so a park stays a park at the zooms that leave
  // out houses.
  if (chance.roll() < 0.12) {
    const pond = chance.roll() < 0.5 ? disc(x + width / 2, y + height / 2, Math.min(width, height) / 4, WATER) : ''
    return rect(x, y, width, height, '#CFE8C4', 6) + pond
  }
  if (!isNear) return ''
  const [across, down] = [chance.between(1, 3), chance.between(2, 4)]
  const [plotWidth, plotHeight] = [width / across, height / down]
  const house = (plot: number) =>
    rect(
      x + (plot % across) * plotWidth + 3,
      y + Math.floor(plot / across) * plotHeight + 3,
      plotWidth - 6,
      plotHeight - 6,
      HOUSE,
      1,
    )
  return numbersBetween(0, across * down - 1)
    .filter(() => chance.roll() < 0.85)
    .map(house)
    .join('')
}

function river({ left, top, size }: View, number: number) {
  // Steps count from the town's zero and not from the tile's edge, so the wave goes on unbroken in
  // the next tile.
  const course = numbersNear(left, size, 16).map((step) => {
    const y = number * RIVERS_APART + Math.sin(step / 14 + number) * 90
    return `${step * 16 - left} ${(y - top).toFixed(1)}`
  })
  return line(`M${course.join('L')}`, WATER, 30)
}

function streets({ left, top, size }: View, columns: number[], rows: number[]) {
  const courses = (isMain: boolean) =>
    [
      ...columns.filter((one) => isMainStreet(one) === isMain).map((one) => `M${streetAt(one) - left} 0v${size}`),
      ...rows.filter((one) => isMainStreet(one) === isMain).map((one) => `M0 ${streetAt(one) - top}h${size}`),
    ].join('')
  // Main streets go last to cover the crossings. The line of 14 over the line of 16 leaves a
  // darker edge of 1 on each side.
  return line(courses(false), '#fff', 10) + line(courses(true), '#F1D48F', 16) + line(courses(true), '#FFECB8', 14)
}

function streetName({ left, top }: View, column: number, row: number) {
  if (row % 2 || column % 3) return ''
  const name = dice(`name ${row}`).pick(NAMES) + (isMainStreet(row) ? '大街' : '路')
  return text(name, streetAt(column) - left + 24, streetAt(row) - top + 3.5, 10, '#7C776C')
}

function mapTile(zoom: number, x: number, y: number) {
  // A tile spans 256 at zoom 16, 2048 at zoom 13 and 64 at zoom 18.
  const size = TILE * 2 ** (TOWN_ZOOM - zoom)
  const view = { left: x * size, top: y * size, size }
  // The extra number before the edge is needed: with the left at 550, street 5 may lie at 572, and
  // then block 4 still shows.
  const [columns, rows] = [numbersNear(view.left, size, BLOCK), numbersNear(view.top, size, BLOCK)]
  const eachBlock = (draw: (column: number, row: number) => string) =>
    columns.flatMap((column) => rows.map((row) => draw(column, row)))
  // Later pieces cover earlier ones, so rivers run over houses and streets cross the rivers.
  return svg(
    TILE,
    TILE,
    rect(0, 0, TILE, TILE, GROUND),
    `<g transform="scale(${TILE / size})">`,
    ...eachBlock((column, row) => block(view, column, row, zoom >= 15)),
    ...numbersNear(view.top, size, RIVERS_APART).map((number) => river(view, number)),
    streets(view, columns, rows),
    ...(zoom >= TOWN_ZOOM ? eachBlock((column, row) => streetName(view, column, row)) : []),
    '</g>',
  )
}

export const mapTiles = new Hono()

mapTiles.get('/tiles/:zoom{1[3-8]}/:x{[0-9]+}/:file{[0-9]+\\.svg}', (context) => {
  const { zoom, x, file } = context.req.param()
  // parseInt stops at the dot, so 12.svg gives 12. Zoom 13 has 8192 tiles each way, and a number
  // of 8192 or more is not found.
  const [z, column, row] = [Number(zoom), Number(x), Number.parseInt(file, 10)]
  if (Math.max(column, row) >= 2 ** z) return context.notFound()
  const tile = mapTile(z, column, row)
  return context.body(tile, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' })
})

/*
 * Draws the covers of courses and the wide banners from a name and a dice object. The name is
 * split into a title and a line under it, and whatever the name does not supply, such as colours,
 * people or objects, is picked with the dice. Those picks share one dice object, so adding one or
 * changing their order can alter the ones that follow.
 */
import type { Dice } from './dice.ts'
import { parents, standing } from './people.ts'
import { disc, fade, line, rect, svg, text, thing } from './shapes.ts'
import { splitTitle } from './titles.ts'

const COURSES = [
  ['#3E86F5', '#6FB1FF'],
  ['#2FA58A', '#74CDB0'],
  ['#F08A5C', '#F9B98A'],
  ['#7A78D2', '#A9A6EC'],
  ['#E0717F', '#F3A5A5'],
  ['#3F6FB5', '#7DA6DA'],
] as const

const BANNERS = [
  ['#DCEBFF', '#F2F8FF'],
  ['#FFE9D6', '#FFF6EC'],
  ['#DDF2E8', '#F3FBF6'],
  ['#FFF0C8', '#FFFAEC'],
] as const

const BANNER_THINGS = [
  'books',
  'backpack',
  'globe-showing-asia-australia',
  'rocket',
  'artist-palette',
  'telescope',
  'teddy-bear',
  'potted-plant',
]

/** The title before a colon, and the line under it after the colon. */
function titleParts(name: string) {
  // Full and half width colons and bars all split. Parts after the second are dropped, and a name
  // without a sign gives an undefined subtitle.
  const [title = '', subtitle] = name.split(/[：:｜|]/)
  return { title, subtitle }
}

export function course(dice: Dice, name: string) {
  const [from, to] = dice.pick(COURSES)
  const [fading, ground] = fade(from, to, true)
  const { title, subtitle } = titleParts(name)
  // A title of up to 6 characters stays on one line; a longer one may become two.
  const lines = splitTitle(title, 6)
  // The first line alone decides: 6 characters give size 38, while a title of 8 cut into 4 and 4
  // gets 46.
  const size = lines[0]!.length > 5 ? 38 : 46
  const lineHeight = size + 12
  // Two lines start 24 higher than one, so that the block stays near the same middle. At size 46
  // they stand at 126 and 126 + 58 = 184, and the slogan follows at 224.
  const firstLine = 150 - (lines.length - 1) * 24
  const teacher = standing(dice, dice.pick(parents), 242, 146, 1.1, '#FDFDFD')
  const lastLine = firstLine + (lines.length - 1) * lineHeight
  // An empty subtitle, as after a colon at the end, also counts as missing. The dice are asked
  // just in that case.
  const slogan = subtitle || dice.pick(['名师带学 每天十五分钟', '小班互动 随时回看', '从兴趣开始'])
  return svg(
    480,
    360,
    fading,
    rect(0, 0, 480, 360, ground),
    disc(356, 214, 150, '#fff', 'opacity=".13"'),
    disc(356, 214, 110, '#fff', 'opacity=".14"'),
    disc(40, 330, 60, '#fff', 'opacity=".08"'),
    line('M392 52h40M412 32v40', 'rgba(255,255,255,.4)', 5),
    teacher,
    ...lines.map((words, row) => text(words, 76, firstLine + row * lineHeight, size, '#fff', 'font-weight="700"')),
    text(slogan, 78, lastLine + 40, 20, '#fff', 'opacity=".9"'),
    rect(76, 262, 118, 34, '#fff', 17),
    text(`共 ${dice.pick([12, 16, 20, 24, 30])} 讲`, 135, 286, 18, from, 'font-weight="700" text-anchor="middle"'),
  )
}

export function banner(dice: Dice, name: string) {
  const [from, to] = dice.pick(BANNERS)
  // One blue stands twice in the list and so holds two of its four places.
  const ink = dice.pick(['#2B5FAF', '#2B5FAF', '#8A4B2D', '#2A6B57'])
  const [fading, ground] = fade(from, to, true)
  const { title, subtitle } = titleParts(name)
  // The middle thing is painted last and largest: it spans 485 to 627 and overlaps both
  // neighbours, which reach to 512 and from 598. The list must hold at least three names.
  const [middle, left, right] = dice.some(BANNER_THINGS, 3)
  return svg(
    690,
    230,
    fading,
    rect(0, 0, 690, 230, ground),
    disc(560, 150, 130, '#fff', 'opacity=".55"'),
    disc(664, 40, 50, '#fff', 'opacity=".4"'),
    thing(left!, 470, 158, 84, -8, true),
    thing(right!, 640, 156, 84, 8, true),
    thing(middle!, 556, 122, 142, 0, true),
    text(title, 40, 104, 42, ink, 'font-weight="700"'),
    text(subtitle || '陪孩子慢慢长大', 42, 150, 24, ink, 'opacity=".75"'),
  )
}

/*
 * Draws the heads, rule cards and red envelope pages of the activities as SVG strings. Two frames
 * do the shared work: theme lays a scene under the words of a 750 by 400 head, and redEnvelope
 * sets further cards below a common top. The order of the arguments is the order of painting, so a
 * later shape covers an earlier one. Calling svg restarts the ids of gradients and things, so all
 * parts of a picture have to be made before it runs, as they are when they are its arguments.
 */
import { dice } from '../dice.ts'
import { standing } from '../people.ts'
import { disc, fade, path, rect, svg, text, thing } from '../shapes.ts'

const WIDTH = 750
const BOLD = 'font-weight="700"'
const CENTRED = 'text-anchor="middle"'
const THEME_HEIGHT = 400
const LINE_HEIGHT = 64
const RED = '#FA5D52'

/** A white card with a heading and numbered lines */
function rulesCard(top: number, heading: string, colour: string, lines: string[]) {
  // The baseline of a row depends on the top of the card: with top 0 the rows stand at 124, 188,
  // 252 and 316. The disc sits 9 above the baseline, so that the number looks centred in it.
  const rows = lines.map((words, row) => {
    const y = top + 124 + row * LINE_HEIGHT
    return (
      disc(62, y - 9, 17, colour) +
      text(String(row + 1), 62, y - 1, 22, '#fff', CENTRED) +
      text(words, 94, y, 27, '#555')
    )
  })
  // The card grows with its rows: four lines make it 110 + 4 * 64 = 366 high. It has to come first
  // in the returned string, or it would cover the words.
  const card = rect(20, top, 710, 110 + lines.length * LINE_HEIGHT, '#fff', 12)
  return card + text(heading, 44, top + 60, 32, '#333', BOLD) + rows.join('')
}

function redEnvelope(height: number, title: string, subtitle: string, ...more: string[]) {
  // The first value is the definition, which must itself be put into the picture; the second is
  // the fill that refers to it by id.
  const [fading, ground] = fade('#FF7A5C', '#FFC9A3')
  return svg(
    WIDTH,
    height,
    fading,
    rect(0, 0, WIDTH, height, ground),
    text(title, 375, 130, 64, '#fff', `${BOLD} ${CENTRED}`),
    text(subtitle, 375, 190, 30, '#fff', CENTRED),
    disc(375, 390, 150, '#fff', 'opacity=".3"'),
    thing('coin', 180, 440, 90, -15, true),
    thing('coin', 575, 330, 70, 20, true),
    thing('sparkles', 200, 290, 64),
    thing('red-envelope', 375, 390, 240, 8, true),
    ...more,
  )
}

/** The head of a tab: words at the left, over a scene that leaves them room. */
function theme(sky: [string, string], [title, subtitle, promise]: [string, string, string], ...scene: string[]) {
  // The scene was built by the caller before this gradient, so its things hold the lower ids. They
  // stay distinct because svg, which resets the counter, is called last.
  const [fading, ground] = fade(...sky)
  return svg(
    WIDTH,
    THEME_HEIGHT,
    fading,
    rect(0, 0, WIDTH, THEME_HEIGHT, ground),
    ...scene,
    text(title, 44, 130, 68, '#fff', BOLD),
    text(subtitle, 46, 186, 30, '#fff'),
    rect(44, 216, promise.length * 24 + 44, 50, '#fff', 25),
    text(promise, 66 + promise.length * 12, 250, 24, sky[0], `${BOLD} ${CENTRED}`),
  )
}

/** Snow, stars or confetti */
const specks = (colour: string) =>
  Array.from({ length: 30 }, (_, n) =>
    disc((n * 263) % WIDTH, (n * n * 37) % 330, 2 + (n % 4), colour, 'opacity=".45"'),
  )

/**
 * Both shapes run down to the lower edge at 400, and the near hill is painted over the far one.
 */
const hills = (far: string, near: string) =>
  path('M0 340Q170 290 380 330T750 300V400H0Z', far) + path('M0 380Q260 330 480 362T750 350V400H0Z', near)

/**
 * The trees come before the hills and so stand behind them, while the snowman and the sled come
 * after and stand in front.
 */
export const winterEssays = () =>
  theme(
    ['#2F74DE', '#A9D2FF'],
    ['寒假征文', '陪孩子过的这个冬天', '写故事，赢好礼'],
    ...specks('#fff'),
    thing('evergreen-tree', 700, 250, 150),
    thing('evergreen-tree', 410, 290, 100),
    hills('#E3F0FF', '#fff'),
    thing('snowman-without-snow', 560, 240, 270, 0, true),
    thing('sled', 300, 345, 84, -6),
    thing('snowflake', 420, 70, 48, 15),
    thing('snowflake', 700, 84, 60),
  )

export const bedtimeEssays = () =>
  theme(
    ['#34377F', '#8583D6'],
    ['晚安征文', '我和孩子的睡前时光', '写故事，赢好礼'],
    ...specks('#FFE9A8'),
    thing('crescent-moon', 660, 90, 110),
    hills('#5B59B5', '#47479A'),
    thing('teddy-bear', 590, 270, 190, 6, true),
    thing('open-book', 460, 320, 130, -8, true),
  )

/**
 * The gift follows the two people, so that it covers them where they overlap.
 */
export const couponTheme = () =>
  theme(
    [RED, '#FFB877'],
    ['邀好友 领券', '邀满5位，得30元优惠券', '全场通用，没有门槛'],
    ...specks('#FFF3C4'),
    disc(590, 290, 190, '#fff', 'opacity=".22"'),
    standing(dice('inviter'), 'mother', 410, 168, 1.15, '#FDFDFD'),
    standing(dice('friend'), 'father', 540, 158, 1.2, '#5B8DEF'),
    thing('wrapped-gift', 592, 358, 100, -6, true),
    thing('admission-tickets', 596, 96, 110, -14, true),
    thing('sparkles', 690, 70, 54),
  )

/** A white card with a heading, and a picture over two lines for each entry */
function giftsCard(top: number, heading: string, gifts: [picture: string, name: string, note: string][]) {
  // The 710 of the card are shared out evenly and each entry is centred in its share: two entries
  // stand at 197.5 and 552.5, three at about 138, 375 and 612.
  const columns = gifts.map(([picture, name, note], column) => {
    const x = 20 + (710 / gifts.length) * (column + 0.5)
    return (
      disc(x, top + 150, 56, '#FFF1E8') +
      thing(picture, x, top + 150, 72) +
      text(name, x, top + 250, 30, RED, `${BOLD} ${CENTRED}`) +
      text(note, x, top + 290, 24, '#777', CENTRED)
    )
  })
  return rect(20, top, 710, 330, '#fff', 12) + text(heading, 44, top + 60, 32, '#333', BOLD) + columns.join('')
}

/**
 * Four rules make a card 366 high, which leaves 16 free below it; a fifth line would need a taller
 * picture.
 */
export const essayRules = () =>
  svg(
    WIDTH,
    382,
    rulesCard(0, '活动规则', '#3188FF', [
      '点“我要参加”发布主题贴，就是投稿',
      '写自己和孩子的真实故事，可以配图',
      '每人投稿不限篇数，最多获奖一次',
      '活动结束后公布名单，奖品发到“优惠券”',
    ]),
  )

/**
 * The tops of the cards are set by hand: the gifts reach from 630 to 960, the rules from 984 to
 * 1350. One more rule adds 64 to the second card.
 */
export const cashTheme = () =>
  redEnvelope(
    1450,
    '邀好友 得现金',
    '每邀请一位好友，得5元现金和200金币',
    giftsCard(630, '您能得到', [
      ['coin', '200金币', '好友注册后到账'],
      ['money-bag', '5元现金', '好友首次消费后到账'],
    ]),
    rulesCard(984, '怎样领红包', RED, [
      '点右上角的分享，把红包发给好友',
      '好友填写手机号并注册，您得200金币',
      '好友首次消费或提现，您得5元现金',
      '现金存入余额，可以购物或提现',
    ]),
  )

/** The page lays its form over the free middle. */
export const cashLanding = () =>
  redEnvelope(
    1540,
    '新人红包',
    '注册就能领，绘本文具都能用',
    giftsCard(1160, '红包可以买', [
      ['books', '绘本', '家长们读过的'],
      ['backpack', '文具', '开学用得上的'],
      ['artist-palette', '好课', '孩子爱上的'],
    ]),
  )

/**
 * There is no ground here, so the page shows through around the three things.
 */
export const cashGreeting = () =>
  svg(626, 130, thing('party-popper', 230, 70, 70), thing('wrapped-gift', 313, 62, 110), thing('sparkles', 396, 70, 60))

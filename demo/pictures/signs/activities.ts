import { disc, fade, rect, svg, text, thing } from '../shapes.ts'

const WIDTH = 750
const BOLD = 'font-weight="700"'
const CENTRED = 'text-anchor="middle"'
const LINE_HEIGHT = 64

/** A white card with a heading and numbered lines */
function rulesCard(top: number, heading: string, colour: string, lines: string[]) {
  const rows = lines.map((words, row) => {
    const y = top + 124 + row * LINE_HEIGHT
    return (
      disc(62, y - 9, 17, colour) +
      text(String(row + 1), 62, y - 1, 22, '#fff', CENTRED) +
      text(words, 94, y, 27, '#555')
    )
  })
  const card = rect(20, top, 710, 110 + lines.length * LINE_HEIGHT, '#fff', 12)
  return card + text(heading, 44, top + 60, 32, '#333', BOLD) + rows.join('')
}

function redEnvelope(height: number, title: string, subtitle: string, ...more: string[]) {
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

export const cashTheme = () =>
  redEnvelope(
    1010,
    '邀好友 得现金',
    '每邀请一位好友，得5元现金和200金币',
    rulesCard(610, '怎样领红包', '#FA5D52', [
      '点右上角的分享，把红包发给好友',
      '好友填写手机号并注册，您得200金币',
      '好友首次消费或提现，您得5元现金',
      '现金存入余额，可以购物或提现',
    ]),
  )

export const cashLanding = () => redEnvelope(660, '新人红包', '注册就能领，绘本文具都能用')

export const cashGreeting = () =>
  svg(626, 130, thing('party-popper', 230, 70, 70), thing('wrapped-gift', 313, 62, 110), thing('sparkles', 396, 70, 60))

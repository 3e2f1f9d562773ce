// Every picture under public/static: path → how it is drawn. `npm run draw` writes them.
// glyph: a drawing in one colour; tile: a white drawing on a round coloured tile; anything else is SVG or HTML of its own.
const tones = {
  sky: '#3188ff',
  leaf: '#35b18b',
  sun: '#fba63a',
  rose: '#f97a6d',
  gold: '#ffd155',
  grey: '#989995',
  ink: '#333333',
}
/**
 * The light end of the gradient on a tile, which runs from here to the colour of the same name in
 * tones. Both objects need the same keys: a tone without an entry here would put "undefined" into
 * the gradient, and the browser would drop the whole background, leaving a white drawing on
 * nothing.
 */
const lights = {
  sky: '#6db1ff',
  leaf: '#6fd3b1',
  sun: '#ffce6b',
  rose: '#ffa595',
  gold: '#ffe08a',
  grey: '#b9bab7',
  ink: '#666666',
}

/**
 * Only describes the picture. The markup comes about when draw-pictures.js calls html and hands in
 * its icon function, so this module needs no access to the icon set. The size is the side of a
 * square in CSS pixels.
 */
const glyph = (drawing, colour, size = 48) => ({
  size: [size, size],
  // The colour is a key of tones or else any CSS colour: 'sky' gives #3188ff, while '#ffffff' is
  // no key and passes through as it is. Where a word is both, the tone wins, so 'grey' gives
  // #989995.
  html: (icon) => icon(drawing, tones[colour] ?? colour, '100%'),
})
/**
 * Unlike glyph, this takes only the names of tones, since the name is looked up in both palettes
 * and has no fallback.
 */
const tile = (drawing, tone, size = 56) => ({
  size: [size, size],
  // The drawing takes 56% of the width of the tile, about 31 of 56 pixels, and the rest shows the
  // gradient around it.
  html: (icon) =>
    `<div class="tile" style="background:linear-gradient(150deg,${lights[tone]},${tones[tone]})">${icon(drawing, '#fff', '56%')}</div>`,
})
/**
 * The general form behind the helpers below: html is a function, not a string, and may ignore the
 * icon function that it receives.
 */
const drawn = (width, height, html) => ({ size: [width, height], html })
/**
 * An entry without html. draw-pictures.js looks at file first and reads the SVG of that name from
 * src/styles/img, which the rule for #picture > svg then stretches to the size given here.
 */
const file = (name, width, height) => ({ size: [width, height], file: name })
/**
 * The colour goes straight into the style, so callers pass tones.sky or a hex value, not the name
 * 'sky'. The height of 20 equals the line height of .label, which keeps the text in the middle;
 * change both together.
 */
const label = (text, colour) => drawn(68, 20, () => `<div class="label" style="background:${colour}">${text}</div>`)
/**
 * The number lies over the shield, because .level b is positioned absolutely across the whole box.
 * Its line height of 26 in a box of 28 sets the digits one pixel above the middle.
 */
const level = (number, tone) =>
  drawn(28, 28, (icon) => `<div class="level">${icon('shield-fill', tones[tone], '100%')}<b>${number}</b></div>`)
/**
 * The tone is a name from tones, but the ink is a CSS colour. The path is stroked and not filled,
 * in coordinates of 0 to 48, and the disc of radius 23 leaves one unit free at the edge.
 */
const coin = (tone, ink, path) =>
  drawn(
    48,
    48,
    () =>
      `<svg viewBox="0 0 48 48"><circle cx="24" cy="24" r="23" fill="${tones[tone]}"/><path d="${path}" fill="none" stroke="${ink}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></svg>`,
  )
/**
 * A yuan sign: two arms that meet at 24,23, a stem down to 36 and two bars at 24 and 30. The one
 * object serves two paths in pictures, so a change here alters both files.
 */
const cashCoin = coin('rose', '#ffffff', 'M17 13l7 10 7-10M24 23v13M17 24h14M17 30h14')
/**
 * The ring ends .01 beside its start, since an SVG arc whose ends coincide is not drawn at all.
 * The square inside runs from 19.5 to 28.5, which centres it on 24.
 */
const goldCoin = coin('gold', '#c98a14', 'M24 9a15 15 0 1 0 .01 0M19.5 19.5h9v9h-9z')
/**
 * Each line becomes a paragraph of its own under the drawing. The join matters: an array placed
 * directly in a template string would bring commas between the paragraphs.
 */
const guide = (width, height, drawing, lines) =>
  drawn(
    width,
    height,
    (icon) =>
      `<div class="guide">${icon(drawing, tones.sky, '34%')}${lines.map((line) => `<p>${line}</p>`).join('')}</div>`,
  )
/**
 * The viewBox is twice the size of the picture, so at the scale of draw-pictures.js one unit is
 * one pixel of the file. The two arcs cut half circles of radius 12 into the upper and lower edge
 * between 194 and 218, and the dashed seam joins them at their centre, 206. Whoever moves one has
 * to move the other. The fill may be translucent: #fa5d521f is about 12% opaque.
 */
const ticket = (fill, seam) =>
  drawn(
    345,
    95,
    () =>
      `<svg viewBox="0 0 690 190"><path d="M16 0H194a12 12 0 0 0 24 0H674q16 0 16 16V174q0 16-16 16H218a12 12 0 0 0-24 0H16q-16 0-16-16V16Q0 0 16 0" fill="${fill}"/><path d="M206 24V166" stroke="${seam}" stroke-width="2" stroke-dasharray="6 8" opacity=".7"/></svg>`,
  )
/**
 * Each step is a list of drawing, tone and text. The width of 330 holds three steps of 70 and two
 * arrows of 14, with 92 pixels left to spread between them; a fourth step would need a wider
 * picture.
 */
const steps = (...list) =>
  drawn(330, 72, (icon) => {
    // Borrows only the markup of a tile. Its own size of 56 is not used here, as .steps .tile in
    // the styles sets 42 pixels.
    const shown = list.map(([drawing, tone, text]) => `<div><div>${tile(drawing, tone).html(icon)}</div>${text}</div>`)
    // The arrow is the separator of the join, so three steps get two arrows and none follows the
    // last.
    return `<div class="steps">${shown.join(icon('caret-right-bold', tones.grey, '14px'))}</div>`
  })

export const pictures = {
  'btn-home1.png': glyph('house', 'grey'),
  'btn-home.png': glyph('house-fill', 'sky'),
  'btn_community_n.png': glyph('chats-circle', 'grey'),
  'btn_community_s.png': glyph('chats-circle-fill', 'sky'),
  'btn_mall_n.png': glyph('bag-simple', 'grey'),
  'btn_mall_s.png': glyph('bag-simple-fill', 'sky'),
  'btn-my.png': glyph('user-circle', 'grey'),
  'btn-my1.png': glyph('user-circle-fill', 'sky'),

  'nav_icon_black.png': glyph('caret-left', 'ink'),
  'nav_icon_blue.png': glyph('caret-left', 'sky'),
  'back_white.png': glyph('caret-left', '#ffffff'),
  'play.png': drawn(44, 44, (icon) => `<div class="play">${icon('play-fill', '#fff', '46%')}</div>`),
  'slider.png': drawn(40, 40, () => '<div class="thumb"></div>'),
  'corner_mark_up.png': glyph('arrow-fat-up-fill', 'rose', 20),
  'corner_mark_rect_new.png': drawn(36, 20, () => '<div class="corner">新</div>'),
  'images/icon_empty.png': glyph('x-circle-fill', 'ink', 32),
  'images/icon_wechat.png': tile('wechat-logo-fill', 'leaf', 40),
  'icon_camera.png': tile('camera-fill', 'sky', 40),
  'location.png': glyph('map-pin-fill', 'sky', 36),
  'finished.png': drawn(
    64,
    64,
    () =>
      '<svg viewBox="0 0 64 64" fill="none" stroke="#fff"><circle cx="32" cy="32" r="30" stroke-width="2"/><circle cx="32" cy="32" r="26.5" stroke-dasharray="2 2"/><text x="32" y="37" transform="rotate(-18 32 32)" fill="#fff" stroke="none" font-size="14" font-weight="600" text-anchor="middle">已评价</text></svg>',
  ),
  'empty-image/wait.png': glyph('truck-duotone', 'sky', 96),
  'medal.png': tile('medal-fill', 'sun', 80),
  'reward_icon.png': glyph('medal-fill', 'sun', 36),
  'not_reward_icon.png': glyph('medal', 'grey', 36),
  'head-2.png': drawn(120, 120, (icon) => `<div class="nobody">${icon('user-fill', '#b7c6db', '70%')}</div>`),
  'logo.png': drawn(96, 96, (icon) => `<div class="logo">${icon('plant-fill', '#fff', '64%')}</div>`),

  'h5_logo.png': drawn(48, 48, (icon) => `<div class="logo">${icon('plant-fill', '#fff', '64%')}</div>`),
  'submit_success.png': glyph('check-circle-fill', 'leaf', 72),

  'post.png': glyph('pencil-simple-line-fill', 'sky'),
  'ask.png': glyph('question-fill', 'sun'),
  'video.png': glyph('video-camera-fill', 'rose'),
  'vote.png': drawn(
    222,
    166,
    (icon) => `<div class="cover">${icon('chart-bar-horizontal-fill', tones.sky, '44%')}</div>`,
  ),

  'index/selection.png': tile('graduation-cap-fill', 'sky'),
  'index/pk.png': tile('scales-fill', 'leaf'),
  'index/activity.png': tile('calendar-star-fill', 'sun'),
  'index/children.png': tile('identification-card-fill', 'rose'),
  'index/youngup/process.png': tile('signpost-fill', 'sky'),
  'index/youngup/arrange.png': tile('calendar-dots-fill', 'leaf'),
  'index/youngup/file.png': tile('file-text-fill', 'sun'),
  'index/youngup/date.png': tile('folder-open-fill', 'rose'),
  'index/youngup/exchange.png': tile('chats-circle-fill', 'sky'),
  'index/notice.png': drawn(
    240,
    160,
    (icon) => `<div class="cover">${icon('bell-ringing-fill', tones.sun, '56%')}</div>`,
  ),
  'index/children_fils/icon_boy.png': file('boy', 64, 64),
  'index/children_fils/icon_girl.png': file('girl', 64, 64),
  'index/children_fils/pic_head.png': drawn(
    120,
    120,
    (icon) => `<div class="nobody">${icon('baby', '#8fa9cc', '64%')}</div>`,
  ),
  'money.png': cashCoin,
  'gold.png': goldCoin,
  'images/rmb.png': cashCoin,
  'images/gold.png': goldCoin,
  'images/coupon.png': glyph('ticket-fill', 'rose'),
  'content-empty.png': file('empty', 260, 190),
  'nothing.png': file('empty', 260, 190),
  'not_allowed.png': file('empty', 260, 190),

  'share/btn_wechat.png': tile('wechat-logo-fill', 'leaf'),
  'share/btn_circle.png': tile('aperture-fill', 'leaf'),
  'share/btn_qq.png': tile('chat-teardrop-dots-fill', 'sky'),
  'share/btn_space.png': tile('star-fill', 'sun'),
  'share/btn_copy.png': tile('link-simple-bold', 'grey'),
  'share/btn_poster.png': tile('image-fill', 'rose'),
  'btn_edit.png': tile('note-pencil-fill', 'sky'),
  'btn_delete.png': tile('trash-fill', 'rose'),
  'btn_collection_n.png': tile('star-bold', 'grey'),
  'btn_collection_s.png': tile('star-fill', 'sun'),
  'icon_report.png': tile('flag-fill', 'rose'),
  'icon_feedback@2x.png': tile('eraser-fill', 'leaf'),
  'wechat_share_arrow.png': glyph('arrow-bend-right-up', '#ffffff', 60),

  'my/activity.png': glyph('calendar-star-fill', 'sun'),
  'my/icon_distribution_center.png': glyph('share-network-fill', '#8f6212'),
  'my/newbie_task.png': tile('gift-fill', 'rose'),
  'my/gold_Invitation.png': tile('user-plus-fill', 'sky'),
  'my/gold_common.png': tile('chat-text-fill', 'leaf'),
  'my/children_files.png': glyph('baby', 'ink'),
  'my/conversion.png': glyph('gift', 'ink'),
  'my/icon_my_collection.png': glyph('star-fill', 'sun'),
  'my/icon_my_published.png': glyph('paper-plane-tilt-fill', 'sky'),
  'my/icon_my_attention.png': glyph('heart-fill', 'rose'),
  'my/icon_my_notice.png': glyph('bell-fill', 'leaf'),

  'distributor/limited_time.png': tile('clock-bold', 'rose', 24),
  'distributor/close.png': glyph('x-circle', '#ffffff', 32),
  'distributor/fingerprint.png': glyph('fingerprint', '#ffffff', 32),
  'distributor/logo.png': drawn(
    171,
    54,
    (icon) => `<div class="wordmark"><div class="logo">${icon('plant-fill', '#fff', '64%')}</div>Velmora</div>`,
  ),
  'distributor/level0.png': label('新手妈妈', tones.sky),
  'distributor/level1.png': label('精英妈妈', tones.rose),
  'distributor/level2.png': label('明星妈妈', tones.sun),
  'distributor/level3.png': label('大神妈妈', '#fa5d52'),
  'my/creator/distribution.png': tile('share-network-fill', 'sun', 28),
  'my/creator/NUM-1.png': level(1, 'sky'),
  'my/creator/NUM-2.png': level(2, 'rose'),
  'my/creator/NUM-3.png': level(3, 'sun'),
  'my/creator/NUM-4.png': level(4, 'leaf'),
  'my/creator/NUM-5.png': level(5, 'sky'),
  'my/creator/NUM-6.png': level(6, 'rose'),
  'my/creator/NUM-7.png': level(7, 'sun'),
  'my/creator/NUM-8.png': level(8, 'leaf'),
  'my/creator/NUM-9.png': level(9, 'sky'),
  'my/creator/NUM-10.png': level(10, 'rose'),
  'creator/hierarchy.png': tile('crown-simple-fill', 'sun', 32),
  'creator/work.png': tile('article-fill', 'sky'),
  'creator/cash.png': tile('wallet-fill', 'rose'),

  'activity/coupon-bgi.png': drawn(
    8,
    200,
    () => `<div class="cover" style="background:linear-gradient(${tones.sun}1f,${tones.sun}00)"></div>`,
  ),
  'activity/coupon-alone.png': ticket('#fa5d521f', '#fa5d52'),
  'activity/coupon-blue.png': ticket(tones.sky, '#fff'),
  'activity/coupon-step.png': steps(
    ['share-fat-fill', 'sky', '分享链接'],
    ['user-plus-fill', 'leaf', '好友注册'],
    ['ticket-fill', 'rose', '领取优惠券'],
  ),
  'activity/title.png': glyph('sparkle-fill', 'sun', 20),
  'activity/invite.png': glyph('gift-duotone', 'sun', 110),

  'attention/top.png': drawn(
    375,
    174,
    (icon) =>
      `<div class="banner">${icon('wechat-logo-fill', '#fff', '22%')}<b>关注公众号，消息不错过</b><span>订单、孩子档案和活动提醒都在这里</span></div>`,
  ),
  'attention/second.png': guide(292, 205, 'magnifying-glass', ['打开微信，点右上角搜索', '粘贴名称，选择“公众号”']),
  'attention/attention.png': guide(280, 253, 'user-plus', ['进入公众号主页', '点“关注公众号”']),
  'attention/last.png': guide(148, 128, 'check-circle-fill', ['关注成功']),
  'attention/code.png': guide(162, 162, 'qr-code', ['长按识别二维码']),
}

/**
 * The styles that draw-pictures.js puts before each picture. The classes are those that the html
 * functions above write, so a name has to change in both places. Percentages count from #picture,
 * whose size is set inline, and what sticks out of it is cut off. Order matters: .play, .nobody,
 * .logo and .cover replace the radius of 36% from the shared rule only because they come after it
 * with equal weight. The transparent body goes with omitBackground in the screenshot.
 */
export const look = `
* { box-sizing: border-box; margin: 0 }
body { font: 600 14px/1.5 'Noto Sans CJK SC', sans-serif; background: transparent }
#picture { display: grid; place-items: center; overflow: hidden }
#picture > svg, #picture > img { width: 100%; height: 100% }
.tile, .play, .nobody, .logo, .cover { display: grid; place-items: center; width: 100%; height: 100%; border-radius: 36% }
.play { border: 2px solid #fff; border-radius: 50%; background: rgba(20, 28, 40, .45) }
.nobody { border-radius: 50%; background: #e8eff8 }
.logo { border-radius: 24%; background: linear-gradient(150deg, #6db1ff, #3188ff) }
.wordmark { display: flex; align-items: center; gap: 9px; color: #3188ff; font-size: 28px }
.wordmark .logo { width: 42px; height: 42px }
.cover { border-radius: 0; background: #eaf3ff }
.thumb { width: 88%; height: 88%; border-radius: 50%; background: #fff; box-shadow: 0 1px 4px rgba(33, 62, 105, .35) }
.corner { width: 100%; height: 100%; border-radius: 10px 10px 10px 0; background: #fa5d52; color: #fff; font-size: 13px; line-height: 20px; text-align: center }
.label { width: 100%; height: 100%; border-radius: 10px; color: #fff; font-size: 12px; line-height: 20px; text-align: center }
.level { position: relative; width: 100%; height: 100% }
.level b { position: absolute; inset: 0; color: #fff; font-size: 14px; line-height: 26px; text-align: center }
.banner, .guide { display: grid; place-content: center; justify-items: center; width: 100%; height: 100%; text-align: center }
.banner { background: linear-gradient(150deg, #6db1ff, #3188ff); color: #fff; font-size: 20px }
.banner span { font-size: 13px; font-weight: 400 }
.guide { gap: 2px; border-radius: 12px; background: #f3f5f8; color: #333; font-size: 13px; font-weight: 400 }
.steps { display: flex; justify-content: space-evenly; width: 100%; color: #8a8a8a; font-size: 13px; font-weight: 400; text-align: center }
.steps > div { width: 70px }
.steps > svg { margin-top: 14px }
.steps .tile { width: 42px; height: 42px; margin: 0 auto 6px }
.guide svg { margin-bottom: 6px }
`

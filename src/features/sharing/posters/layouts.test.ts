/*
 * Checks where poster texts break and where the layouts put them, without a real canvas. Measuring
 * is replaced by a simple product, so each expected break can be worked out by hand. Articles are
 * laid out directly, while the kinds that carry a user go through layoutOf, with fakeServer
 * answering for the profile and the short link.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { ePosterType } from '../enums'
import { giveAwayText } from './canvasPoster'
import { fitLines, splitTitle } from './fitting'
import { articleLayout } from './layouts'
import { layoutOf } from './serverPoster'

// Every character is as wide as the font is high.
vi.mock('@/kit/drawing/canvas', () => ({
  // The first number in the font is the width of a character, so four characters in "bold 14px
  // sans-serif" measure 56. Counting segments keeps a family emoji at one.
  textWidth: (text: string, font: string) => [...new Intl.Segmenter().segment(text)].length * Number(/\d+/.exec(font)),
}))

beforeEach(() => actAs())

/**
 * Six characters measure exactly 60, which already counts as too wide, so five stay on a line that
 * is broken. A text of just six still fits, as its last character is not measured.
 */
const FIVE_WIDE = { width: 60, font: '10px serif' }
const FAMILY = '👨‍👩‍👧'

// For twelve letters the first line takes five and leaves seven. The last line has room for five
// again and gives up two of them for the dots, hence "fgh...".
test.each([
  ['', ['']],
  ['abcdef', ['abcdef']],
  ['abcdefg', ['abcde', 'fg']],
  ['abcdefghijk', ['abcde', 'fghijk']],
  ['abcdefghijkl', ['abcde', 'fgh...']],
  [FAMILY.repeat(12), [FAMILY.repeat(5), `${FAMILY.repeat(3)}...`]],
])('"%s" is fitted to two lines as %j', (text, lines) => {
  expect(fitLines(text, FIVE_WIDE, 2)).toEqual(lines)
})

// Behind the five of the first line, 18 characters are kept whole, while 19 are cut to 16 and the
// dots.
test.each([
  ['abcdef', ['abcdef', '']],
  [`abcde${'x'.repeat(18)}`, ['abcde', 'x'.repeat(18)]],
  [`abcde${FAMILY.repeat(19)}`, ['abcde', `${FAMILY.repeat(16)}...`]],
])('the title "%s" is split into %j', (title, lines) => {
  expect(splitTitle(title, FIVE_WIDE)).toEqual(lines)
})

test.each([
  [5, 1, '立返5元(秒提现)'],
  [5, 2, '用券立减5元'],
  [0, 1, ''],
  [5, 0, ''],
])('a give-away of %i yuan of the kind %i reads "%s"', (conpon, total_type, text) => {
  expect(giveAwayText({ conpon, total_type })).toBe(text)
})

const article = { title: '标题', author_info: { name: '朵朵妈妈', portrait: '' } }
const blocks = (content: string) =>
  JSON.stringify([
    { type: 'p_0', content: 'a.png' },
    { type: 't_0', content },
  ])

// At 24 px, 20 characters measure 480 of the 500 allowed and a 21st is let through unmeasured.
// With 22 the title breaks, and the three parts below it move down by 30 while the code stays at
// 762.
test.each([
  [21, [380, 440, 460, 520, 762]],
  [22, [380, 470, 490, 550, 762]],
])('under a title of %i characters the parts of an article stand at %j', (length, places) => {
  const { components } = articleLayout('', '', { ...article, title: '字'.repeat(length) })
  expect(components.map(({ y }) => y)).toEqual(places)
})

// A line of 400 holds 30 characters of 13 px. Three full lines and 28 characters before the dots
// make 118. An empty `content` still wins over `contentHtml`, and broken JSON gives an empty
// summary.
test.each([
  [{ content: blocks('字'.repeat(200)) }, `${'字'.repeat(118)}...`],
  [{ contentHtml: blocks('正文') }, '正文'],
  [{ content: '', contentHtml: blocks('日记') }, ''],
  [{ content: '[{' }, ''],
])('the summary of an article, case %#', (body, summary) => {
  expect(articleLayout('', '', { ...article, ...body }).components[3]?.content).toBe(summary)
})

test.each([
  [ePosterType.distributor, '/mine/distributor/apply/apply', 'fenxiaoposter', '0,0,0'],
  [ePosterType.temporary, '/mine/temporary/exclusive', 'free_invite_poster', '255,255,255'],
])('the poster of kind %i leads to %s, with the name centred', async (type, page, ground, color) => {
  const { sent } = fakeServer({ myInfo: { name: '朵朵妈妈' }, convertShortUrl: { s_url: 'http://s/1' } })
  // The order is laid out twice to show that the link is converted once: the second call finds the
  // short link already there.
  await layoutOf({ type })
  // The name of four characters is 56 wide, so it starts at 168 - 28 = 140.
  expect(await layoutOf({ type })).toMatchObject({
    main_pic: expect.stringContaining(ground),
    components: [{ inscribed_circle: 1 }, { content: '朵朵妈妈', x: 140, color }, { content: 'http://s/1' }],
  })
  expect(sent('convertShortUrl')).toEqual([{ url: `http://web${page}?userId=me&share=1&url_share_user_id=me` }])
})

test('a poster credits the user also when neither the profile nor the short link arrives', async () => {
  // Another user id makes a link that the tests above have not had shortened, so the long one has
  // to be used.
  actAs(2, 'other')
  fakeServer({ myInfo: offline, convertShortUrl: offline })
  const [, name, code] = (await layoutOf({ type: ePosterType.distributor })).components
  expect(name?.content).toBe('')
  expect(code?.content).toContain('apply?userId=other&')
})

test("an invitation's link carries the name encoded, with its stars replaced", async () => {
  // The server echoes the link, which lets the code component show it in full.
  fakeServer({ myInfo: {}, convertShortUrl: ({ url }) => ({ s_url: url }) })
  const { components } = await layoutOf({
    type: ePosterType.invite,
    posterItemId: '7',
    posterUid: 'u',
    posterName: 'A&B**',
  })
  expect(components[3]?.content).toContain('/invitation-download?activityId=7&uid=u&name=A%26B__&home=1')
})

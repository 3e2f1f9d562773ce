/*
 * Offers a start-up advertisement in three heights and draws it on request. The bootAd reply names
 * one SVG per height, and the route reads the height back from the file name.
 */
import { Hono } from 'hono'
import { number } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { picture } from '../pictures/index.ts'

/** Heights to a width of 1080, for the app's three screen shapes. */
const HEIGHTS = [1920, 2160, 2340]

on('bootAd', { takes: { client: number } }, () => ({
  pic_list: [HEIGHTS.map((height) => ({ url: `demo/ad/${height}.svg` }))],
  url: '/packageTools/activity/activity',
}))

export const ads = new Hono().get('/demo/ad/:file', (context) => {
  // Parsing stops at the first character that is no digit, so "2160.svg" gives 2160.
  const height = Number.parseInt(context.req.param('file'), 10)
  return context.body(advertisement(height), 200, { 'Content-Type': 'image/svg+xml' })
})

/** A scene that fills the screen, with words in its sky. */
function advertisement(height: number) {
  const size = `width="1080" height="${height}"`
  // The scene's own opening tag gives way to one that fills the screen: at a height of 2160 the
  // 480 by 360 scene is scaled by 6 to 2880 by 2160, and the middle 1080 of its width shows.
  const scene = picture('article', '周末户外-2')!.replace(
    /^<svg [^>]*>/,
    `<svg ${size} viewBox="0 0 480 360" preserveAspectRatio="xMidYMid slice">`,
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} font-family="sans-serif" fill="#2B5FAF" text-anchor="middle">
    ${scene}
    <text x="540" y="330" font-size="92" font-weight="700">这个寒假，出门走走</text>
    <text x="540" y="430" font-size="46">二十个适合带孩子去的地方</text>
  </svg>`
}

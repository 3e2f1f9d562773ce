/*
 * These tests make posters of goods and articles, save them as photos and follow the code on them.
 * The real app serves most of them, while the gallery offers the poster pages on their own.
 * makePoster catches the layout sent to the poster service, so a test can check its link or
 * background without reading the picture. Failures are staged with routes that apply once, which
 * lets the next attempt succeed on the same page.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { PosterLayout } from '@/core/share/posterLayout'
import { qrCode } from '@/kit/drawing/qrCode'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn } from '../../support/phone.ts'
import { serveTestApp } from '../../support/testApp.ts'

const { open, origin, newScreen, signedIn } = await serveApp()
const gallery = await serveTestApp('gallery')

const DISTRIBUTOR = '13800000003'
const SERVICE = '**/temp_posters'
const FAILED = '海报生成失败，请重试'

const poster = (page: Page) => page.getByRole('img', { name: '海报', exact: true })
const saveBar = (page: Page) => page.getByRole('button', { name: '保存到手机' })

/** Taps "生成海报", and answers what the poster service was asked to draw. */
async function makePoster(page: Page): Promise<PosterLayout> {
  // The request is awaited alongside the tap, and the poster's image afterwards, so callers can
  // work with a finished poster.
  const [request] = await Promise.all([page.waitForRequest(SERVICE), tap(page, '生成海报')])
  await poster(page).waitFor()
  return request.postDataJSON()
}

/** Rests a finger on the poster until the bar is there. */
async function longPress(page: Page) {
  // The trial tap waits until the poster is still and not covered. Only then do fixed coordinates
  // make sense; the point 160, 300 must lie on the poster.
  await poster(page).tap({ trial: true })
  const screen = await page.context().newCDPSession(page)
  // A tap of Playwright ends at once, so the touch is sent through the browser's debugging
  // protocol and stays down until the bar appears.
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 160, y: 300 }] })
  await saveBar(page).waitFor()
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

async function expectSavedAsPhoto(page: Page) {
  const [saved] = await Promise.all([page.waitForEvent('download'), saveBar(page).tap()])
  await says(page, '保存成功')
  // Three bytes are read as six hex digits; a PNG or SVG under a photo's name would fail here.
  expect((await readFile(await saved.path())).toString('hex', 0, 3), 'the start of a JPEG').toBe('ffd8ff')
  await saveBar(page).waitFor({ state: 'detached' })
}

test("a distributor saves a goods poster from the mall, and its code opens the goods in the distributor's name", async () => {
  const { uid } = await logIn(origin, DISTRIBUTOR)
  const page = await open('/#/pages/mall-hall/mall-hall', await signedIn(DISTRIBUTOR))
  await tap(page, '学习用品')
  await tap(shownPage(page), '科学观察')
  await tap(shownPage(page).locator('article', { hasText: '儿童显微镜' }), /赚￥/)

  // Only the first request is broken off, so makePoster can use the same button right after the
  // failure.
  await page.route(SERVICE, (request) => request.abort(), { times: 1 })
  await tap(page, '生成海报')
  await says(page, FAILED)
  const link = (await makePoster(page)).components.at(-1)!.content
  const address = (await poster(page).getAttribute('src'))!
  // The picture's text must contain the very path that qrCode draws for the link, which proves the
  // code without scanning it.
  expect(await (await fetch(address)).text()).toContain(qrCode(link).path)

  // A short tap must not bring up the bar. The long press does, and a tap in the corner puts it
  // away.
  await poster(page).tap()
  expect(await saveBar(page).count()).toBe(0)
  await longPress(page)
  await page.touchscreen.tap(10, 10)
  await saveBar(page).waitFor({ state: 'detached' })
  await poster(page).press('Enter') // the long press of a keyboard
  // The picture itself can't be loaded once, which makes the first save fail; the bar has to stay
  // for the second.
  await page.route(address, (request) => request.abort(), { times: 1 })
  await saveBar(page).tap()
  await says(page, '保存失败')
  await expectSavedAsPhoto(page)
  await tap(page, '关闭')
  await poster(page).waitFor({ state: 'detached' })
  await says(page, '分享到')

  // The friend gets a screen without a session, so the distributor's uid can come only from the
  // link.
  const friend = await newScreen()
  const [visit] = await Promise.all([friend.waitForRequest('**/cmd_market_share_view'), friend.goto(link)])
  await says(friend, '儿童显微镜')
  expect(visit.postDataJSON().data.share_uid).toBe(uid)
  expect(friend.url()).toContain(`share_uid=${uid}`)
})

test('the poster of the goods page waits for a short link that is late', async () => {
  const page = await open('/#/mall-sub-pack/mall-product-detail?productId=2003', await signedIn(DISTRIBUTOR))
  // The short link is held back until the page says that the poster is being made, so the layout
  // has to wait for it.
  await page.route('**/api/*short_url', async (request) => {
    await says(page, '海报生成中')
    await request.continue()
  })
  await tap(shownPage(page).locator('header.bar'), /￥/)
  expect((await makePoster(page)).components.at(-1)?.content).toContain('/demo/s/')
})

test('a distributor who shares before her profile is there still gets her own sheet', async () => {
  // A bare screen is used here, because the route must be in place before the page asks for the
  // profile.
  const page = await newScreen(await signedIn(DISTRIBUTOR))
  await page.route(
    '**/api/cmd_my_info',
    async (request) => {
      // Sharing is tapped while the profile request is still held, and the request goes on only
      // afterwards.
      await tap(shownPage(page).locator('header.bar'), /￥/)
      await request.continue()
    },
    { times: 1 },
  )
  await page.goto(`${origin}/#/mall-sub-pack/mall-product-detail?productId=2003`)
  await page.getByRole('button', { name: '生成海报' }).waitFor()
})

test('the page of the drawn poster goes back when the upload fails, and when the poster is closed', async () => {
  const page = await gallery.open('/#/Posters')
  await page.route('**/temp_upload', (request) => request.abort(), { times: 1 })
  await tap(page, '商品海报页')
  await says(page, FAILED)
  await tap(shownPage(page), '商品海报页')
  await longPress(page)
  // The picture's own width counts here, not the width at which it is shown.
  expect(await poster(page).evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(945)
  await expectSavedAsPhoto(page)
  await page.touchscreen.tap(10, 400)
  await page.waitForURL(/Posters/)
})

test('the poster of an article is made on the chosen background, and the choice outlasts a failure', async () => {
  const page = await gallery.open('/#/Posters')
  await tap(page, '文章海报页')
  await page.getByRole('figure').getByText('朵朵妈妈').waitFor()
  await tap(page, '换一换')
  // The service answers, but with an empty list and so without a picture; that must count as a
  // failure too.
  await page.route(SERVICE, (request) => request.fulfill({ json: [] }), { times: 1 })
  await tap(page, '生成海报')
  await says(page, FAILED)
  const { main_pic, components } = await makePoster(page)
  expect(main_pic).toContain('postertwo')
  expect(components.at(-1)?.content).toContain('/demo/s/')

  await tap(page.getByRole('dialog'), '关闭')
  // One change had led to postertwo, and three more lead round to posterone.
  for (let step = 0; step < 3; step++) await tap(page, '换一换')
  expect((await makePoster(page)).main_pic).toContain('posterone')
  // Going back closes just the poster. The page under it stays until it is closed by its own
  // button.
  await page.goBack()
  await poster(page).waitFor({ state: 'detached' })
  await tap(page, '关闭')
  await page.waitForURL(/Posters/)
})

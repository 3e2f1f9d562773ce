/*
 * Checks what users tell about themselves: portrait, name, introduction and place, and the gallery
 * that shows pictures. The portrait tests make a real JPEG in the browser, send it through the
 * file chooser and read the pixels of the result. Other tests hold back or abort chosen requests,
 * to see that the page recovers without losing anything. `open` goes to an address at once, while
 * `newScreen` gives a page on which requests can be intercepted before the first load.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { press, says, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, newScreen, signedIn, cutNetwork, demo, smsCode } = await serveApp()

/** Orientation 6: the phone was held upright, and the camera stored the photo lying on its side. */
const TURNED = Buffer.from('ffe1002245786966000049492a000800000001001201030001000000060000000000000000', 'hex')

/** A photo with red at the top and blue at the bottom */
async function takePhoto(page: Page) {
  const jpeg = await page.evaluate(() => {
    // The stored picture is 900 wide and 600 high, with red on the left. The orientation turns it
    // by a quarter, so it is seen as 600 by 900 with red at the top.
    const canvas = Object.assign(document.createElement('canvas'), { width: 900, height: 600 })
    const pen = canvas.getContext('2d')!
    for (const [index, colour] of ['red', 'blue'].entries()) {
      pen.fillStyle = colour
      pen.fillRect(index * 450, 0, 450, 600)
    }
    // A data URL has its Base64 text after the first comma.
    return canvas.toDataURL('image/jpeg').split(',')[1]!
  })
  const bytes = Buffer.from(jpeg, 'base64')
  // A JPEG starts with a marker of two bytes. The orientation is put right behind it, ahead of the
  // data that the canvas wrote.
  const buffer = Buffer.concat([bytes.subarray(0, 2), TURNED, bytes.subarray(2)])
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer }
}

/** The size of a picture on the page, and its colours at the top and at the bottom */
const look = (page: Page, picture: string) =>
  page.locator(picture).evaluate(async (image: HTMLImageElement) => {
    // The natural size and the pixels can be read only after the picture has been decoded.
    await image.decode()
    const [width, height] = [image.naturalWidth, image.naturalHeight]
    const pen = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!
    pen.drawImage(image, 0, 0)
    // Reads the red part of one pixel in the middle column. JPEG colours are not exact, so
    // anything above 200 counts as red, which blue does not reach.
    const isRed = (y: number) => pen.getImageData(width / 2, y, 1, 1).data[0]! > 200
    return { width, height, isTopRed: isRed(9), isBottomRed: isRed(height - 9) }
  })

async function register(page: Page, phone: string) {
  await page.getByPlaceholder('手机号').fill(phone)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await page.getByRole('button', { name: '重新获取' }).waitFor()
  // The code is asked for after the button has changed to 重新获取, when the SMS is known to be sent.
  await page.getByPlaceholder('验证码').fill(await smsCode(phone))
  await page.getByRole('button', { name: '登录', exact: true }).click()
}

test('a new user chooses a portrait and a name, and goes on to the first child', async () => {
  const page = await open()
  await register(page, '13900000001')

  await page.getByRole('button', { name: '更换头像' }).click()
  // The wait for the chooser has to start before the click, or the event could pass unnoticed.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: '从相册选择' }).click(),
  ])
  await chooser.setFiles(await takePhoto(page))
  await page.getByRole('button', { name: '完成' }).click()
  // Waits for the address of the uploaded picture, since the face shows something else before.
  await page.locator('.face[src*="thread_pic"]').waitFor()
  // If the orientation were ignored, red and blue would lie side by side, and the middle column
  // would have the same colour at the top and at the bottom.
  expect(await look(page, '.face')).toEqual({ width: 260, height: 260, isTopRed: true, isBottomRed: false })

  await page.getByPlaceholder('填写昵称').fill('小满的新家')
  await page.getByRole('button', { name: '提交' }).click()
  await page.waitForURL(/edit_file\?is_new=1&back_step=1&firstOpen=0$/)

  await page.getByPlaceholder('设置孩子昵称').fill('小满')
  await page.getByRole('button', { name: '保存' }).click()
  await page.getByText('保存成功').waitFor()
  expect(page.url()).not.toMatch(/edit_file|login/)
})

async function choosePortrait(page: Page) {
  await press(page, /头像/)
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '从相册选择')])
  await chooser.setFiles(await takePhoto(page))
}

// Each row names a dialog, the page that opens it and the action that does so. The same action
// runs twice, first while the dialog's code cannot be loaded.
test.each([
  ['图片预览', '/#/mine/person?pageType=other&uid=10001', (page: Page) => press(page, '查看头像')],
  ['裁剪图片', '/#/mine/edit', choosePortrait],
])('"%s" says when its file is lost on the way, and comes with a later tap', async (name, route, ask) => {
  const page = await newScreen(await signedIn())
  // The aborted file may raise an error in the page. Without its listeners, that expected error is
  // not collected as a failure of the test.
  page.removeAllListeners('pageerror')
  const files = /\/(preview|ImageCropper)-.*js/
  // Has to be in place before the page is opened, or the file could already have been loaded.
  await page.route(files, (file) => file.abort())
  await page.goto(origin + route)
  await ask(page)
  await says(page, '加载失败，需要重新打开应用')
  await tap(page, '取消')
  await page.unroute(files)
  // The page is not reloaded in between, so a failed load must not be remembered as final.
  await ask(page)
  await page.getByRole('dialog', { name }).waitFor()
})

test('a new name is asked for until it is free, and nothing typed gets lost', async () => {
  const page = await open('/#/mine/edit', await signedIn())
  await page.getByRole('button', { name: '昵称' }).click()
  const name = page.getByRole('textbox', { name: '昵称' })
  const confirm = page.getByRole('button', { name: '确定' })

  await name.fill('小雨妈妈')
  await confirm.click()
  await page.getByText('这个昵称已经有人用了').waitFor()
  await cutNetwork()
  await name.fill('小满妈2号')
  await confirm.click()
  await page.getByText('网络请求失败').waitFor()
  await demo('down?on=0')
  // Confirms again without typing, so the name must have stayed in the field through the failure.
  await confirm.click()
  await page.getByText('修改成功').waitFor()
  // After a reload the name can no longer come from the form, so it must have been saved.
  await page.reload()
  await page.getByRole('button', { name: '昵称 小满妈2号' }).waitFor()
})

test('an introduction is written anew before its longest length is known', async () => {
  const page = await newScreen(await signedIn())
  await page.route('**/parameter.json', () => {}) // never answered
  await page.goto(`${origin}/#/mine/edit`)
  await press(page, '个人简介')
  const intro = page.getByPlaceholder('请输入个人简介')
  // Selects the old text, so that the first key replaces it. The keys come one at a time, as from
  // a person.
  await intro.selectText()
  await intro.pressSequentially('爱露营')
  await tap(page, '确定')
  // The entry's name contains the new text, so finding it shows that the introduction was accepted
  // although the parameters never arrived.
  await press(page, '个人简介 爱露营')
})

test('a place is found by its name and kept', async () => {
  const page = await open('/', await signedIn())
  // The index page comes first in the history, and choosing a place leads back to it.
  await page.goto(`${origin}/#/mine/location/location-selection`)
  await page.getByText('当前城市：上海市-浦东新区').waitFor()
  await page.getByPlaceholder('输入城市名进行搜索').fill('西湖')
  await page.getByRole('button', { name: '浙江省-杭州市-西湖区' }).click()
  await page.waitForURL(/pages\/index\/index$/)
  await page.goto(`${origin}/#/mine/location/location-selection`)
  await page.getByText('当前城市：浙江省-杭州市-西湖区').waitFor()
})

test('a gallery starts with the chosen picture, goes round, and closes with a click, but not after a drag', async () => {
  const storage = (await signedIn()) as { userInfo: { users: object[] } }
  const list = ['one', 'two', 'three'].map((name) => `${origin}/cdn/demo/article/${name}.svg`)
  // The gallery reads its pictures from the stored data of the user. `index` counts from 0, so 1
  // is the second picture and the heading starts at 2/3.
  Object.assign(storage.userInfo.users[0]!, { temporary: { previewImages: { list, index: 1 } } })
  const page = await open('/#/mine/setting', storage, { hasTouch: false })
  // The settings must be in the history before the gallery opens, because closing it returns to
  // them.
  await page.getByRole('button', { name: '账号与安全' }).waitFor()
  await page.goto(`${origin}/#/pages/preview/preview-images`)
  for (const position of ['2/3', '3/3', '1/3']) {
    await page.getByRole('heading', { name: position }).waitFor()
    await page.mouse.move(300, 400)
    await page.mouse.down()
    // Drags 240 px to the left in five steps, which brings the next picture: 2/3, 3/3, 1/3 and
    // then 2/3 again. Releasing the button must not count as the click that closes the gallery.
    await page.mouse.move(60, 400, { steps: 5 })
    await page.mouse.up()
  }
  await page.getByRole('heading', { name: '2/3' }).waitFor()
  await page.mouse.click(180, 400)
  await page.waitForURL(/#\/mine\/setting$/)
})

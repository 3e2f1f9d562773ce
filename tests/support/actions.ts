import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'

/** The page that the user sees. Those under it are alive too, and may hold the same texts. */
export const shownPage = (page: Page) => page.locator('.page:not([inert])')

/** A button by whole words of its name: "余额" finds "12.50 余额", and "登录" doesn't find "密码登录". */
export function button(within: Page | Locator, name: string | RegExp) {
  const page = 'page' in within ? within.page() : within
  // A dialog that is fading out may have a button of the same name as the one that has followed it.
  const staying = page.locator(':not(.overlay-leave-active *)')
  return within.getByRole('button', { name: typeof name === 'string' ? wholeWords(name) : name }).and(staying)
}

/** Taps the button of that name once the page stands still. */
export async function tap(within: Page | Locator, name: string | RegExp) {
  const page = 'page' in within ? within.page() : within
  // When a page has turned, the screen jumps to that page's place, and something else is under the finger.
  await shownPage(page).locator('.pager.moving').waitFor({ state: 'detached' })
  await button(within, name).tap()
}

/** Taps a button of the page that shows. */
export const press = (page: Page, name: string | RegExp) => tap(shownPage(page), name)

export const field = (page: Page, placeholder: string | RegExp) => shownPage(page).getByPlaceholder(placeholder)

/** Copies the link of an open sheet, and answers what was copied. The page needs the permission `clipboard-read`. */
export async function copyLink(page: Page): Promise<string> {
  const copied = () => page.evaluate(() => navigator.clipboard.readText())
  await page.evaluate(() => navigator.clipboard.writeText('')) // all phones of a browser share one clipboard
  await tap(page, '复制链接')
  await expect.poll(copied).not.toBe('')
  return copied()
}

/** The splash lies over the app until its texts have come. Playwright waits for that itself only where it taps. */
export const started = (page: Page) => page.locator('#splash').waitFor({ state: 'detached' })

/** Signs in on the login screen that has come up. */
export async function logInHere(page: Page, phone = '13800000001') {
  await press(page, '密码登录')
  await field(page, '请输入手机号').fill(phone)
  await field(page, '请输入密码').fill('velmora123')
  await press(page, '登录')
}

/**
 * Waits until a text is on the screen, be it in a toast or a dialog. `waitFor` soon looks only twice a second, and some
 * toasts are gone by then.
 */
export async function says(page: Page, text: string | RegExp) {
  const places = page.getByText(text).filter({ visible: true })
  await expect.poll(() => places.count(), { interval: 100, message: `${text} shows` }).toBeGreaterThan(0)
}

/** Waits until a part reads so, whatever its blanks and line breaks. */
export const reads = (part: Locator, words: RegExp) =>
  expect.poll(async () => (await part.innerText()).replace(/\s+/g, '')).toMatch(words)

/** Opens the wheel of a form's row, turns it to a choice and confirms that. */
export async function pick(page: Page, row: string, choice: string) {
  await press(page, row)
  const sheet = page.getByRole('dialog', { name: row })
  await sheet.getByText(choice).tap()
  await sheet.evaluate((wheels) =>
    Promise.allSettled(wheels.getAnimations({ subtree: true }).map((one) => one.finished)),
  )
  await tap(sheet, '确定')
  await sheet.waitFor({ state: 'detached' })
}

const wholeWords = (words: string) => new RegExp(`(^|\\s)${words.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')}(\\s|$)`)

type Point = [x: number, y: number]

/**
 * One finger that touches the screen, moves there in ten steps, rests and leaves, or is taken away. Without the rest
 * the browser sees a fling, and spends the next tap on stopping it.
 */
export async function drag(
  page: Page,
  [left, top]: Point,
  [right, bottom]: Point,
  end: 'touchEnd' | 'touchCancel' = 'touchEnd',
) {
  const phone = await page.context().newCDPSession(page)
  for (let step = 0; step <= 10; step++) {
    const point = { x: left + ((right - left) * step) / 10, y: top + ((bottom - top) * step) / 10 }
    const type = step ? 'touchMove' : 'touchStart'
    await phone.send('Input.dispatchTouchEvent', { type, touchPoints: [point] })
  }
  const afterRest = (Date.now() + 100) / 1000
  await phone.send('Input.dispatchTouchEvent', { type: end, touchPoints: [], timestamp: afterRest })
}

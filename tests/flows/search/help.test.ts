/*
 * Two browser tests drive the help page as a signed-in parent. The first changes a vote and looks
 * for it after going back and after a reload. The second opens the feedback conversation, is
 * refused twice while composing, reorders two pictures and sends them. The outcome is read from
 * the shown page, so each step waits for its text or reply before the next one relies on it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { drag, field, press, says, shownPage } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const HELP = '/#/mine/help-feedback/help-feedback'

const pressed = (page: Page) => shownPage(page).getByRole('button', { pressed: true })
/**
 * Sorting by left edge gives the order seen on screen, whatever order the elements have in the
 * document.
 */
const sources = (page: Page, selector: string) =>
  shownPage(page)
    .locator(selector)
    .evaluateAll((all) =>
      all
        .toSorted((one, other) => one.getBoundingClientRect().x - other.getBoundingClientRect().x)
        .map((picture) => picture.getAttribute('src')),
    )

test('a vote on an answer is there again in this visit and in the next', async () => {
  const page = await open(HELP, await signedIn())
  await press(page, /余额怎样提现/)
  await press(page, /有用/)
  // The wait begins together with the tap, so a quick reply can't be missed, and the page is left
  // only once the changed vote has been answered.
  await Promise.all([
    page.waitForResponse((reply) => /"is_like":0/.test(reply.request().postData() ?? '')),
    press(page, /没用/),
  ])
  await press(page, '返回')
  await press(page, /余额怎样提现/)
  expect(await pressed(page).innerText()).toContain('没用')

  await press(page, '返回')
  await page.waitForURL(/help-feedback$/)
  await page.reload()
  await press(page, /余额怎样提现/)
  expect(await pressed(page).innerText()).toContain('没用')
})

test('feedback with pictures in their dragged order stands at the end of the conversation', async () => {
  const page = await open(HELP, await signedIn())
  await press(page, /我的反馈/)
  await says(page, '已经请仓库给书加护角')
  const log = shownPage(page).getByRole('log')
  // Going to the top moves the log away from its end, which gives the last check of this test
  // something to prove.
  await log.evaluate((box) => box.scrollTo(0, 0))
  await expect.poll(() => log.locator('.chat-row').count()).toBe(20)

  await press(page, '继续反馈')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, '添加图片')])
  await chooser.setFiles(['public/static/gold.png', 'public/static/money.png'])
  const tiles = shownPage(page).locator('.tile img')
  // A trial tap presses nothing but waits until the second tile is visible and still, so the order
  // read next is settled.
  await tiles.nth(1).tap({ trial: true })
  const [first, second] = await sources(page, '.tile img')

  await press(page, '提交')
  await says(page, '内容不能为空')
  await field(page, '请输入反馈内容').fill('这里有违禁词')
  await press(page, '提交')
  await says(page, '内容里有不合适的文字')
  await field(page, '请输入反馈内容').fill('金币的图标有点糊')

  // The drag runs 95 px to the right from inside the first tile, which must swap the two.
  const { x, y } = (await tiles.first().boundingBox())!
  await drag(page, [x + 30, y + 50], [x + 125, y + 50])
  await expect.poll(() => sources(page, '.tile img')).toEqual([second, first])
  await press(page, '提交')
  await says(page, '反馈成功')
  await log.getByText('金币的图标有点糊').waitFor()
  expect(await sources(page, '.chat-row:nth-last-child(-n + 2) .picture img')).toEqual([second, first])
  // Less than 2 px from the end counts as the end, since scroll positions may be fractions.
  await expect.poll(() => log.evaluate((box) => box.scrollHeight - box.scrollTop - box.clientHeight)).toBeLessThan(2)
})

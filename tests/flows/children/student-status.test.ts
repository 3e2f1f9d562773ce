/*
 * Tests the folders of school papers that a parent builds by answering questions and then ticks
 * off. answerAll makes a new folder, tickOff flips one paper on its own page and comes back, and
 * folders reads the saved ones in the order shown. Ticks stay on the page until 保存, so the tests
 * put a login, a refusal, a reload or an early exit between tick and save, and then read the
 * degree of completion.
 */
import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { logInHere, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const TOOL = '/#/packageTools/student_status/student_status'

const folders = (page: Page) =>
  shownPage(page)
    .getByText(/^..区学籍文件$/)
    .allInnerTexts()

async function answerAll(page: Page) {
  await press(page, '下一题')
  // The answers stand in the order of the questions, and each must be chosen before the next
  // question can be opened.
  for (const answer of [/^\d{4}年$/, '北京市其他区', '租房']) {
    await shownPage(page).getByRole('button', { name: answer }).first().tap()
    await press(page, '下一题')
  }
  await press(page, /以前$/)
  await press(page, '提交')
}

async function tickOff(page: Page, name: string) {
  await press(page, name)
  await shownPage(page).getByRole('switch').tap()
  await press(page, '返回')
}

test('a visitor makes a folder and signs in to save it: neither its ticks nor the old folder get lost', async () => {
  const page = await open(`${TOOL}_tools?areaId=5`)
  await answerAll(page)
  await press(page, '租房合同和登记备案')
  await press(page, /点击查看地图详情/)
  await tap(page.getByRole('dialog', { name: '丰台区政务服务中心' }), '关闭')
  await press(page, '返回')
  await tickOff(page, '户口簿')

  await press(page, '保存')
  await logInHere(page)
  // The tick made as a visitor must show again after the login before the folder is saved.
  await shownPage(page).getByRole('img', { name: '已办理' }).waitFor()
  await press(page, '保存')
  await expect.poll(() => folders(page)).toEqual(['朝阳区学籍文件', '丰台区学籍文件'])
  await says(page, '完成度：1/8')
})

test('a fourth folder overwrites one, an outdated one goes, and a refused save keeps the ticks', async () => {
  const page = await open(`${TOOL}_main?areaId=4`, await signedIn('13800000007'))
  await answerAll(page)
  await press(page, '返回')
  await tap(page.getByRole('dialog'), '保存')
  // The three places are taken, so 通州区 is given up for the new folder, which then stands last.
  await page.getByRole('checkbox', { name: '通州区' }).tap()
  await tap(page.getByRole('dialog', { name: '选择覆盖哪个文件' }), '确定')
  await expect.poll(() => folders(page)).toEqual(['海淀区学籍文件', '西城区学籍文件', '朝阳区学籍文件'])

  await press(page, '西城区学籍文件')
  await says(page, '西城区学籍政策已更改')
  await tap(page.getByRole('dialog'), '确认')
  await expect.poll(() => folders(page)).toEqual(['海淀区学籍文件', '朝阳区学籍文件'])

  await press(page, '海淀区学籍文件')
  await shownPage(page).getByRole('checkbox', { name: '仅显示待办事项' }).tap()
  await says(page, '您所有的资料均已准备完毕')
  // The filter is switched off again, since the finished papers can't be reached while it hides
  // them.
  await shownPage(page).getByRole('checkbox').tap()
  // This paper was already done, so the switch takes its tick away and 6/6 becomes 5/6.
  await tickOff(page, '户口簿')
  await demo('refuse?command=setStudentStatusList&code=1')
  await press(page, '保存')
  await says(page, '保存失败，请重试')
  await press(page, '保存')
  await says(page, '完成度：5/6')
})

test("a tick reaches its folder also after a reload on the document's page", async () => {
  const page = await open(`${TOOL}_main`, await signedIn())
  await press(page, '朝阳区学籍文件')
  await press(page, '租房合同和登记备案')
  await says(page, '资料详情')
  await page.reload()
  await shownPage(page).getByRole('switch').tap()
  await press(page, '返回')
  await press(page, '保存')
  await says(page, '完成度：5/9')
})

test('a tick whose folder was left before it had loaded stays out of the next one', async () => {
  const page = await open(`${TOOL}_main`, await signedIn('13800000007'))
  await press(page, '海淀区学籍文件')
  await press(page, '户口簿')
  // Two taps leave the switch as it was, but the paper now counts as touched.
  for (const _ of ['off', 'on']) await shownPage(page).getByRole('switch').tap()
  await page.reload()
  await shownPage(page).getByRole('switch').waitFor()
  // The folder's request is held from here on, so the folder can be left while it is still
  // loading. Awaiting the route before the second step back makes sure that loading had begun.
  const load = new Promise<Route>((resolve) => page.route(/get_student_status_list/, resolve, { times: 1 }))
  await page.goBack()
  const folderRequest = await load
  await page.goBack()
  await folderRequest.continue()
  await press(page, '通州区学籍文件')
  await press(page, '保存')
  // The late answer and the touched paper belong to 海淀区, so 通州区 is saved with none of its 7 papers
  // done.
  await says(page, '完成度：0/7')
})

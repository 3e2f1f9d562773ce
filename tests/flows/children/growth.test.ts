/*
 * Plays the children's files and the growth tools that build on them: weight, height and inherited
 * height. Most tests start at the list of children and enter a tool with openTool, and the tool
 * then shows one child, who can be switched in a dialog. pick works the wheels for gender,
 * district and birthday. Where timing matters, a test polls, or holds back a request and lets it
 * go at a chosen moment.
 */
import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const LIST = '/#/packageTools/children_files/children_files'

/**
 * Dialogs can lie on top of each other, and the last one in the document is taken for the one in
 * use.
 */
const dialog = (page: Page) => page.getByRole('dialog').last()
const shows = (page: Page, text: string | RegExp) => shownPage(page).getByText(text).first().waitFor()

/** Turns the wheels to entries in view, and confirms once they stand. */
async function pick(page: Page, ...entries: string[]) {
  const sheet = page.getByRole('dialog', { name: /^请选择/ })
  for (const name of entries) await sheet.getByRole('radio', { name }).tap()
  // A tap sets the wheel rolling, and confirming on the way could take another entry. No running
  // animation below the sheet means that the wheels stand still.
  await expect.poll(() => sheet.evaluate((wheels) => wheels.getAnimations({ subtree: true }).length)).toBe(0)
  await tap(sheet, '确定')
  // The sheet must be gone before the next one opens, or the next pick could find the old one.
  await sheet.waitFor({ state: 'detached' })
}

async function openTool(page: Page, tool: string) {
  await tap(page, '成长工具')
  await page.getByRole('button', { name: tool }).tap()
}

test('a child is added, changed on the way out, and deleted', async () => {
  const page = await open(LIST, await signedIn())
  await tap(page, /新增孩子/)
  await field(page, '设置孩子昵称').fill('谷雨')
  await tap(page, '孩子性别')
  await pick(page, '女孩')
  await tap(page, '所在地区')
  await pick(page, '天津市')
  await tap(page, '孩子生日')
  // A birthday in the coming year makes the child unborn, which the list shows as 未出生.
  await pick(page, `${new Date().getFullYear() + 1}年`)
  await tap(page, '保存')
  await says(page, '孩子昵称重复了')
  // The first name was refused because another child has it. The new one holds an ampersand, which
  // must reach the list unchanged.
  await field(page, '设置孩子昵称').fill('小雪&米')
  await tap(page, '保存')

  await tap(shownPage(page), /小雪&米 天津市 ?女孩 ?未出生/)
  await field(page, '设置孩子昵称').fill('大雪')
  // Going back with a change not yet saved brings up a question, and confirming it saves the new
  // name.
  await page.goBack()
  await tap(dialog(page), '确认')

  await tap(shownPage(page), '大雪')
  await tap(page, '删除')
  await tap(dialog(page), '确认')
  await says(page, '删除成功')
  // The s flag lets the dot cross line breaks, so 大雪 must be missing from the whole text. Asking
  // for 谷雨 as well keeps an empty page from passing.
  await expect.poll(() => shownPage(page).innerText()).toMatch(/^(?!.*大雪).*谷雨/s)
})

test('the tools begin with the default child', async () => {
  const page = await open(LIST, await signedIn())
  await tap(page, '设为默认')
  await shownPage(page).getByRole('article').first().getByText('默认', { exact: true }).waitFor()
  await openTool(page, '体重记录')
  await shows(page, '谷雨')
  await shows(page, '还没有体重记录')
})

test("a second child's first weight is judged, corrected in the list and deleted", async () => {
  const page = await open(LIST, await signedIn())
  await openTool(page, '体重记录')
  await shows(page, '管理全部8条')
  await tap(shownPage(page), '小满')
  await tap(dialog(page), '谷雨')
  await tap(page, '记录体重')
  const weight = page.getByRole('textbox', { name: '体重' })
  // Typing key by key lets the field judge each character, and it drops the second decimal: 99.55
  // stays at 99.5.
  await weight.pressSequentially('99.55')
  await demo('refuse?command=setChildWeight&code=2')
  await tap(dialog(page), '确定')
  await says(page, '保存失败，请重试')
  expect(await weight.inputValue()).toBe('99.5')
  // The refused save left the dialog open with its weight, so confirming again is enough.
  await tap(dialog(page), '确定')
  await tap(page, '知道了')
  await shows(page, '体重明显偏高')
  await expect.poll(() => page.locator('.main .ct-point').count()).toBe(1)

  await tap(page, /管理全部1条/)
  await tap(shownPage(page), /99.5kg/)
  await weight.fill('9.5')
  await tap(dialog(page), '确定')
  // The anchor matters, since 99.5kg also contains 9.5kg and the old record would match without
  // it.
  await shows(page, /^9.5kg/)
  await tap(shownPage(page), '返回')
  await tap(page, '知道了')
  await shows(page, '体重明显偏低')

  await tap(page, /管理全部1条/)
  await tap(shownPage(page), /9.5kg/)
  await tap(dialog(page), '删除')
  await weight.waitFor({ state: 'detached' })
  await tap(shownPage(page), '返回')
  await shows(page, '还没有体重记录')
  await shows(page, '谷雨')
})

test('back from the record list, nothing is recorded until the changed list has arrived', async () => {
  const page = await open(LIST, await signedIn())
  await openTool(page, '体重记录')
  await tap(page, /管理全部8条/)
  await shows(page, '管理体重记录')
  await shownPage(page).getByRole('button', { name: /kg/ }).last().tap()
  await tap(dialog(page), '删除')
  const weight = page.getByRole('textbox', { name: '体重' })
  await weight.waitFor({ state: 'detached' })

  // Catches the next request for the list, once, and holds it until continue() is called, so the
  // tap on 记录体重 falls before the answer.
  const listRequest = new Promise<Route>((resolve) => page.route(/child_weight_list/, resolve, { times: 1 }))
  await tap(shownPage(page), '返回')
  await tap(shownPage(page), '记录体重')
  expect(await weight.count()).toBe(0)
  await (await listRequest).continue()
  // There is no second tap: the dialog asked for earlier opens once the list has arrived.
  await weight.fill('24')
  await shows(page, '管理全部7条')
  await tap(dialog(page), '确定')
  await shows(page, '管理全部8条')
})

test('an inherited height is linked to a child, whose chart then has the two lines', async () => {
  const page = await open(LIST, await signedIn())
  await openTool(page, '遗传预测')
  await page.getByRole('textbox', { name: '父亲身高' }).fill('175')
  await page.getByRole('textbox', { name: '母亲身高' }).fill('160')
  await tap(shownPage(page), '男孩')
  await tap(page, '开始预测')
  // The range lies 7.5 to either side of 174, which is (175 + 160 + 13) / 2 for a boy.
  await shows(page, '166.5CM~181.5CM')
  await tap(shownPage(page), '小满')
  await tap(dialog(page), '谷雨')
  await tap(page, '关联')
  await shows(page, '还没有身高记录')
  await shows(page, '166.5CM~181.5CM')
  // The two lines are the bounds of the inherited height, drawn although this child has no height
  // recorded yet.
  await expect.poll(() => page.locator('.limit .ct-line').count()).toBe(2)
})

test('a parent without a file makes one from the height page and comes back to that child', async () => {
  const page = await open(LIST, await signedIn('13800000009'))
  await openTool(page, '身高评估')
  await tap(page, '前往')
  await field(page, '设置孩子昵称').fill('小树')
  await tap(page, '保存')
  await shows(page, '还没有身高记录')
  await shows(page, '小树')
})

test('a double tap opens the dialog for a new height, and leaves it open', async () => {
  const page = await open('/#/packageTools/family_education/contentDetails/manage_height', await signedIn())
  await shownPage(page).getByRole('button', { name: '新增' }).dblclick()
  await tap(dialog(page), '取消')
  // Had the second tap opened another dialog, one would still be found here and the wait would
  // fail.
  await dialog(page).waitFor({ state: 'detached' })
})

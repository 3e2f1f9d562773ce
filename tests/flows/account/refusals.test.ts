/*
 * Checks what users read when the server refuses a request, and that their typing outlives it. A
 * refusal is staged in two ways: `refuse` answers in the browser in place of the server, and
 * `demo('refuse?…')` makes the back end do it. The code 11003 stands for a lost session in both.
 * The tables run the same steps over several commands, so a new form needs just a new row.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { command } from '../../../src/core/server/command.ts'
import type { CommandName } from '../../../src/core/server/contract.ts'
import { field, logInHere, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

/**
 * The answer carries a `retcode` and no message, so the app has to find the words itself. It
 * applies to this page alone and lasts as long as the page.
 */
const refuse = (page: Page, name: CommandName, retcode: number) =>
  page.route(`**/${command(name)}`, (route) => route.fulfill({ json: { retcode } }))

test('an error report is not blamed for a lost session, and stays in its field', async () => {
  const page = await open('/#/pages/feedback/error-feedback', await signedIn())
  await refuse(page, 'errorFeedback', 11003)
  await field(page, '请您具体说明').fill('地址是旧的')
  await tap(page, '完成')
  await says(page, '登录已失效，请重新登录')
  // The text is still needed after the next login, so the message must not clear the field.
  expect(await field(page, '请您具体说明').inputValue()).toBe('地址是旧的')
})

test('an error report tells what is wrong with the number in it', async () => {
  const page = await open('/#/pages/feedback/error-feedback', await signedIn('13800000002'))
  await field(page, '请您具体说明').fill('地址是旧的')
  await field(page, '请您输入手机号码').fill('138')
  await tap(page, '完成')
  await says(page, '请输入正确的手机号')
  // The number may be left out: 138 is refused, but an empty field is sent.
  await field(page, '请您输入手机号码').fill('')
  await tap(page, '完成')
  await says(page, '反馈已提交')
})

// Each row holds a command, its page, the texts to type by a part of their placeholder, and the
// button that sends them.
test.each<[CommandName, string, Record<string, string>, string]>([
  ['loginByPwd', 'pages/login/login-password/login-password', { 手机号: '13800000001', 密码: 'velmora123' }, '登录'],
  [
    'forgetpwd',
    'pages/login/login-password/forget-password?phone=13800000001&other=1',
    { 验证码: '1234', 字母或数字: 'velmora1' },
    '确定并登陆',
  ],
  ['modifyPassword', 'mine/safe/set_password', { 验证码: '1234', 字母或数字: 'velmora1' }, '确定'],
  ['setMyAreaTag', 'mine/location/location-selection', { 城市名: '西湖' }, '浙江省-杭州市-西湖区'],
])('a refusal of %s without a text gets a message', async (name, address, typed, button) => {
  const page = await open(`/#/${address}`, await signedIn())
  // A code of 1 without a text has no message of its own and must end in the general one.
  await refuse(page, name, 1)
  for (const [placeholder, text] of Object.entries(typed)) await field(page, placeholder).fill(text)
  await tap(page, button)
  await says(page, '操作失败，请重试')
})

// Each row holds a command, its page, the button that opens the form, the label of the field and
// the button that saves.
test.each<[CommandName, string, string, string, string]>([
  ['shopAddressModify', 'mall-sub-pack/shipping-address/address-list', '编辑林晓的地址', '姓名', '保存并使用'],
  ['setChildHeight', 'packageTools/family_education/contentDetails/heightDetail?type=9', '记录身高', '身高', '确定'],
  [
    'setChildWeight',
    'packageTools/family_education/contentDetails/manage_height?isHeight=false',
    '新增',
    '体重',
    '确定',
  ],
])(
  'what was typed for %s outlives a lost session, and is there after the login',
  async (name, address, form, label, button) => {
    const page = await open(`/#/${address}`, await signedIn())
    const typed = shownPage(page).getByRole('textbox', { name: label })
    await tap(page, form)
    await typed.fill('30')
    // Here the back end itself refuses, so that the app goes through the loss of the session and
    // the new login with a real server.
    await demo(`refuse?command=${name}&code=11003`)
    await tap(page, button)
    await says(page, '登录已失效，请重新登录')
    // The first tap only reports the lost session; the second one brings up the login.
    await tap(page, button)
    await logInHere(page)
    // The form must still be there behind the login, with the 30 in its field.
    expect(await typed.inputValue()).toBe('30')
  },
)

import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { field, shownPage, tap } from '../support/actions.ts'

/** Signs a new number in on the login page. */
export async function signUp(page: Page, phone: string, smsCode: (phone: string) => Promise<string>) {
  await field(page, '请输入手机号').fill(phone)
  await tap(page, '获取验证码')
  await tap(page, '同意')
  await page.getByRole('button', { name: '重新获取(' }).waitFor()
  await field(page, '验证码').fill(await smsCode(phone))
  await tap(page, '登录')
}

/** Registers a new number in the app, and ends on the form for the profile. */
export async function register(...given: Parameters<typeof signUp>) {
  await signUp(...given)
  await given[0].waitForURL(/complete-information/)
}

/** Taps the way back in the title bar, and waits until the page has left. */
export async function goBack(page: Page) {
  const left = page.url()
  await tap(shownPage(page), '返回')
  await page.waitForURL((url) => url.href !== left)
}

/** Goes back until the tab bar shows, and taps one of its tabs. */
export async function goToTab(page: Page, name: '首页' | '社区' | '商城' | '我的') {
  while (!/#\/pages\/([\w-]+)\/\1$/.test(page.url())) await goBack(page)
  await shownPage(page).getByRole('navigation', { name: '主导航' }).getByText(name, { exact: true }).tap()
}

/** Waits for buttons that carry a figure or a badge in their name, such as "2,680 金币". */
export async function showsFigures(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await shownPage(page).getByRole('button', { name, exact: true }).waitFor()
}

/** Waits until the rows of a list of records begin with these. */
export const listsFirst = (page: Page, ...rows: RegExp[]) =>
  expect
    .poll(async () => (await shownPage(page).getByRole('listitem').allTextContents()).slice(0, rows.length))
    .toEqual(rows.map((row) => expect.stringMatching(row)))

/*
 * Follows one new user from registration to her wallet, through the profile, a child's first
 * height and two task rewards. The figures build on each other: the coins and the balance checked
 * at the end are the sum of what earlier steps granted, so the steps can't be reordered freely.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'
import { goBack, goToTab, listsFirst, register, showsFigures } from './steps.ts'

const { open, smsCode } = await serveApp()

const task = (page: Page, name: string) => shownPage(page).getByRole('listitem').filter({ hasText: name })

/**
 * Waits until the task has left the list, so that a later look at the list doesn't find the old
 * row.
 */
async function takeReward(page: Page, name: string, reward: RegExp) {
  await tap(task(page, name), '领取')
  await says(page, reward)
  await tap(page, '我知道了')
  await task(page, name).waitFor({ state: 'detached' })
}

test('a new parent registers, adds a child and its height, and finds her rewards in the wallet', async () => {
  const page = await open()
  const shown = shownPage(page)
  await register(page, '13912345678', smsCode)
  await field(page, '填写昵称').fill('朵朵的妈妈')
  await tap(page, '提交')
  await field(page, '设置孩子昵称').fill('朵朵')
  await tap(page, '保存')

  await says(page, '您的优惠券已到账')
  await tap(page, '我知道了')
  await shown.getByText('新人见面礼').waitFor()
  await goToTab(page, '我的')
  // A string must equal the button's whole name, while a pattern may match a part of it.
  await showsFigures(page, /朵朵的妈妈/, '0.00 余额', '100 金币 ↑100', /^1 (新 )?优惠券/)

  await tap(shown, '孩子档案')
  await showsFigures(page, /^朵朵 北京市/)
  await tap(shown, '成长工具')
  await tap(shown, '身高评估')
  await says(page, '还没有身高记录')
  await tap(shown, '记录身高')
  await page.getByRole('textbox', { name: '身高' }).fill('50.5')
  await tap(page.getByRole('dialog'), '确定')
  await tap(page, '知道了')
  await says(page, '和同龄孩子差不多')
  await tap(shown, /管理全部1条/)
  await showsFigures(page, /50\.5cm/)

  await goToTab(page, '首页')
  await tap(shown, /活动$/)
  await takeReward(page, '绑定手机号', /获得100个金币/)
  await takeReward(page, '添加孩子档案', /1\.50?元/)
  // count() doesn't wait; it can be trusted here because takeReward() has already seen both rows
  // go.
  expect(await shown.getByRole('button', { name: '领取', exact: true }).count()).toBe(0)

  await goToTab(page, '我的')
  // 100 coins from the registration and 100 for the phone number make 200; the 1.50 comes from the
  // child's task.
  await showsFigures(page, '1.50 余额 ↑1.50', /^200 金币/)
  await tap(shown, '我的钱包')
  await tap(shown, '我的金币 200')
  await tap(shown, '金币明细')
  await listsFirst(page, /任务.*\+100/s, /\+100/)
  // Twice, from the coin records to the coins and from there to the wallet, where the balance is.
  await goBack(page)
  await goBack(page)
  await tap(shown, '我的余额 1.50')
  await tap(shown, /余额明细/)
  await listsFirst(page, /任务.*1\.50/s)
}, 120_000)

import type { Page } from 'playwright-core'
import { press, says, shownPage, tap } from '../support/actions.ts'

/** Taps a button of the goods page, and its namesake in the spec picker. */
export async function takeGoods(page: Page, button: '加入购物车' | '立即购买') {
  const picker = page.getByRole('dialog', { name: '选择规格' })
  await press(page, button)
  await tap(picker, button)
  await picker.waitFor({ state: 'hidden' })
}

/** Gives the order of a new buyer its address. */
export async function enterFirstAddress(page: Page, phone: string) {
  const box = (name: string) => shownPage(page).getByRole('textbox', { name })
  await press(page, '设置收货地址')
  await press(page, '新建收货地址')
  await box('姓名').fill('陈雨')
  await box('电话').fill(phone)
  await tap(page, '地区')
  await says(page, '北京市')
  await tap(page, '确定')
  await box('详细地址').fill('新华道 8 号')
  await tap(page, '保存并使用')
  await shownPage(page).getByRole('button', { name: '新华道 8 号 陈雨' }).waitFor()
}

/** Submits and pays the order, opens its detail, and answers its number. */
export async function payOrder(page: Page) {
  await tap(page, '提交订单')
  await tap(page, '立即支付')
  await tap(page, '已支付')
  await tap(page, '查看订单')
  await says(page, '等待发货')
  return page.url().split('orderId=')[1]
}

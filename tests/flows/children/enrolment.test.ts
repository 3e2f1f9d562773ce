/*
 * Walks through the school enrolment guide, first as a signed-in parent and then as a visitor who
 * shares a page. The district is the thread of both tests: it is chosen once, changed on inner
 * pages, and must follow the reader from page to page and into a shared link. shows and
 * markedUseful wait for the visible page, so they also mark the moment from which a direct count
 * can be trusted.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { copyLink, press, says, shownPage } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, newScreen, signedIn } = await serveApp()

const GUIDE = '/#/packageTools/young_ascending_small'

const shows = (page: Page, text: string) => shownPage(page).getByText(text).first().waitFor()
const markedUseful = (page: Page) => shownPage(page).getByRole('button', { name: '有用', pressed: true }).waitFor()

async function changeDistrict(page: Page, name: string) {
  await press(page, /所在地区/)
  await press(page, name)
}

async function backTo(page: Page, text: string) {
  await press(page, '返回')
  await shows(page, text)
}

test('a parent chooses a district and reads its process, timetable, policies and exchange corner', async () => {
  const page = await open('/', await signedIn())
  await shownPage(page).getByText('给家长的四份指南').tap()
  await shownPage(page).getByText('幼升小指南', { exact: true }).tap()
  await shows(page, '请选择')
  // count() does not wait, so it comes after a text that proves the page is there.
  expect(await shownPage(page).getByRole('button', { name: '分享' }).count()).toBe(0)
  await press(page, '朝阳区')

  await press(page, '入学流程')
  await shownPage(page).getByRole('img', { name: '流程图4' }).waitFor()
  await backTo(page, '资料准备')

  await press(page, '时间安排')
  await shownPage(page).locator('tr[aria-current]', { hasText: '入学咨询' }).waitFor()
  await press(page, '有用')
  await markedUseful(page)
  // The mark belongs to a district: it is off for 东城区 and on again after the return to 朝阳区.
  await changeDistrict(page, '东城区')
  await shows(page, '东城区学龄人口')
  await shownPage(page).getByRole('button', { name: '有用', pressed: false }).waitFor()
  await changeDistrict(page, '朝阳区')
  await markedUseful(page)
  await changeDistrict(page, '西城区')
  await backTo(page, '资料准备')
  // The district was changed on the timetable page, and the guide's front page must have taken it
  // over.
  await shows(page, '西城区')

  await press(page, '政策文件')
  await press(page, /西城区入学常见问题/)
  await shows(page, '双胞胎能上同一所学校吗？')
  await backTo(page, '西城区小学入学工作的意见')
  expect(await shownPage(page).getByText('已废止').count()).toBe(0)
  await backTo(page, '资料准备')

  await press(page, '资料准备')
  await page.waitForURL(/student_status_main$/)
  await backTo(page, '交流问答')

  await press(page, '交流问答')
  await shows(page, '幼升小时间表')
  await press(page, '问答')
  await shows(page, '幼升小要不要提前学拼音？')
  await press(page, '提问')
  await says(page, '继续提问')
  await page.getByRole('dialog').getByText('发贴', { exact: true }).waitFor()
})

test('a shared page shows the district of the sharer, and a wrong link says so', async () => {
  const page = await open(`${GUIDE}/policy_document?Id=4`, {}, { permissions: ['clipboard-read', 'clipboard-write'] })
  await changeDistrict(page, '通州区')
  await press(page, '分享')
  const link = await copyLink(page)
  // The page was opened with Id=4, so Id=11 shows that the link follows the district chosen since.
  expect(link).toContain('Id=11')

  const friend = await newScreen()
  await friend.goto(link)
  await shows(friend, '通州区入学常见问题')
  // The district in the link is where the friend starts, and it must not hold against her own
  // choice.
  await changeDistrict(friend, '海淀区')
  await shows(friend, '海淀区入学常见问题')

  await says(await open(`${GUIDE}/policy_document_detail?link=nothing`), '内容不存在')
})

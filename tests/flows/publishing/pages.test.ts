/*
 * Takes a thread through the pages around its editor (vote, circle, rating and ages) and then
 * reads the request that publishes it, where all the choices must have come together. Several
 * buttons are tapped twice in quick succession to show that a page hands back its result once. The
 * second test opens the vote page directly, with no editor below it, and leaves by the house
 * button.
 */
import { expect, test } from 'vitest'
import { field, press, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn } = await serveApp()

test('a thread with a vote goes into its circle, with a rating of the app and the ages it is for', async () => {
  const page = await open('/', await signedIn())
  await page.goto(`${origin}/#/community/post/post?editorType=0&isNeedNavigateBack=1`)
  const shown = shownPage(page)
  // The name must match exactly, so that a button whose longer name contains these words is not
  // taken for it.
  const button = (name: string) => shown.getByRole('button', { name, exact: true })
  await shown.getByPlaceholder(/标题/).fill('寒假去哪儿玩')

  await button('投票').tap()
  // A forbidden word is tried first. The refusal must leave the form open, since the title alone
  // is replaced afterwards and the options are not entered again.
  await shown.getByPlaceholder(/投票标题/).fill('违禁词')
  await shown.getByPlaceholder(/选项一/).fill('去外婆家')
  await shown.getByPlaceholder(/选项二/).fill('去滑雪')
  await button('添加').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await page.getByText('不合适的文字').waitFor()
  await shown.getByPlaceholder(/投票标题/).fill('寒假去哪儿')
  await button('添加').tap()
  // A double tap must add one vote. The wait below accepts a single figure, so a second vote would
  // make it fail.
  await page.getByRole('button', { name: '确认' }).dblclick()
  await shown.getByRole('figure').waitFor()

  await button('发表').tap()
  // The first tap leads on to the choice of circle and the second tries to publish without one.
  await button('发表').tap()
  await page.getByText('请选择关联圈子').waitFor()
  await shown.getByRole('button', { name: /所属圈子/ }).tap()
  await shown.getByPlaceholder('搜索圈子名').fill('火车')
  await button('思维小火车').dblclick()

  await shown.getByRole('button', { name: /评分/ }).tap()
  await shown.getByRole('radio', { name: '4星' }).tap()
  await shown.getByPlaceholder(/花费/).fill('35')
  await button('确定').dblclick()
  await shown.getByText('￥35.00').waitFor()

  await shown.getByRole('button', { name: /推荐年龄/ }).tap()
  const youngest = shown.getByRole('slider', { name: '最低' })
  // Six presses move the lower end from 0 to 6, while the upper end stays at 18.
  for (let age = 0; age < 6; age++) await youngest.press('ArrowRight')
  await button('确定').tap()
  await shown.getByText('6-18岁').waitFor()

  const [request] = await Promise.all([page.waitForRequest(/\/api\/cmd_post$/), button('发表').tap()])
  const { data } = request.postDataJSON()
  // The values are sent in other units than shown: 4 stars become 8, and 35.00 becomes 3500.
  expect(data).toMatchObject({ circle: 'c102', star: 8, cost: 3500, lower_age: 6, upper_age: 18, item_ids: ['a1'] })
  expect(JSON.parse(data.contentHtml)).toContainEqual(expect.objectContaining({ type: 'edu_vote' }))
  await page.waitForURL(/pages\/index\/index$/)
})

test('the house over a form that stands alone asks before it gives up what was entered', async () => {
  const page = await open('/#/community/post/vote', await signedIn())
  await field(page, /投票标题/).fill('寒假去哪儿')
  await press(page, '回首页')
  await tap(page, '取消')
  // Cancelling has kept the form, so the question can be raised a second time and then confirmed.
  await press(page, '回首页')
  await tap(page, '确认')
  await page.waitForURL(/pages\/index\/index$/)
})

/*
 * Tests the page on which threads, questions, replies and diary entries are written, above all
 * that nothing written gets lost or published twice. Nearly each test opens the home page first
 * and then the post page over it, so that there is something to go back to. openPostPage hands out
 * locators for the title, the text and the publish button. These are looked up on use, which is
 * why tests keep them across reloads and reopen the page without taking new ones. Broken networks
 * are played by routes in the browser or by the served app.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { screenKeyboard } from '../../support/screenKeyboard.ts'

const { origin, open, signedIn, cutNetwork, demo } = await serveApp()

const POST_PAGE = '/community/post/post'

/** The app with a page open to which the post page leads back */
const openHome = async (phone?: string) => open('/', await signedIn(phone))

/**
 * Changes the hash alone, which leaves the page below in the history. It waits for the text field,
 * since later reads such as count do not wait by themselves.
 */
async function openPostPage(page: Page, query: string) {
  await page.goto(`${origin}/#${POST_PAGE}?${query}`)
  const postPage = shownPage(page)
  const title = postPage.getByPlaceholder(/标题/)
  const text = postPage.getByRole('textbox', { name: '正文' })
  await text.waitFor()
  return { title, text, publish: postPage.getByRole('button', { name: '发表', exact: true }) }
}

/**
 * Lets the browser encode an empty canvas of the wanted size, so no picture files are needed. The
 * data URL has its base64 part behind the comma, and that part becomes the file's bytes.
 */
async function takePicture(page: Page, width: number, height: number) {
  const jpeg = await page.evaluate(
    ([width, height]) => Object.assign(document.createElement('canvas'), { width, height }).toDataURL('image/jpeg'),
    [width, height],
  )
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(jpeg.split(',')[1]!, 'base64') }
}

async function addPictures(page: Page, ...sizes: [width: number, height: number][]) {
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: '相册' }).tap(),
  ])
  // All pictures go to the chooser at once, so they reach the page as one choice.
  await chooser.setFiles(await Promise.all(sizes.map((size) => takePicture(page, ...size))))
}

async function addVote(page: Page, title: string) {
  await page.getByRole('button', { name: '投票' }).tap()
  await fillVote(page, title)
}

/**
 * Kept apart from addVote for the test that reloads on the vote page and has to fill it without
 * opening it again.
 */
async function fillVote(page: Page, title: string) {
  await shownPage(page)
    .getByPlaceholder(/投票标题/)
    .fill(title)
  await shownPage(page)
    .getByPlaceholder(/选项一/)
    .fill('公园')
  await shownPage(page)
    .getByPlaceholder(/选项二/)
    .fill('博物馆')
  await page.getByRole('button', { name: '添加', exact: true }).tap()
  await page.getByRole('button', { name: '确认' }).tap()
}

test('what is written outlives refused pictures, every way back and a reload', async () => {
  const page = await openHome()
  const { title, text } = await openPostPage(page, 'editorType=0')
  const keyboard = await screenKeyboard(page)
  // With 38 characters there is room for two more. The word 中国 brings the title to 40, and 人 must
  // then be turned away, as expectAll checks.
  await title.fill('一'.repeat(38))
  // The eight letters of the spelling are more than the room left, yet they must not be cut off
  // before the word is finished.
  await keyboard.compose('zhongguo', '中国')
  await keyboard.compose('ren', '人')
  await text.focus()
  await keyboard.compose('kaixue', '开学第一周')

  // One of the three pictures is accepted, which is the single figure that expectAll counts.
  await addPictures(page, [4032, 3024], [3000, 2000], [3000, 2000])
  await page.getByText('2张图片文件过大，单张图片最大支持5MB').waitFor()

  async function expectAll() {
    expect(await title.inputValue()).toBe(`${'一'.repeat(38)}中国`)
    expect(await text.innerText()).toContain('开学第一周')
    expect(await text.getByRole('figure').count()).toBe(1)
  }
  await expectAll()
  await page.reload()
  await expectAll()

  // Going back raises the question, and going back again closes it without leaving. The arrow on
  // the page then has to raise it once more.
  await page.goBack()
  await page.getByText('要保存已填写的内容吗？').waitFor()
  await page.goBack()
  await page.getByText('要保存已填写的内容吗？').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByRole('button', { name: '保存', exact: true }).tap()
  await page.waitForURL(/pages\/index\/index$/)
  await openPostPage(page, 'editorType=0')
  await expectAll()

  await page.goBack()
  await page.getByRole('button', { name: '不保存' }).tap()
  await page.waitForURL(/pages\/index\/index$/)
  // The draft was given up, so the page opens empty. Going back from it then leads home without a
  // question.
  await openPostPage(page, 'editorType=0')
  expect(await title.inputValue()).toBe('')
  await page.goBack()
  await page.waitForURL(/pages\/index\/index$/)
})

test('a vote and a circle that are chosen after a reload reach the page below', async () => {
  const page = await openHome()
  const { text, title, publish } = await openPostPage(page, 'editorType=0&circleFromApp=c101,学习-作业不拖拉,')
  await title.fill('周末去哪里玩')
  await text.fill('帮我们选：')
  await press(page, '投票')
  await field(page, /投票标题/).waitFor()
  // The reload happens on the vote page, when the editor below is not on show. The vote must still
  // find its way into the text that was written there.
  await page.reload()
  await fillVote(page, '周末去哪里')
  await text.getByText('投票：周末去哪里').waitFor()
  // The written text has to stay in front of the vote that was added to it.
  expect(await text.innerText()).toMatch(/^帮我们选：/)

  await publish.tap()
  await press(page, /所属圈子/)
  await field(page, '搜索圈子名').waitFor()
  await page.reload()
  await field(page, '搜索圈子名').fill('火车')
  await press(page, '思维小火车')
  await press(page, '返回')
  await text.getByText('投票：周末去哪里').waitFor()
  await publish.tap()
  // The circle given in the address has been replaced by the one chosen after the second reload.
  await press(page, /所属圈子.*思维小火车/)
})

test('a reload while a question is on its way says that it may be published', async () => {
  const page = await openHome()
  const { title } = await openPostPage(page, 'editorType=1&circleFromApp=c101,学习-作业不拖拉,')
  await title.fill('孩子总是不肯早睡，怎么办')
  await press(page, '提问')
  await page.route('**/api/cmd_ask', () => {}) // it gets no answer
  // Reloading waits until the request has left, or the page would have nothing in doubt to report.
  await Promise.all([page.waitForRequest('**/api/cmd_ask'), press(page, '发表')])
  await page.reload()
  await page.getByText('内容可能已发布').waitFor()
  await tap(page, '取消')
  await page.goBack()
  // Cancelling the notice keeps the question, so its title is still there one step back.
  expect(await title.inputValue()).toBe('孩子总是不肯早睡，怎么办')
})

test('whoever has found a thread published whose answer was lost begins the next one with an empty page', async () => {
  const page = await openHome()
  const { title, text } = await openPostPage(page, 'editorType=0&circleFromApp=c101,学习-作业不拖拉,')
  await title.fill('周末去哪里玩')
  await text.fill('大家帮我们选')
  await press(page, '发表')
  await page.route('**/api/cmd_post', async (route) => {
    // The request really reaches the server and its answer is then thrown away. The thread is
    // published, but to the page the sending has failed.
    await route.fetch()
    await route.abort()
  })
  await says(page, '所属圈子')
  await press(page, '发表')
  await tap(page, '查看主页')
  await says(page, '周末去哪里玩')
  await press(page, '发帖子')
  // The old text is offered again and can be cleared, as the thread was found on the user's own
  // page.
  await tap(page, '清空')
  await expect.poll(() => title.inputValue()).toBe('')
})

test('a thread comes back for editing with all that it held', async () => {
  const page = await openHome()
  const { title, text, publish } = await openPostPage(page, 'editorType=0&circleFromApp=c101,学习-作业不拖拉,')
  await title.fill('周末去哪里玩')
  await text.fill('两个地方，大家帮我们选：')
  await addPictures(page, [600, 400])
  await text.getByRole('figure').waitFor()

  await addVote(page, '周末去哪里')
  await text.getByText('投票：周末去哪里').waitFor()

  await publish.tap()
  // The earlier tap led to the last step before publishing, so this one sends the thread. Its
  // answer supplies the id under which it is opened for editing.
  const [response] = await Promise.all([page.waitForResponse('**/api/cmd_post'), publish.tap()])
  const { threadId } = (await response.json()).body
  await page.waitForURL(/pages\/index\/index$/)
  await openPostPage(page, `isEdit=1&articleId=${threadId}`)
  expect(await title.inputValue()).toBe('周末去哪里玩')
  // The picture has no text of its own, so between the sentence and the vote there is white space
  // alone.
  expect(await text.innerText()).toMatch(/^两个地方，大家帮我们选：\s+投票：周末去哪里\s*$/)
  expect(await text.getByRole('img').count()).toBe(1)

  // Reads the votes that the page keeps in the session storage. A missing entry gives null, which
  // fails both checks below.
  const votes = () => page.evaluate(() => JSON.parse(sessionStorage.getItem('vote')!))
  expect(await votes()).toHaveLength(1)
  await page.goBack()
  await page.getByRole('button', { name: '是', exact: true }).tap()
  await page.waitForURL(/pages\/index\/index$/)
  // Another thread is opened in the same session, where votes left from the first one would still
  // be found.
  await openPostPage(page, 'isEdit=1&articleId=t1020')
  expect(await votes(), 'saving this one deletes no vote of the other').toEqual([])
})

test('a diary entry is published once, whatever the network and the finger do', async () => {
  const page = await openHome()
  const { title, text, publish } = await openPostPage(page, 'editorType=5&diary_book_id=d60')
  await page.getByText('第1天').waitFor()
  await page.getByRole('button', { name: '编辑日期' }).tap()
  // Half a day is not accepted, so the entry stays on day 1.
  await page.getByRole('textbox', { name: '第几天' }).fill('3.5')
  await page.getByRole('button', { name: '完成' }).tap()
  await page.getByText('第1天').waitFor()

  await publish.tap()
  await page.getByText('标题至少2个字，请丰富标题').waitFor()
  await title.fill('学会系鞋带')
  await publish.tap()
  await page.getByText('内容不能为空').waitFor()
  await text.fill('今天自己系好了两只鞋。')
  // The first attempt is made without a network, and after it is back the button is tapped twice.
  // Out of these three attempts one entry may come.
  await cutNetwork()
  await publish.tap()
  await page.getByText('内容可能已发布').waitFor()
  await page.getByRole('button', { name: '取消' }).tap()
  await demo('down?on=0')
  await publish.dblclick()
  await page.getByText('共1篇日记').waitFor()

  await openPostPage(page, 'editorType=5&diary_book_id=d60')
  // The next entry is offered the following day and an empty title, so neither the day nor the
  // draft of the published one was carried over.
  await page.getByText('第2天').waitFor()
  expect(await title.inputValue()).toBe('')
  await page.goBack()
  await page.waitForURL(/diary-detail\?book_id=d60/)
})

test('a diary entry that is kept for later keeps the day that was set, in its own book', async () => {
  const page = await openHome()
  const { text } = await openPostPage(page, 'editorType=5&diary_book_id=d60')
  await text.fill('等周末补上照片。')
  await tap(page, '编辑日期')
  await page.getByRole('textbox', { name: '第几天' }).fill('77')
  await tap(page, '完成')
  await page.goBack()
  await tap(page, '保存')
  await openPostPage(page, 'editorType=5&diary_book_id=d60')
  await says(page, '第77天')
  await page.reload()
  await says(page, '第77天')
  await openPostPage(page, 'editorType=5&diary_book_id=d40')
  // The lookahead rejects numbers that begin with 77, so 第5天 passes and 第77天 does not. The day set
  // in one book must not appear in the other.
  await expect.poll(() => shownPage(page).locator('.day').innerText()).toMatch(/第(?!77)\d+天/)
})

test('an edit outlives a reload, and the saved entry keeps what it held', async () => {
  const page = await openHome('13800000019')
  const { text, publish } = await openPostPage(page, 'isEdit=1&articleId=d1012')
  // The caret goes to the start of the first paragraph, so the new words must end up directly
  // before the old ones. The check after saving looks for both in one piece.
  await text.locator('p').first().tap()
  await page.keyboard.press('Home')
  await page.keyboard.type('妈妈说：')
  await page.reload()
  // Published straight after the reload, without typing again: what is saved can come from the
  // kept edit alone.
  await publish.tap()
  await page.getByText('修改成功').waitFor()
  await page.waitForURL(/pages\/index\/index$/)

  await openPostPage(page, 'isEdit=1&articleId=d1012')
  await text.getByText('妈妈说：前面两个月都在画房子和树').waitFor()
  expect(await text.getByRole('figure').count()).toBe(1)
  await page.goBack()
  await page.getByRole('button', { name: '是', exact: true }).tap()
  await page.waitForURL(/pages\/index\/index$/)
})

test('the line that is written stays above the keyboard', async () => {
  const page = await openHome()
  const { text } = await openPostPage(page, 'editorType=0')
  // Gives the lines 第0行 to 第29行, enough to reach below the part of the screen that the keyboard
  // leaves free.
  await text.fill(Array.from({ length: 30 }, (_, line) => `第${line}行`).join('\n'))
  const last = text.getByText('第29行')
  await last.tap()
  await page.keyboard.type('完') // by then the text field knows where the caret is
  await page.evaluate(() => {
    // No real keyboard opens in the test. The visible height is therefore overlaid with 400 and
    // the event that would announce it is sent by hand.
    Object.defineProperty(visualViewport, 'height', { value: 400 })
    visualViewport!.dispatchEvent(new Event('resize'))
  })
  const bar = await page.getByRole('toolbar').boundingBox()
  const line = await last.boundingBox()
  // The toolbar must end exactly where the keyboard begins, and the written line must end above
  // the toolbar.
  expect(bar!.y + bar!.height).toBe(400)
  expect(line!.y + line!.height).toBeLessThan(bar!.y)
})

test('a picture and a vote that come into a long text are scrolled into sight', async () => {
  const page = await openHome()
  const { text } = await openPostPage(page, 'editorType=0')
  await text.fill(Array.from({ length: 40 }, (_, line) => `第${line}行`).join('\n'))
  // Asks for the whole figure between the upper edge and the toolbar. The least height keeps a
  // figure that is still nearly flat, before its picture is drawn, from passing.
  const isInSight = async (index: number) => {
    const medium = (await text.getByRole('figure').nth(index).boundingBox())!
    const bar = (await page.getByRole('toolbar').boundingBox())!
    return medium.height > 70 && medium.y > 0 && medium.y + medium.height <= bar.y
  }

  await addPictures(page, [600, 400])
  await expect.poll(() => isInSight(0)).toBe(true)
  // Scrolls back to the top first. Otherwise the vote, which comes in behind the picture, might be
  // in sight without any scrolling.
  await text.getByText('第0行').scrollIntoViewIfNeeded()
  await addVote(page, '周末去哪里')
  await expect.poll(() => isInSight(1)).toBe(true)
})

test.each([
  ['a reply', 6],
  ['a question', 1],
])('%s takes pictures but no vote, which its readers would never see', async (_, type) => {
  const page = await openHome()
  await openPostPage(page, `editorType=${type}`)
  // Counting does not wait, and a toolbar that is not drawn yet has no vote button either. The
  // album button shows that the toolbar is there.
  await page.getByRole('button', { name: '相册' }).waitFor()
  expect(await page.getByRole('button', { name: '投票' }).count()).toBe(0)
})

test('a picture that could not be uploaded is not passed over in silence', async () => {
  const page = await openHome()
  await openPostPage(page, 'editorType=0')
  // Uploads are broken before the picture is added, so its first attempt already fails.
  await page.route('**/thread_file_upload', (route) => route.abort())
  await addPictures(page, [600, 400])
  await page.getByText('上传失败，请重新上传！').waitFor()
})

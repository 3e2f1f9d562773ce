/*
 * Tests the text field by itself, on a gallery page that exposes its items, its options and two
 * functions on the window. Contents are written as short strings: toItems turns them into items
 * for the page, and toText turns the page's items back for comparison. A test puts contents and
 * caret in place with begin, acts through the keyboard of the screen or of the browser, and polls
 * with expectContents. The two keyboards take different ways into the field, so some cases are run
 * with both.
 */
import { expect, test } from 'vitest'
import type { EditorContentItem } from '../../../src/features/publishing/drafts/contentBlocks.ts'
import { screenKeyboard } from '../../support/screenKeyboard.ts'
import { serveTestApp } from '../../support/testApp.ts'

// What the gallery's page puts into its window
declare const items: EditorContentItem[]
/**
 * The names declared here exist in the page alone and can be used just inside functions passed to
 * evaluate.
 */
declare const options: { maxLength: number }
declare function fill(items: EditorContentItem[]): void
declare function insert(item?: EditorContentItem): void

const { open } = await serveTestApp('gallery')

const PHONE = {
  isMobile: true,
  userAgent: 'Mozilla/5.0 (Linux; Android 13) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0 Mobile Safari/537.36',
  permissions: ['clipboard-read', 'clipboard-write'],
}
const PICTURE = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="300" height="60"/>'

const media: Record<string, EditorContentItem> = {
  '[image]': { type: 'image', data: PICTURE, remoteUrl: 'a.png' },
  '[video]': { type: 'video', videoId: '7', cover: 'c.png', tempCover: PICTURE },
  '[vote]': { type: 'vote', voteId: '8', voteCover: PICTURE },
}
/**
 * The way back from an item to its short name goes by its JSON, so the fields and their order must
 * be the same. An item that was changed finds no name, joins as empty text and makes the
 * comparison fail.
 */
const names = new Map(Object.entries(media).map(([name, item]) => [JSON.stringify(item), name]))

/** Contents are written with bars between their items: "text|[image]|text". */
const toItems = (contents: string) =>
  contents.split('|').map((part): EditorContentItem => media[part] ?? { type: 'text', data: part })
const toText = (item: EditorContentItem) => (item.type === 'text' ? item.data : names.get(JSON.stringify(item)))

async function openField() {
  const page = await open('/#/TextField', {}, PHONE)
  const textbox = page.getByRole('textbox')
  await textbox.waitFor()

  async function begin(contents: string, line = 0, side: 'start' | 'end' = 'end') {
    await page.evaluate((items) => fill(items), toItems(contents))
    await textbox.focus()
    const caret = [await textbox.locator('p').nth(line).elementHandle(), side] as const
    await page.evaluate(async ([line, side]) => {
      const selection = getSelection()!
      selection.removeAllRanges()
      selection.selectAllChildren(line!)
      selection[side === 'start' ? 'collapseToStart' : 'collapseToEnd']()
      // The browser reports a changed selection a little later, so listening after the change
      // still catches it. Going on earlier could let the field act on its old caret.
      await new Promise((resolve) => document.addEventListener('selectionchange', resolve, { once: true }))
    }, caret)
  }

  /** Changes from a keyboard on the screen are read a little later. */
  const expectContents = (expected: string) =>
    expect.poll(async () => (await page.evaluate(() => items)).map(toText).join('|')).toBe(expected)

  return { page, textbox, keyboard: await screenKeyboard(page), begin, expectContents }
}

test('takes Chinese beside pictures, and takes it back as one word', async () => {
  const { page, keyboard, begin, expectContents } = await openField()
  for (const [before, line, side, after] of [
    ['你好|[image]|', 1, 'end', '你好|[image]|中国'],
    ['|[image]||[vote]|', 1, 'end', '|[image]|中国|[vote]|'],
    ['|[image]|后', 0, 'start', '中国|[image]|后'],
    ['|[image]|后', 1, 'start', '|[image]|中国后'],
  ] as const) {
    await begin(before, line, side)
    await keyboard.compose('zhongguo', '中国')
    await expectContents(after)
    // One undo has to remove the whole word, not a letter of its spelling or one of its two
    // characters.
    await page.keyboard.press('Control+Z')
    await expectContents(before)
  }
})

test('a pause in the middle of a word does not break it off', async () => {
  const { page, keyboard, begin, expectContents } = await openField()
  await begin('|[image]|', 1)
  // Installed after begin, so that the pause of 20 seconds passes at once. From here on the page's
  // timers move only by runFor.
  await page.clock.install()
  await keyboard.spell('zhong')
  await page.clock.runFor(20_000)
  await keyboard.compose('zhongguo', '中国')
  // The field reads changes from a screen keyboard with a delay, and under the installed clock
  // that delay has to be run off by hand.
  await page.clock.runFor(100)
  await expectContents('|[image]|中国')
})

test('the limit waits for the end of a word and takes back only that word', async () => {
  const { page, keyboard, begin, expectContents } = await openField()
  // With a limit of 5, the three characters and the eight letters of the spelling make 11. They
  // may stand while the word is unfinished, and the finished word makes it exactly 5.
  await page.evaluate(() => Object.assign(options, { maxLength: 5 }))
  await begin('一二三')
  await keyboard.spell('zhongguo')
  await expectContents('一二三zhongguo')
  await keyboard.write('中国')
  await expectContents('一二三中国')

  // A composed word, a plain character and a line break each go one past the full field. None of
  // them may stay, and none may cost the text that was there.
  const tooMuch = [
    () => keyboard.compose('ren', '人'),
    () => keyboard.write('人'),
    () => keyboard.press('insertNewline'),
  ]
  for (const type of tooMuch) {
    await type()
    await expectContents('一二三中国')
  }
  // Removing 国 leaves four characters, so 人 fits now. This also shows that the refusals before
  // have not blocked the field.
  await keyboard.press('deleteBackward')
  await keyboard.compose('ren', '人')
  await expectContents('一二三中人')
})

test('Backspace and Delete take at most the picture', async () => {
  const { page, keyboard, begin, expectContents } = await openField()
  for (const [before, line, side, change, key, after] of [
    ['前|[image]|后', 1, 'start', 'deleteBackward', 'Backspace', '前\n后'],
    ['|[image]||[vote]|', 1, 'start', 'deleteBackward', 'Backspace', '\n|[vote]|'],
    ['|[image]|', 0, 'start', 'deleteBackward', 'Backspace', '|[image]|'],
    ['前|[image]|后', 0, 'end', 'deleteForward', 'Delete', '前\n后'],
  ] as const) {
    // Each case runs twice from the same start, first as the change a screen keyboard reports and
    // then as a real key. When the picture goes, the texts around it become one, with a line break
    // where it stood. With the caret before the picture, Backspace finds nothing to take.
    for (const press of [() => keyboard.press(change), () => page.keyboard.press(key)]) {
      await begin(before, line, side)
      await press()
      await expectContents(after)
    }
  }

  await begin('前|[image]|中后', 1)
  // The three deletions are sent without waiting for each other. They must take 后, then 中, then
  // the picture, and leave the empty last line.
  await Promise.all([1, 2, 3].map(() => keyboard.press('deleteBackward')))
  await expectContents('前\n')
})

test('paste brings plain text, and media only from the text itself', async () => {
  const { page, begin, expectContents } = await openField()
  await begin('前|[vote]|后')
  await page.evaluate(async () => {
    // The two forms of the clipboard differ on purpose: the HTML has markup, a script and handlers
    // that would set a mark on the window, while the plain text has an empty line between its
    // words.
    const html = '<b>一</b><img src="x" onerror="bad = 1"><script>bad = 1</script><p onclick="bad = 1">三</p>'
    const blob = (type: string, text: string) => ({ [type]: new Blob([text], { type }) })
    await navigator.clipboard.write([
      new ClipboardItem({ ...blob('text/html', html), ...blob('text/plain', '一\n\n三') }),
    ])
  })
  await page.keyboard.press('Control+V')
  await expectContents('前一\n\n三|[vote]|后')
  // No mark on the window means that nothing in the pasted HTML was run.
  expect(await page.evaluate(() => 'bad' in window)).toBe(false)

  await page.keyboard.press('Control+A')
  await page.keyboard.press('Control+X')
  await expectContents('')
  // Cut from the field itself, the vote comes back as a vote and not as mere text.
  await page.keyboard.press('Control+V')
  await expectContents('前一\n\n三|[vote]|后')
})

test('media come in at the last caret without the focus, and leave by a tap', async () => {
  const { page, keyboard, begin, expectContents } = await openField()
  await begin('前后', 0, 'start')
  // Moves the caret between the two characters, where both media are expected although another
  // button has the focus by then.
  await page.keyboard.press('ArrowRight')
  await page.getByRole('button', { name: '别处' }).tap()
  await page.evaluate((item) => insert(item), media['[image]'])
  await page.evaluate((item) => insert(item), media['[video]'])
  // The second item goes in behind the first, and an empty text stands between them so that there
  // is a line to write on.
  await expectContents('前|[image]||[video]|后')

  const video = page.getByRole('figure').last()
  await video.tap()
  await video.getByRole('button', { name: '删除' }).tap()
  // With the video gone, the empty text before it and the text behind it are one again.
  await expectContents('前|[image]|后')
  await page.getByRole('textbox').focus()
  await keyboard.compose('zhong', '中')
  // The caret is left where the video was, so the next word comes before 后.
  await expectContents('前|[image]|中后')
})

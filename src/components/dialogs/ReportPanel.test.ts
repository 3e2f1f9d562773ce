/*
 * Takes the report panel from the reasons to the free text under 其他 and back. A shared opener
 * mounts it and goes to the text field; the cases then check which reason and words are handed on,
 * and when none are.
 */
import { expect, it, vi } from 'vitest'
import { ePageArticleType } from '@/core/content/enums'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import ReportPanel from './ReportPanel.vue'

const other = { type: 0, name: '其他' }

async function open(props: object = {}) {
  fakeServer()
  const onReport = vi.fn()
  const contentClass = ePageArticleType.ThreadArticle
  const page = showOnPage(ReportPanel, { contentClass, heading: '选择', onReport, ...props })
  // The tap is repeated for as long as it throws, which bridges the loading of the reasons. The
  // wait for the focus matters as well, since `write` types into whichever element has it.
  await vi.waitFor(() => page.tap('其他'))
  await vi.waitFor(() => expect(document.activeElement).toBe(page.find('textarea')))
  return { page, onReport }
}

function write(words: string) {
  const field = document.activeElement as HTMLTextAreaElement
  field.value = words
  // Setting `value` from a script fires no event, so the input event is sent by hand.
  field.dispatchEvent(new Event('input'))
}

// Words are trimmed unless `asTyped` is set; then even two blanks count as words and are handed on
// unchanged.
it.each([
  ['  刷屏 ', false, [other, '刷屏']],
  ['  ', true, [other, '  ']],
])('hands on the words "%s" (as typed: %s)', async (words, asTyped, report) => {
  const { page, onReport } = await open({ asTyped })
  write(words)
  await vi.waitFor(() => expect(page.find<HTMLButtonElement>('.button')?.disabled).toBe(false))
  page.tap('完成')
  expect(onReport).toHaveBeenCalledExactlyOnceWith(...report)
})

it('leads back to the reasons without a word, and keeps what was typed', async () => {
  const { page, onReport } = await open()
  write('  ')
  // Without `asTyped` blanks are no words, so this tap reports nothing and shows the reasons
  // again. The single report below comes from the other reason.
  page.tap('完成')
  await vi.waitFor(() => page.tap('广告或推销'))
  expect(onReport).toHaveBeenCalledExactlyOnceWith({ type: 1, name: '广告或推销' }, '')
  page.tap('其他')
  await vi.waitFor(() => expect(page.find<HTMLTextAreaElement>('textarea')?.value).toBe('  '))
})

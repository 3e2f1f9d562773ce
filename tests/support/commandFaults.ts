import type { Page } from 'playwright-core'
import { readableText } from './inspect.ts'

/** What can happen to a command while its page opens */
export const faults = {
  'is refused': (page: Page, address: string) =>
    page.route(address, (route) => route.fulfill({ json: { retcode: 1 } })),
  'gets no answer': (page: Page, address: string) => page.route(address, (route) => route.abort()),
}

/** Sent beside the page, whatever it shows */
const BESIDE = /get_version_info|heart_beat|boot_ad|push_notify_id|open_app_first|user_visitor_reg/

/** Gathers the addresses of the commands that a page sends from now on. */
export function noteCommands(page: Page) {
  const addresses = new Set<string>()
  page.on('request', (request) => {
    const isCommand = request.url().includes('/api/') && !BESIDE.test(request.url())
    if (isCommand) addresses.add(request.url())
  })
  return addresses
}

/** Gathers the messages that come up from now on, since most of them go before the page has settled. */
export const noteMessages = (page: Page) =>
  page.addInitScript(() => {
    const messages: string[] = []
    Object.assign(window, { messages })
    const note = ({ addedNodes }: MutationRecord) => {
      for (const node of addedNodes) if (!(node as Element).closest?.('.page')) messages.push(node.textContent ?? '')
    }
    new MutationObserver((changes) => changes.forEach(note)).observe(document, { childList: true, subtree: true })
  })

/** Tells of a failure, offers another try, or stands for a figure that isn't known */
const IS_HONEST = /失败|重试|重新|网络|无法|--/
/** Differs from one look at a page to the next */
const CHANGING = /\d{4}-\d\d-\d\d|\d\d:\d\d(:\d\d)?|\d{12}|(?<=大家都在搜 :).*/g

export async function readLines(page: Page) {
  const lines = (await readableText(page)).split('\n').map((line) => line.replace(CHANGING, '…').trim())
  return lines.filter(Boolean)
}

/** What a page says only without a command, and what it then leaves out without a word. */
export async function findFalse(page: Page, whole: string[]) {
  const lines = await readLines(page)
  const messages = await page.evaluate(() => (window as unknown as { messages: string[] }).messages)
  // A name without its figure is no other text.
  const added = lines.filter((line) => !whole.some((one) => one.startsWith(line)))
  const isTold = [...messages, ...added].some((text) => IS_HONEST.test(text))
  return {
    says: added.filter((line) => !IS_HONEST.test(line)),
    lacks: isTold ? [] : whole.filter((line) => !lines.includes(line)),
  }
}

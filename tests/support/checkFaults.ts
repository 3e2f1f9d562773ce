import type { Page } from 'playwright-core'
import { readableText } from './inspect.ts'

/** What tells of a failure, or offers another try */
const TELLS = /失败|重试|重新|网络|失效|不正确|错误|稍后|异常/
/** Sent beside the page, whatever it shows */
const BESIDE = /cmd_(get_version_info|heart_beat|boot_ad|update_user_push_notify_id|open_app_first|user_visitor_reg)$/
const REFUSED = { retcode: 1 }

export const faults = ['is refused', 'gets no answer'] as const

const commandOf = (address: string) => new URL(address).pathname.split('/').pop()!

/** The commands that a page sends while it opens */
export function noteCommands(page: Page) {
  const commands = new Set<string>()
  page.on('request', (request) => {
    const isCommand = request.method() === 'POST' && request.url().includes('/api/')
    if (isCommand && !BESIDE.test(request.url())) commands.add(commandOf(request.url()))
  })
  return commands
}

export async function spoil(page: Page, command: string, fault: (typeof faults)[number]) {
  await page.route(`**/api/${command}`, (route) =>
    fault === 'is refused' ? route.fulfill({ json: REFUSED }) : route.abort(),
  )
  // Messages go before the page has settled.
  await page.addInitScript(() => {
    const said: string[] = []
    Object.assign(window, { said })
    const listen = () =>
      new MutationObserver((changes) => {
        for (const { addedNodes } of changes)
          for (const node of addedNodes)
            if (node instanceof HTMLElement && !node.closest('.page')) said.push(node.textContent ?? '')
      }).observe(document.body, { childList: true, subtree: true })
    if (document.body) listen()
    else addEventListener('DOMContentLoaded', listen)
  })
}

/** What differs from one look at a page to the next, whatever the server answers */
const CHANGING = /\d{4}-\d\d-\d\d|\d\d:\d\d(:\d\d)?|大家都在搜 :.*|\d{12}/g

const linesOf = (text: string) =>
  text
    .split('\n')
    .map((line) => line.replace(CHANGING, '…').trim())
    .filter(Boolean)

export async function readAll(page: Page) {
  const messages = await page.evaluate(() => (window as unknown as { said?: string[] }).said?.join('\n') ?? '')
  return { lines: linesOf(await readableText(page)), messages }
}

/** What a page says that it doesn't say otherwise, and what it leaves out without a word. */
export function compare(whole: { lines: string[] }, spoiled: { lines: string[]; messages: string }) {
  const added = spoiled.lines.filter((line) => !whole.lines.includes(line) && !TELLS.test(line))
  const missing = whole.lines.filter((line) => !spoiled.lines.includes(line))
  const isTold =
    TELLS.test(spoiled.messages) || spoiled.lines.some((line) => TELLS.test(line) && !whole.lines.includes(line))
  return { added, missing: isTold ? [] : missing }
}

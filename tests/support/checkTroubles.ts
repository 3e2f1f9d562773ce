import type { Locator, Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { command } from '../../src/core/server/command.ts'
import type { CommandName } from '../../src/core/server/contract.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { button, logInHere, says, shownPage, tap } from './actions.ts'
import { serveApp } from './browser.ts'

type App = Awaited<ReturnType<typeof serveApp>>

interface Phone extends Pick<App, 'demo' | 'smsCode'> {
  page: Page
  /** Fills the field of that name. What was typed has to outlive every trouble. */
  type(field: string, text: string): Promise<void>
}

/** A tap that costs money, or that can be done once */
interface Row {
  /** The phone number of the account; by default that of the demo's first parent */
  as?: string
  /** The address of the page on which it begins */
  at: string
  /** What the user does there until only the tap is left */
  steps?(phone: Phone): Promise<unknown>
  /** The buttons to the tap itself, which comes last. A second try begins with the last one that still shows. */
  taps: string[]
  sends: CommandName
  succeeds: string
  /** A refusal that this command can meet, and what the user is told of it */
  refusal: [code: keyof typeof errorCode, message: string]
  /**
   * What the user is told when no answer comes, and the button to what shows the outcome. Left out where a second try
   * does no harm and ends as the first one would have.
   */
  warning?: [title: string, button: string]
  /** Where the outcome shows, and what stands there only once the server has acted */
  truth: [address: string, shows: string | ((page: Page) => Locator)]
  /** The buttons that ask for the login once the session is lost: by default `taps`; [] where the page does it itself */
  toLogin?: string[]
}

const NO_NETWORK = '请切换网络重试'

/**
 * The troubles that every such tap goes through: what was typed stays, nothing is done twice without a word, and no
 * failure looks like a success. Each feature has its rows in tests/troubles/FEATURE.test.ts.
 */
export async function checkTroubles(rows: Record<string, Row>) {
  const { origin, open, demo, signedIn, smsCode } = await serveApp()

  describe.each(Object.entries(rows))('%s', (_, row) => {
    const { as = '13800000001', at, steps, taps, sends, succeeds, refusal, warning, truth, toLogin = taps } = row
    const noAnswer = warning?.[0] ?? NO_NETWORK

    /** A phone on which only the tap is left to be done */
    async function prepare() {
      const page = await open(at, await signedIn(as))
      const server = { acted: 0, isReplyLost: false }
      await page.route(`**/${command(sends)}`, async (route) => {
        const response = await route.fetch()
        if (response.ok() && (await response.json()).retcode === errorCode.OK) server.acted++
        await (server.isReplyLost ? route.abort() : route.fulfill({ response }))
      })

      const typed = new Map<string, string>()
      const field = (name: string) => page.getByRole('textbox', { name, includeHidden: true })
      async function type(name: string, text: string) {
        await field(name).fill(text)
        typed.set(name, text)
      }
      await steps?.({ page, type, demo, smsCode })

      async function keepsTyped() {
        for (const [name, text] of typed) {
          const read = () => field(name).evaluate((box: HTMLInputElement) => box.value ?? box.textContent)
          await expect.poll(read, { message: name }).toBe(text)
        }
      }

      return { page, server, keepsTyped }
    }

    const showsTruth = (page: Page) => (typeof truth[1] === 'string' ? says(page, truth[1]) : truth[1](page).waitFor())

    const login = (page: Page) => button(shownPage(page), '密码登录')

    /** Taps its way to the command, or to the login that comes up instead. */
    async function send(page: Page, { names = taps, isDoubleTap = false } = {}) {
      let first = -1
      const findFirst = async () => {
        const areShown = await Promise.all(names.map((name) => button(page, name).isVisible()))
        first = areShown.lastIndexOf(true)
        return first
      }
      await expect.poll(findFirst, { message: `none of ${names} shows` }).not.toBe(-1)

      for (const name of names.slice(first)) {
        await button(page, name).or(login(page)).first().waitFor()
        if (await login(page).isVisible()) return
        if (isDoubleTap && name === names.at(-1)) await button(page, name).dblclick()
        else await tap(page, name)
      }
    }

    async function tellsFailure(phone: Awaited<ReturnType<typeof prepare>>, message: string) {
      await says(phone.page, message)
      expect(await phone.page.getByText(succeeds).filter({ visible: true }).count(), 'shown as a success').toBe(0)
      await phone.keepsTyped()
    }

    test('a lost reply', async () => {
      const phone = await prepare()
      const { page, server } = phone
      server.isReplyLost = true
      await send(page)
      await tellsFailure(phone, noAnswer)
      server.isReplyLost = false
      if (warning) {
        await tap(page, warning[1])
        await showsTruth(page)
      } else {
        await send(page)
        await says(page, succeeds)
      }
      expect(server.acted).toBe(1)
    })

    test('a refusal', async () => {
      const phone = await prepare()
      await demo(`refuse?command=${sends}&code=${errorCode[refusal[0]]}`)
      await send(phone.page)
      await tellsFailure(phone, refusal[1])
      await send(phone.page)
      await says(phone.page, succeeds)
    })

    test('a lost session', async () => {
      const phone = await prepare()
      await demo(`refuse?command=${sends}&code=${errorCode.ERR_USER_TOKEN_EXPIRED}`)
      await send(phone.page)
      await tellsFailure(phone, '登录已失效，请重新登录')
      if (toLogin.length) await send(phone.page, { names: toLogin })
      await logInHere(phone.page, as)
      await login(phone.page).waitFor({ state: 'detached' })
      await phone.keepsTyped()
      await send(phone.page)
      await says(phone.page, succeeds)
    })

    test('a double tap', async () => {
      const { page, server } = await prepare()
      await send(page, { isDoubleTap: true })
      await says(page, succeeds)
      await page.goto('about:blank') // what the app shows by now must not count, nor cover the page with the truth
      await page.goto(origin + truth[0])
      await showsTruth(page)
      expect(server.acted).toBe(1)
    })

    test('no network', async () => {
      const phone = await prepare()
      await demo('down?on=1')
      await send(phone.page)
      await tellsFailure(phone, noAnswer)
      await demo('down?on=0')
      if (warning) await tap(phone.page.getByRole('dialog', { name: warning[0] }), '取消')
      await send(phone.page)
      await says(phone.page, succeeds)
    })
  })
}

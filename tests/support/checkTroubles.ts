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
  /** What holds those buttons, where the page has others of the same name */
  within?: (page: Page) => Locator
  sends: CommandName
  succeeds: string
  /** A refusal that this command can meet, and what the user is told of it */
  refusal: [code: keyof typeof errorCode, message: string]
  /**
   * What the user is told when no answer comes, and the button to what shows the outcome. Left out where a second try
   * does no harm and ends as the first one would have.
   */
  warning?: [title: string, button: string]
  /** With a warning: the server refuses a second try, which has to end as the first one would have. */
  isOnce?: boolean
  /** The page shows the success before the answer, and takes it back if that fails. */
  showsAtOnce?: boolean
  /** Where the outcome shows, and what stands there only once the server has acted */
  truth: [address: string, shows: string | RegExp | ((page: Page) => Promise<unknown>)]
  /** The buttons that ask for the login once the session is lost: by default `taps`; [] where the page does it itself */
  toLogin?: string[]
}

const NO_NETWORK = '请切换网络重试'

/**
 * The troubles that every such tap goes through: what was typed stays, nothing is done twice without a word, and no
 * failure looks like a success. Each feature has its rows in tests/troubles/FEATURE.test.ts.
 */
export async function checkTroubles(rows: Record<string, Row>) {
  const { origin, newScreen, cutNetwork, demo, signedIn, smsCode } = await serveApp()

  describe.each(Object.entries(rows))('%s', (_, row) => {
    const {
      as = '13800000001',
      at,
      steps,
      taps,
      sends,
      succeeds,
      refusal,
      warning,
      isOnce,
      showsAtOnce,
      truth,
      within,
      toLogin = taps,
    } = row
    const noAnswer = warning?.[0] ?? NO_NETWORK

    /** A phone on which only the tap is left to be done; `before` runs on it before the app does. */
    async function prepare(before = async (_: Page): Promise<unknown> => undefined) {
      const page = await newScreen(await signedIn(as))
      await before(page)
      await page.goto(origin + at)
      const server = { acted: 0, answers: 0, isReplyLost: false }
      await page.route(`**/${command(sends)}`, async (route) => {
        const response = await route.fetch()
        if (response.ok() && (await response.json()).retcode === errorCode.OK) server.acted++
        await (server.isReplyLost ? route.abort() : route.fulfill({ response }))
        server.answers++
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

    const showsTruth = (page: Page) => (typeof truth[1] === 'function' ? truth[1](page) : says(page, truth[1]))

    const login = (page: Page) => button(shownPage(page), '密码登录')

    /** Taps its way to the command, or to the login that comes up instead. */
    async function send(page: Page, { names = taps, isDoubleTap = false } = {}) {
      const place = within?.(page) ?? page
      let first = -1
      const findFirst = async () => {
        const areShown = await Promise.all(names.map((name) => button(place, name).isVisible()))
        first = areShown.lastIndexOf(true)
        return first
      }
      await expect.poll(findFirst, { message: `none of ${names} shows` }).not.toBe(-1)

      for (const name of names.slice(first)) {
        await button(place, name).or(login(page)).first().waitFor()
        if (await login(page).isVisible()) return
        if (isDoubleTap && name === names.at(-1)) await button(place, name).dblclick()
        else await tap(place, name)
      }
    }

    /** The user signs in where she has lost her session, finds what she typed, and ends what she began. */
    async function goesOnAfterLogin({ page, server, keepsTyped }: Awaited<ReturnType<typeof prepare>>) {
      if (toLogin.length) await send(page, { names: toLogin })
      await logInHere(page, as)
      await login(page).waitFor({ state: 'detached' })
      await keepsTyped()
      await send(page)
      await says(page, succeeds)
      await expect.poll(() => server.acted).toBe(1)
    }

    /** Another command may have told already that there is no network. */
    async function sendInVain(phone: Awaited<ReturnType<typeof prepare>>) {
      const before = phone.server.answers
      await send(phone.page)
      await expect.poll(() => phone.server.answers).toBeGreaterThan(before)
      await tellsFailure(phone, noAnswer)
    }

    async function tellsFailure(phone: Awaited<ReturnType<typeof prepare>>, message: string) {
      await says(phone.page, message)
      const successes = () => phone.page.getByText(succeeds).filter({ visible: true }).count()
      if (showsAtOnce) await expect.poll(successes, { message: 'still shown as a success' }).toBe(0)
      else expect(await successes(), 'shown as a success').toBe(0)
      await phone.keepsTyped()
    }

    test('a lost reply', async () => {
      const phone = await prepare()
      const { page, server } = phone
      server.isReplyLost = true
      await sendInVain(phone)
      server.isReplyLost = false
      if (warning) {
        await tap(page, warning[1])
        await showsTruth(page)
      } else {
        await send(page)
        await says(page, succeeds)
      }
      await expect.poll(() => server.acted).toBe(1)
    })

    if (warning && isOnce)
      test('a second try after a lost reply', async () => {
        const { page, server } = await prepare()
        server.isReplyLost = true
        await send(page)
        await tap(page.getByRole('dialog', { name: warning[0] }), '取消')
        server.isReplyLost = false
        await send(page)
        await says(page, succeeds)
        await expect.poll(() => server.acted).toBe(1)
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
      await goesOnAfterLogin(phone)
    })

    test('a session that is lost while the tap waits', async () => {
      const queue = heldQueue()
      const phone = await prepare(queue.watch)
      await queue.hold()
      await send(phone.page)
      queue.loseSession()
      await tellsFailure(phone, '登录已失效，请重新登录')
      expect(phone.server.acted, 'sent as a visitor').toBe(0)
      await goesOnAfterLogin(phone)
    })

    test('a double tap', async () => {
      const { page, server } = await prepare()
      await send(page, { isDoubleTap: true })
      await says(page, succeeds)
      await expect.poll(() => server.acted).toBe(1)
      await page.goto('about:blank') // what the app shows by now must not count, nor cover the page with the truth
      await page.goto(origin + truth[0])
      await showsTruth(page)
      expect(server.acted).toBe(1)
    })

    test('no network', async () => {
      const phone = await prepare()
      await cutNetwork()
      await sendInVain(phone)
      await demo('down?on=0')
      if (warning) await tap(phone.page.getByRole('dialog', { name: warning[0] }), '取消')
      await send(phone.page)
      await says(phone.page, succeeds)
    })
  })
}

/** The app sends one command after the other. A heartbeat that gets no answer lets all wait that is tapped meanwhile. */
function heldQueue() {
  let isWanted = false
  let isHeld = () => {}
  const held = new Promise<void>((resolve) => {
    isHeld = resolve
  })
  let loseSession = () => {}
  const lost = new Promise<void>((resolve) => {
    loseSession = resolve
  })

  return {
    watch: (page: Page) =>
      page.route(`**/${command('heartBeat')}`, async (route) => {
        if (!isWanted) {
          const response = await route.fetch()
          const reply = await response.json()
          return route.fulfill({ response, json: { ...reply, body: { ...reply.body, cooldown: 1 } } })
        }
        isWanted = false
        isHeld()
        await lost
        await route.fulfill({ json: { retcode: errorCode.ERR_USER_TOKEN_EXPIRED, body: {} } })
      }),
    hold() {
      isWanted = true
      return held
    },
    loseSession,
  }
}

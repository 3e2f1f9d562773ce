import { setTimeout as delay } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import type { Route } from '@/kit/pages'
import { shownPage, started } from './actions.ts'
import { serveApp } from './browser.ts'
import { faults, findFalse, noteCommands, noteMessages, readLines } from './commandFaults.ts'
import { barriers, readableText, tooWide } from './inspect.ts'

/** A page's line in the table of pages. */
interface Line {
  /** Of a sample address, without the "?". ORIGIN stands for the address at which the app is served. */
  query?: string
  /** The phone number of the account that sees the page lived in, or "visitor"; by default the demo's first parent */
  as?: string
  /** A text that proves the content: by choice one that comes from a command. '' for a page that is blank on purpose. */
  shows: string
  /** A text that the user opens the page for, where `shows` comes after it. The bench counts the answers before it. */
  cameFor?: string
  /** For a page that gives way to another when it is opened by its address */
  leadsTo?: Route
}

const SMALL_PHONE = { viewport: { width: 320, height: 568 } }
/** What a phone of 375 px shows of a page that its browser enlarges to twice its size */
const ENLARGED = { width: 188, height: 406 }
const LOOKS = [
  { width: 375, skinStyle: 'bright' },
  { width: 320, skinStyle: 'dark' },
]
/** All but those for a word to search for, a phone number, which browsers offer, and what has no place in storage */
const FIELDS = 'textarea, input:not([type], [enterkeyhint=search], [autocomplete=one-time-code])'
const LEAKED_VALUE = /undefined|NaN|\bnull\b|\[object /

/** The two flows that every page goes through. Each feature has its lines in tests/pages/FEATURE.test.ts. */
export async function checkPages(lines: Partial<Record<Route, Line>>) {
  const { origin, newScreen, allCame, demo, signedIn } = await serveApp()

  /** Ends when the page has stopped asking for things, no splash or mask lies over it, and no skeleton is left. */
  async function openAndSettle(page: Page, address: string) {
    await page.goto(address)
    await started(page)
    await allCame()
    const waiting = page.locator('.mask, .bone').filter({ visible: true })
    await expect.poll(() => waiting.count(), { message: 'the page is masked or still loading' }).toBe(0)
  }

  describe.each(Object.entries(lines))('%s', (route, { query, as, shows, leadsTo = route }) => {
    const address = `${origin}/#${route}${query ? `?${query.replace('ORIGIN', origin)}` : ''}`
    const newPhone = async () => newScreen(as === 'visitor' ? {} : await signedIn(as), SMALL_PHONE)

    test('opens cold on a small phone', async () => {
      const page = await newPhone()
      await delayVersionCheck(page)
      await openAndSettle(page, address)
      await expect.poll(() => readableText(page)).toContain(shows)

      expect(page.url()).toContain(`#${leadsTo}`)
      expect.soft(await readableText(page)).not.toMatch(LEAKED_VALUE)
      expect.soft(await tooWide(page), 'wider than the screen').toEqual([])
      expect.soft(await barriers(page), 'what axe-core finds').toEqual([])

      await page.setViewportSize(ENLARGED)
      expect.soft(await tooWide(page, 8), 'wider than the screen at twice its size').toEqual([])
      await typeAndReload(page)
    })

    test('outlives a failing server', async () => {
      const page = await newPhone()
      let isFailing = true
      await page.route('**/api/*', (command) => (isFailing ? command.abort() : command.continue()))
      await openAndSettle(page, address)
      if (shows) await expect.poll(() => readableText(page), { message: 'the page is blank' }).not.toBe('')
      expect(await readableText(page)).not.toMatch(LEAKED_VALUE)

      isFailing = false
      await expect.poll(() => retryAndRead(page), { message: 'no retry brings the content back' }).toContain(shows)
    })

    // FAULTS=1 DIST=build npx vitest run tests/pages -t honest: no command that fails makes a page say what isn't so.
    if (process.env.FAULTS)
      test('stays honest without each of its commands', { timeout: 600_000 }, async () => {
        const page = await newPhone()
        const commands = noteCommands(page)
        await openAndSettle(page, address)
        await expect.poll(() => readableText(page)).toContain(shows)
        const whole = await readLines(page)
        await page.context().close()

        for (const command of commands)
          for (const [fault, spoil] of Object.entries(faults)) {
            await demo('reset')
            const poorer = await newPhone()
            await noteMessages(poorer)
            await spoil(poorer, command)
            await openAndSettle(poorer, address)
            expect.soft(await findFalse(poorer, whole), `${command} ${fault}`).toEqual({ says: [], lacks: [] })
            await poorer.context().close()
          }
      })

    // SHOTS=folder DIST=build npx vitest run tests/pages -t picture: every page in both looks, to be seen side by side.
    if (!process.env.SHOTS) return
    test.each(LOOKS)('has its picture taken at $width px', async ({ width, skinStyle }) => {
      const { userInfo } = as === 'visitor' ? { userInfo: { currUsr: '', users: [] } } : await signedIn(as)
      const page = await newScreen(
        { userInfo: { ...Object(userInfo), skinStyle } },
        { viewport: { width, height: 812 } },
      )
      await openAndSettle(page, address)
      await expect.poll(() => readableText(page)).toContain(shows)
      await page.screenshot({
        path: `${process.env.SHOTS}/${width}/${route.slice(1).replaceAll('/', '+')}.png`,
        animations: 'disabled',
      })
    })
  })
}

/** The user is restored after the version check, so the page stands for a while without one. */
const delayVersionCheck = (page: Page) =>
  page.route('**/cmd_get_version_info', async (check) => {
    await shownPage(page).waitFor({ state: 'attached' })
    await delay(250)
    await check.continue()
  })

/** What is typed into the empty fields of a page is there again after a reload. */
async function typeAndReload(page: Page) {
  const fields = shownPage(page).locator(FIELDS)
  const values = () => fields.evaluateAll((all) => all.map((field) => (field as HTMLInputElement).value))
  const before = await values()
  for (const [place, value] of before.entries()) if (!value) await fields.nth(place).fill('12')
  const typed = await values()
  if (String(typed) === String(before)) return
  await page.reload()
  await expect.poll(values, { message: 'what was typed is gone' }).toEqual(typed)
}

/** Meant for a poll: the button may leave before the tap, and another may come after it. */
async function retryAndRead(page: Page) {
  const retry = shownPage(page).getByRole('button', { name: '重试' }).first()
  if (await retry.isVisible()) await retry.tap({ timeout: 3000 })
  return readableText(page)
}

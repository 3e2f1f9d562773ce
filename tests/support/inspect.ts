// biome-ignore-all lint/performance/useDomNodeTextContent: only the text that is drawn counts here
import { readFileSync } from 'node:fs'
import type Axe from 'axe-core'
import type { Page } from 'playwright-core'
import { shownPage } from './actions.ts'

declare const axe: typeof Axe

/** All that the user can read on the shown page under its title: texts, fields, and the web pages in its frames. */
export async function readableText(page: Page) {
  const frames = page.mainFrame().childFrames()
  const parts = [shownPage(page).locator('.page-scroll'), ...frames.map((frame) => frame.locator('body'))]
  const texts = parts.map((part) =>
    part.evaluate((element: HTMLElement) => {
      const fields = [...element.querySelectorAll<HTMLInputElement>('input, textarea')]
      const text = [element.innerText, ...fields.map(({ value, placeholder }) => value || placeholder)].join('\n')
      return text.replace(element.querySelector<HTMLElement>('header.bar')?.innerText ?? '', '').trim()
    }),
  )
  return (await Promise.all(texts)).join('\n')
}

/**
 * What sticks out at the sides of the screen. A box that scrolls or cuts its own content may hold more. The unseen room
 * for a thumb around a small button may stick out by `slack` px.
 */
export const tooWide = (page: Page, slack = 0) =>
  shownPage(page).evaluate((shown, slack) => {
    const scroller = shown.querySelector('.page-scroll')!
    const isCut = ({ parentElement: box }: Element): boolean =>
      box !== null && box !== scroller && box !== shown && (getComputedStyle(box).overflowX !== 'visible' || isCut(box))
    const outside = [...shown.querySelectorAll('*')].filter((element) => {
      const { left, right } = element.getBoundingClientRect()
      return (
        (left < -1 - slack || right > innerWidth + 1 + slack) &&
        element.checkVisibility({ visibilityProperty: true }) &&
        !isCut(element)
      )
    })
    if (scroller.scrollWidth > scroller.clientWidth + slack) outside.push(scroller)
    return outside.map((element) => element.outerHTML.slice(0, 120))
  }, slack)

const AXE = readFileSync('node_modules/axe-core/axe.min.js', 'utf8')

/** Colours that are given, as they are drawn in either skin. All other texts have a contrast of 4.5 to 1. */
const GIVEN_COLOURS = {
  '#3188ff': 'what can be done now, what is chosen, and the ground of the main button',
  '#a2c9ff': 'what can be done once the form is filled in',
  '#385a89': 'the same in the dark skin',
  '#9b9b9b': 'what isn’t liked, chosen or given yet, and what has been read',
  '#989995': 'the tabs that are off',
  '#aaaaaa': 'a quote',
  '#d8d8d8': 'the part of a suggestion that has been typed already',
  '#fa5d52': 'a creator’s highest level',
}

/** What axe-core finds in either skin: it hinders people who can’t see well, or go by keyboard. */
export async function barriers(page: Page) {
  await page.evaluate(AXE)
  const faults = []
  for (const skin of ['bright', 'dark']) {
    const found = await page.evaluate(async (name) => {
      document.documentElement.dataset.skin = name
      const { violations } = await axe.run({ iframes: false, resultTypes: ['violations'] })
      return violations.flatMap(({ id, nodes }) =>
        nodes.map(({ html, any: [check] }) => {
          const { fgColor, bgColor } = check?.data ?? {}
          return { rule: id, html, colours: fgColor ? [fgColor, bgColor].map(String) : [] }
        }),
      )
    }, skin)
    faults.push(...found)
  }
  return faults
    .filter(({ colours }) => !colours.some((colour) => colour in GIVEN_COLOURS))
    .map(({ rule, html, colours }) => `${[rule, ...colours].join(' ')}: ${html}`)
}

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

/** What sticks out at the sides of the screen. A box that scrolls or cuts its own content may hold more. */
export const tooWide = (page: Page) =>
  shownPage(page).evaluate((shown) => {
    const scroller = shown.querySelector('.page-scroll')!
    const isCut = ({ parentElement: box }: Element): boolean =>
      box !== null && box !== scroller && box !== shown && (getComputedStyle(box).overflowX !== 'visible' || isCut(box))
    const outside = [...shown.querySelectorAll('*')].filter((element) => {
      const { left, right } = element.getBoundingClientRect()
      return (
        (left < -1 || right > innerWidth + 1) &&
        element.checkVisibility({ visibilityProperty: true }) &&
        !isCut(element)
      )
    })
    if (scroller.scrollWidth > scroller.clientWidth) outside.push(scroller)
    return outside.map((element) => element.outerHTML.slice(0, 120))
  })

const AXE = readFileSync('node_modules/axe-core/axe.min.js', 'utf8')
const NAMES_AND_ROLES = [
  ...['button-name', 'link-name', 'label', 'select-name', 'input-button-name', 'frame-title', 'image-alt'],
  ...['aria-command-name', 'aria-input-field-name', 'aria-toggle-field-name', 'aria-dialog-name', 'aria-tab-name'],
  ...['aria-roles', 'aria-required-attr', 'aria-allowed-attr', 'aria-prohibited-attr'],
]

/** The controls that a screen reader could not announce. */
export async function namelessControls(page: Page) {
  await page.evaluate(AXE)
  return page.evaluate(async (runOnly) => {
    const { violations } = await axe.run({ runOnly, iframes: false, resultTypes: ['violations'] })
    return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`))
  }, NAMES_AND_ROLES)
}

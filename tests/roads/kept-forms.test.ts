import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, pick, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'

const { open, signedIn } = await serveApp()

/** How a user begins to fill in a form, and what must show once the browser has reloaded it */
const forms: Record<string, { path: string; fill(page: Page): Promise<unknown>; shows: RegExp }> = {
  'a refund': {
    path: '/packageTools/afterSale/after-application?applyId=5200310001&isModification=1',
    async fill(page) {
      await pick(page, '申请原因', '质量问题')
      await field(page, '必填，请详细填写申请说明').fill('写了一半')
    },
    shows: /质量问题.*写了一半/,
  },
  'an address': {
    path: '/mall-sub-pack/shipping-address/add',
    fill: (page) => shownPage(page).getByRole('textbox', { name: '详细地址' }).fill('写了一半'),
    shows: /写了一半/,
  },
}

/** The texts and values of a page, in their order */
const content = (page: Page) =>
  shownPage(page).evaluate((root) => {
    const fields = [...root.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea')]
    return `${root.textContent} ${fields.map(({ value }) => value).join(' ')}`.replace(/\s+/g, ' ')
  })

test.each(Object.entries(forms))('back out of %s asks first, and a reload keeps what was typed', async (_, form) => {
  const page = await open(`/#${form.path}`, await signedIn())
  await form.fill(page)
  await page.goBack()
  await says(page, '确认放弃')
  await tap(page, '取消')
  await page.reload()
  await expect.poll(() => content(page)).toMatch(form.shows)
})

import { type Component, createApp } from 'vue'
import { installComponents } from '@/components/index'
import { definePages } from '@/kit/pages'
import { pageKey } from '@/kit/pages/hooks'
import { Page } from '@/kit/pages/page'

/** Stands a part on a page of its own that the user sees, for a test. */
export function showOnPage(part: Component, props: Record<string, unknown> = {}) {
  const settings = { title: '', titleBar: false, screen: async () => ({ default: part }) }
  definePages({ pages: { part: settings }, tabs: [], aliases: {}, preload: {} })
  const page = new Page({ route: 'part', options: {} })
  page.show()

  const frame = document.createElement('section')
  frame.id = `page-${page.id}`
  document.body.append(frame)
  const app = createApp(part, props).provide(pageKey, page)
  installComponents(app)
  const view = app.mount(frame.appendChild(document.createElement('div')))

  return {
    view,
    page,
    /** What the open dialog says, '' when there is none */
    dialog: () => frame.querySelector('[role=dialog]:not(.overlay-leave-active)')?.textContent ?? '',
    find: <E extends HTMLElement>(selector: string) => frame.querySelector<E>(selector),
    tap(text: string) {
      const button = [...frame.querySelectorAll<HTMLElement>('button')].find((one) => one.textContent?.trim() === text)
      if (!button) throw new Error(`There is no button "${text}"`)
      button.click()
    },
    close: () => app.unmount(),
  }
}

/** Runs a composable as the screen of such a page would, and gives what it returns. */
export function useOnPage<Result>(use: () => Result): Result {
  let result!: Result
  const { page } = showOnPage({
    setup() {
      result = use()
      return () => null
    },
  })
  page.load()
  return result
}

/*
 * Plays a reload of the tab: each `openPage` starts with fresh modules, while `sessionStorage`
 * lives on between the two runs of a test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp } from 'vue'

/** A new run of the app, in which the page 7 sends something. */
async function openPage() {
  // Otherwise the imports below would answer the cached modules, and `shown` would be the same
  // list in both runs.
  vi.resetModules()
  const { pageKey } = await import('@/kit/pages/hooks')
  const { shown } = await import('@/kit/overlays/shown')
  const { useOutcomeWarning } = await import('./useOutcomeWarning')
  let outcomeOf!: ReturnType<typeof useOutcomeWarning>
  const setup = () => {
    outcomeOf = useOutcomeWarning({ title: '回复可能已发布', open: () => {} })
    return () => null
  }
  createApp({ setup })
    .provide(pageKey, { id: 7 } as never)
    .mount(document.createElement('div'))
  return { outcomeOf, titles: () => shown.map(({ props }) => Reflect.get(props, 'title')) }
}

beforeEach(() => {
  sessionStorage.clear()
  // The event dispatched later carries no state of its own, so the document itself has to say that
  // it is hidden.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
})

it.each([
  ['warns after a reload that came before the reply', false, ['回复可能已发布']],
  ['says nothing after a later one', true, []],
])('%s', async (_, isAnswered, warnings) => {
  const { outcomeOf } = await openPage()
  // The reply that stays out isn't awaited: its promise never settles, and the test would hang.
  if (isAnswered) await outcomeOf(Promise.resolve({}))
  else void outcomeOf(new Promise(() => {}))
  document.dispatchEvent(new Event('visibilitychange')) // as before a reload

  const { titles } = await openPage()
  expect(titles()).toEqual(warnings)
})

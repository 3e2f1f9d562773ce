/*
 * Leaves values under `lastStorePage` as a page on top would, hides and shows the page below, and
 * records what `useChoice` hands over.
 */
import { beforeEach, expect, it } from 'vitest'
import { nextTick, ref } from 'vue'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { usePage } from '@/kit/pages'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useChoice } from './useChoice'

beforeEach(() => {
  shown?.hide()
  actAs()
})

const choose = (route: string) => commitTemporaryConfig('lastStorePage', route)

let shown: { hide(): void } | undefined

function open({ wasOpen = false, isReady = ref(true) } = {}) {
  const taken: string[] = []
  const page = useOnPage(() => {
    const page = usePage()
    // Set before `useChoice` runs, because `forgetEarlierVisit` reads it during setup.
    page.wasOpen = wasOpen
    useChoice(
      'lastStorePage',
      (choice) => taken.push(choice),
      () => isReady.value,
    )
    return page
  })
  shown = page
  return { taken, page }
}

it.each([
  ['a page that opens forgets', false, []],
  ['a page that is built after a reload takes', true, ['/a']],
])('%s what was left before', (_, wasOpen, expected) => {
  choose('/a')
  expect(open({ wasOpen }).taken).toEqual(expected)
})

it('leaves alone what the page itself commits for the one that it opens', async () => {
  const { taken } = open()
  // The page stays active and ready, so the watched condition doesn't change and the value is left
  // for the other page.
  choose('/a')
  await nextTick()
  expect([taken, getTemporaryConfig('lastStorePage')]).toEqual([[], '/a'])
})

it('takes each choice once, when the user is back and the page is ready', async () => {
  const isReady = ref(false)
  const { taken, page } = open({ isReady })
  page.hide()
  choose('/a')
  isReady.value = true
  await nextTick()
  expect(taken).toEqual([])
  // Each pass comes back for what was left and then leaves the next choice: '/a' is taken in the
  // first, '/b' in the second, the other '/b' after the loop. The ticks let the watch see the page
  // hidden in between.
  for (const choice of ['/b', '/b']) {
    page.show()
    await nextTick()
    page.hide()
    await nextTick()
    choose(choice)
  }
  page.show()
  await nextTick()
  page.hide()
  await nextTick()
  // Nothing was left this time, so the return finds null and adds no fourth entry.
  page.show()
  await nextTick()
  expect(taken).toEqual(['/a', '/b', '/b'])
})

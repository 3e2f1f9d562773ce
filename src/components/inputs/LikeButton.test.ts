/*
 * Checks that a like shows at once, is shared by all buttons of the same entry and ends in the
 * state the user wished last. Buttons are mounted as separate apps, so what they share can only
 * lie outside the components. The fake server can hold an answer back, which lets the tests tap,
 * leave or switch users while a request is on its way.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, h, nextTick, reactive } from 'vue'
import { articleClass } from '@/core/content/enums'
import { sendChanges } from '@/core/server/line'
import { USER_AUTH } from '@/core/session/userAuth'
import { onAppLeave } from '@/kit/app'
import { push } from '@/kit/pages'
import { fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import LikeButton from './LikeButton.vue'

// Leaving the app is only recorded here, so that a test can run the registered callback itself.
// The returned function stands in for the one that ends the listening.
vi.mock('@/kit/app', async (original) => ({ ...(await original<object>()), onAppLeave: vi.fn(() => () => {}) }))
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

// `void` drops the result, as Vitest would call a returned function as a cleanup.
beforeEach(() => void actAs())

let lastId = 0
/**
 * Likes outlive a test because they are kept by id, so each test takes an id that no other has
 * touched.
 */
const newId = () => `c${++lastId}`

/** A comment with five likes, as one page has loaded it */
function show(id: string, more = {}) {
  const root = document.createElement('div')
  // Reactive, so that a test can change the props later as a fresh load of the page would.
  const props = reactive({ id, type: articleClass.infoComment, isOn: false, count: 5, ...more })
  createApp(() => h(LikeButton, props)).mount(root)
  const button = root.querySelector('button')!
  return {
    props,
    tap: () => button.click(),
    async shown() {
      await nextTick()
      return `${button.textContent?.trim()} ${button.getAttribute('aria-pressed')}`
    },
  }
}

it('shows a like on every page, and takes it back from any of them', async () => {
  const server = fakeServer({ likeOperate: {} })
  const id = newId()
  const [floor, ownPage] = [show(id), show(id)]
  ownPage.tap()
  expect(await floor.shown()).toBe('6 true')
  floor.tap()
  expect([await floor.shown(), await ownPage.shown()]).toEqual(['5 false', '5 false'])
  // 1 gives the like and 0 takes it back. Both must arrive, in the order of the taps.
  await vi.waitFor(() => expect(server.sent('likeOperate').map(({ operateType }) => operateType)).toEqual([1, 0]))
})

it('counts a like once when its page is loaded anew', async () => {
  fakeServer({ likeOperate: {} })
  const { props, tap, shown } = show(newId())
  tap()
  // The new count of 9 already holds the user's own like; adding it once more would show 10.
  Object.assign(props, { isOn: true, count: 9 })
  expect(await shown()).toBe('9 true')
})

it.each([
  ['refuses', refusal(99), '操作失败，请重试'],
  ['is out of reach', offline, expect.stringContaining('网络')],
])('takes the like back when the server %s', async (_, likeOperate, message) => {
  fakeServer({ likeOperate })
  const { tap, shown } = show(newId())
  tap()
  // The like is on show before the server has answered, and only the failed answer takes it back.
  expect(await shown()).toBe('6 true')
  await vi.waitFor(async () => expect(await shown()).toBe('5 false'))
  expect(toastText()).toEqual(message)
})

it('ends with the last wish when the taps are faster than the server', async () => {
  const first = pending<object>()
  const server = fakeServer({ likeOperate: first.answer })
  const { tap, shown } = show(newId())
  // On, off, on, off: the four taps end where they began. Since the first like is on its way by
  // then, one request to take it back must follow, and the taps between are never sent.
  for (let taps = 0; taps < 4; taps++) tap()
  expect(await shown()).toBe('5 false')
  await vi.waitFor(() => expect(server.arrived).toHaveLength(1))
  // Set before the first answer is released, so that the second request isn't held back too.
  server.answer({ likeOperate: {} })
  first.resolve({})
  await vi.waitFor(() => expect(server.sent('likeOperate').map(({ operateType }) => operateType)).toEqual([1, 0]))
  expect(await shown()).toBe('5 false')
})

it('belongs to the user who gave it, and a visitor is sent to the login', async () => {
  fakeServer({ likeOperate: {} })
  const { tap, shown } = show(newId())
  tap()
  expect(await shown()).toBe('6 true')
  // With another user the like given before no longer counts, so the button is back at 5. The
  // visitor's tap leads to the login and adds nothing.
  actAs(USER_AUTH.VISTOR, 'visitor')
  tap()
  expect(push).toHaveBeenCalledWith('/pages/login/login', {})
  expect(await shown()).toBe('5 false')
})

it('sends the last wish before its turn when the user closes the app, and not again if it comes back', async () => {
  const first = pending<object>()
  // The like hangs until it is released, while taking it back is answered at once.
  const server = fakeServer({ likeOperate: ({ operateType }) => (operateType ? first.answer() : {}) })
  const sent = () => server.sent('likeOperate').map(({ operateType }) => operateType)
  const { tap, shown } = show(newId())
  tap()
  // The first request must have left before the second tap, or there would be no wish waiting for
  // its turn.
  await vi.waitUntil(() => sent().length)
  tap()
  // Runs the callback as if the app were left. The waiting 0 must go out now, although the 1 is
  // still unanswered.
  vi.mocked(onAppLeave).mock.lastCall![0]()
  sendChanges()
  await vi.waitFor(() => expect(sent()).toEqual([1, 0]))
  first.resolve({})
  // Gives a late repeat the time to show up after the first answer; the list must still be 1, 0.
  await new Promise((resolve) => setTimeout(resolve))
  expect([sent(), await shown()]).toEqual([[1, 0], '5 false'])
})

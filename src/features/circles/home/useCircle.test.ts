/*
 * Checks how a circle is followed: at once for a signed-in user, and after the login for a
 * visitor, whose wish waits in storage. `open` runs `useCircle` in an effect scope and returns
 * once the circle has loaded.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope, nextTick } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { number } from '@/kit/check'
import { readStorage, removeStorage, writeStorage } from '@/kit/io/storage'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { useCircle } from './useCircle'

vi.mock('@/kit/pages')

/**
 * Stopping the scope ends the watchers of the last test, which could otherwise act on a later
 * wish. A stopped scope can't run again, hence the new one.
 */
let pages = effectScope()
afterEach(() => {
  pages.stop()
  pages = effectScope()
  removeStorage('circle_state')
  removeStorage('circle_state_id')
})

async function open(id: string) {
  const home = pages.run(() => useCircle(id))!
  await vi.waitFor(() => expect(home.circle.state).toBe('ready'))
  // Gives the watcher on the circle time to use up or drop a stored wish.
  await nextTick()
  return home
}

const serve = () => fakeServer({ circleTopInfo: { is_follow: 0 }, likeCirle: {} })
const wish = () => readStorage('circle_state', number)

async function tapAsVisitor(id: string) {
  actAs(USER_AUTH.VISTOR, 'visitor')
  const home = await open(id)
  void home.toggleFollow()
  expect(home.isFollowed.value).toBe(false)
  return home
}

test.each([
  ['the account that the visitor had', 'visitor', 'c4'],
  ['another account', 'parent', 'c5'],
])('follows once on the return from a login to %s', async (_, uid, id) => {
  const server = serve()
  const { isFollowed, resume } = await tapAsVisitor(id)
  actAs(USER_AUTH.REGISTED, uid)
  await nextTick()
  // Reloads the circle, and the watcher then finds the wish and follows.
  resume()

  await vi.waitFor(() => expect(server.sent('likeCirle')).toEqual([{ circle_id_list: [id], status: 1 }]))
  expect(isFollowed.value).toBe(true)
  expect(wish()).toBeUndefined()
})

test.each([refusal(99), offline])('takes a follow back that fails', async (likeCirle) => {
  fakeServer({ circleTopInfo: { is_follow: 0 }, likeCirle })
  actAs()
  const { isFollowed, toggleFollow } = await open('c3')
  // Not awaited yet, so that the follow can be seen before the server's answer takes it back.
  const outcome = toggleFollow()
  expect(isFollowed.value).toBe(true)
  await outcome
  expect([isFollowed.value, toastText()]).toEqual([false, expect.stringContaining('请')])
})

test('a login that was given up ends the wish', async () => {
  serve()
  const { resume } = await tapAsVisitor('c1')
  expect(wish()).toBe(1)
  // The user is still a visitor here, so the wish is dropped.
  resume()
  expect(wish()).toBeUndefined()
})

// A wish without a stored id counts for whichever circle opens, so c1 is followed. One for c2 is
// dropped without a follow.
test.each([
  ['c1', 1],
  ['c2', 0],
  [undefined, 1],
])('a wish left over for %s makes the follow state of c1 %i, and is gone', async (wanted, state) => {
  const server = serve()
  actAs(undefined, `who wished for ${wanted}`)
  writeStorage('circle_state', 1)
  if (wanted) writeStorage('circle_state_id', wanted)

  const { isFollowed } = await open('c1')
  expect(Number(isFollowed.value)).toBe(state)
  expect(wish()).toBeUndefined()
  // The expected state is also the number of requests: one follow or none.
  await vi.waitFor(() => expect(server.sent('likeCirle')).toHaveLength(state))
})

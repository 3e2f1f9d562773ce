/*
 * Checks that only an answer other than 1 counts as unfollowed, while a missing answer counts as
 * followed, since getIsFocusWxVIP treats an empty body as true.
 */
import { expect, it } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { getIsFocusWxVIP } from './wxUserInfo'

it('takes the WeChat account for unfollowed only when the server says so', async () => {
  const server = fakeServer({ thirdEduGhFocus: { is_focus: 0 } })
  expect(await getIsFocusWxVIP()).toBe(false)
  server.answer({ thirdEduGhFocus: { is_focus: 1 } })
  expect(await getIsFocusWxVIP()).toBe(true)
  server.answer({ thirdEduGhFocus: offline })
  expect(await getIsFocusWxVIP()).toBe(true)
})

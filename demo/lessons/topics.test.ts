/*
 * Checks the seeded threads and the reminder to measure heights, with the store emptied before
 * each test so that none sees another's measurements.
 */
import { beforeEach, expect, test } from 'vitest'
import { userById } from '../account/users.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { threads } from '../reading/threads.ts'

beforeEach(forgetEverything)

test('the threads on height share no id with other seeds, and have authors', () => {
  const ids = threads().map(({ id }) => id)
  // Keeps only repeats: an id whose first place isn't its own.
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([])
  expect(threads().filter(({ by }) => !userById(by))).toEqual([])
})

test('a height is due until every child has a recent one', async () => {
  const token = await signIn(PARENT)
  const { children } = (await send('toolsBadyList', {}, token)).body
  // The prompt is read before each child is measured, so one child without a recent height must
  // still be enough.
  for (const { id } of children) {
    expect((await send('comPromptFamEdu', {}, token)).body.prompt_hight).toBe(1)
    await send('setChildHeight', { child_id: id, height: [{ date: Date.now() / 1000, height: 120 }] }, token)
  }
  expect((await send('comPromptFamEdu', {}, token)).body).toEqual({ prompt_hight: 0, prompt_weight: 1 })
})

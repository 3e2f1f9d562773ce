/*
 * Tests that following a school alone is enough to be offered the feed, and that the feed then
 * holds only threads of that school.
 */
import { expect, it } from 'vitest'
import { eFollowArticleType } from '../../src/core/content/enums.ts'
import { send, signIn } from '../frame/testClient.ts'

it('makes a feed of the schools that a user follows', async () => {
  const token = await signIn('13800000021')
  const { focus_list } = (await send('getMyRelations', {}, token)).body
  // Drops each followed user first, as threads by followed authors would otherwise enter the feed
  // with another `source_type`.
  for (const target_uid of focus_list) await send('focusUser', { target_uid, operateType: 0 }, token)
  const isOffered = async () => (await send('cmdIsShowFocusList', {}, token)).body.is_focus_list
  expect(await isOffered()).toBe(0)

  await send('setSchoolTags', { school_tags: [1] }, token)
  const { threads_list } = (await send('focusThreadList', { anchor: '' }, token)).body
  expect(await isOffered()).toBe(1)
  // Without this an empty feed would pass, since the loop below would check nothing.
  expect(threads_list.length).toBeGreaterThan(0)
  for (const { tag_school, source_type } of threads_list) {
    expect([tag_school?.includes(1), source_type]).toEqual([true, eFollowArticleType.tagShool])
  }
})

/*
 * Checks through the commands that collections are paged without gaps and stay with their owner.
 */
import { expect, it } from 'vitest'
import { PARENT, send, signIn } from '../frame/testClient.ts'

it('lists the last collected first and nothing deleted, and skips none when entries go meanwhile', async () => {
  const token = await signIn(PARENT)
  const page = async (anchor: string) => (await send('myFavAnswer', { anchor }, token)).body
  await send('collectOperate', { type: 9, id: 's1601', operateType: 1 }, token)
  const first = await page('')
  const second = await page(first.anchor)
  expect(first.list[0]?.threadId).toBe('s1601')
  // Thirteen answers in all: the one just collected and twelve from before.
  expect([first.list.length, second.list.length, second.anchor]).toEqual([10, 3, '0'])

  await send('answerDel', { answer_id: 's1636' }, token)
  await send('collectOperate', { type: 9, id: 's1601', operateType: 0 }, token)
  // Both entries that went stood on the first page. The second page must stay the same, and only
  // the total falls from 13 to 11.
  expect(await page(first.anchor)).toEqual({ ...second, total_count: 11 })
})

it('shows nobody the collection of another', async () => {
  const token = await signIn('13800000008')
  // Names another user as author, yet the answer must come from the signed-in user's own
  // collection.
  const query = { anchor: '', author_id: '10001' }
  expect((await send('myFavInfo', { ...query, type_list: [0, 1] }, token)).body.info_list).toEqual([])
  expect((await send('myFavDiaryBook', query, token)).body.diary_book_list).toEqual([])
})

/*
 * Sends commands as the author, another user or a visitor without a token, and compares what each
 * of them gets back. The tests change content or follows through the same commands and then read
 * again, so lists, totals and the figures of the profile are checked against each other and not
 * against fixed numbers.
 */
import { expect, it } from 'vitest'
import { PARENT, send, sendUnchecked, signIn } from '../../frame/testClient.ts'

/**
 * Base query that each list call spreads first, so that a test names just the fields it changes.
 * Sort numbers count from 1.
 */
const FIRST = { uid: '10001', anchor: '', page_size: 5, sort: 1 }

it('pages on without a gap after a deletion, and counts as the profile does', async () => {
  const token = await signIn(PARENT)
  // For this command sort 4 ranks by likes. No token is passed, so the list is read as a visitor
  // sees it.
  const list = async (query: object) => (await send('cmdMyContentList', { ...FIRST, type: 1, sort: 4, ...query })).body
  const ten = (await list({ page_size: 10 })).list
  expect(ten.map(({ likes }) => likes)).toEqual(ten.map(({ likes = 0 }) => likes).sort((one, other) => other - one))

  const first = await list({})
  // The deleted thread is the very one whose id serves as the anchor of the next page, which is
  // the hard case for paging.
  await send('DeleteMyThread', { id: first.list.at(-1)!.threadId }, token)
  const second = await list({ anchor: first.anchor })
  // Entries six to ten of the earlier long page must follow, none skipped and none repeated.
  expect(second.list).toEqual(ten.slice(5))
  expect(second.total_count).toBe(first.total_count - 1)
  expect((await send('myInfo', { author_id: '10001' })).body.count_thread).toBe(second.total_count)
})

it('lists and counts an anonymous answer for its author alone', async () => {
  const token = await signIn('13800000008')
  const { uid } = (await send('myInfo', { author_id: '' }, token)).body
  const contentHtml = JSON.stringify([{ type: 't_0', content: '不检查，让她自己去面对老师。' }])
  const answer = { ask_id: 'q1107', contentHtml, thumbnails: [], anonymity: 1, ts: 0 } as const
  const { answer_id } = (await sendUnchecked('answerQuestion', answer, token)).body
  const listedFor = async (viewer?: string) =>
    (await send('cmdMyAskAnswerList', { ...FIRST, uid, type: 2 }, viewer)).body.list.map(({ threadId }) => threadId)

  expect(await listedFor(token)).toContain(answer_id)
  expect(await listedFor()).not.toContain(answer_id)
  // The two viewers may get different totals, but for each of them the profile and the list must
  // agree.
  for (const viewer of [token, undefined]) {
    const { count_answer } = (await send('myInfo', { author_id: uid }, viewer)).body
    const { total_count } = (await send('cmdMyAskAnswerList', { ...FIRST, uid, type: 2 }, viewer)).body
    expect(count_answer).toBe(total_count)
  }
})

it('shows new fans to the user alone, until their own page has shown them', async () => {
  const [own, fan] = [await signIn(PARENT), await signIn('13800000008')]
  const look = async (token: string) => (await send('myInfo', { author_id: '10001', is_prompt_reset: 1 }, token)).body
  await send('focusUser', { target_uid: '10001', operateType: 0 }, fan)
  // Reading with the reset flag clears fans still waiting to be shown, so the 1 expected below
  // comes from the next follow alone.
  await look(own)
  await send('focusUser', { target_uid: '10001', operateType: 1 }, fan)

  expect(await look(fan)).not.toHaveProperty('prompt_fans')
  expect((await look(own)).prompt_fans).toBe(1)
  expect((await look(own)).prompt_fans).toBe(0)
})

it('lists replies under comments and answers, and tells nothing of content that is gone', async () => {
  // The page is large so that the replies under both kinds of content fit on it.
  const replies = async () => (await send('cmdMyReplyList', { ...FIRST, page_size: 50 })).body.list
  expect(new Set((await replies()).map(({ original_id }) => original_id[0]))).toEqual(new Set(['t', 'q']))

  await send('DeleteMyThread', { id: 't1001' }, await signIn(PARENT))
  // The reply itself stays listed after its thread is deleted; just the title is emptied and the
  // flag set.
  const orphan = (await replies()).find(({ original_id }) => original_id === 't1001')
  expect(orphan).toMatchObject({ original_delete: 1, original_title: '' })
})

import { beforeEach, expect, it, vi } from 'vitest'
import { removeStorage } from '@/kit/io/storage'
import { ask } from '@/kit/overlays'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { readDraft, saveDraft } from './drafts'
import { useReviewForm } from './useReviewForm'

vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), ask: vi.fn() }))

const cmdAppReviewsModelScore = {
  list: [
    { id: 'c', key: '课程内容' },
    { id: 't', key: '老师讲解' },
  ],
}
const scores = (c: number, t: number) => [
  { id: 'c', name: '课程内容', value: c },
  { id: 't', name: '老师讲解', value: t },
]
const review = { id: 'r1', content: '旧的', pic_list: ['old.jpg'], cost: 500, score_list: scores(5, 4) }
const draft = { item_id: 'a1', commentText: '新的', upload_img: [], score_list: scores(2, 0), cost: 19.99 }

async function open(isChange: boolean) {
  const writing = useOnPage(() => useReviewForm('a1', isChange))
  await expect.poll(() => writing.mine.state).not.toBe('loading')
  return writing
}

beforeEach(() => {
  vi.mocked(ask).mockClear()
  actAs()
  removeStorage('app_comment_cache')
})

it.each([true, false])('lets a draft win, and takes only the stars that it lacks (a change: %s)', async (isChange) => {
  saveDraft(draft)
  saveDraft({ ...draft, item_id: 'a2' })
  const server = fakeServer({
    cmdAppReviewsModelScore,
    cmdAppReviewsMy: { list: [review] },
    cmdAppReviewsUpdate: { id: 'r1' },
    cmdAppReviewsDetail: offline,
  })
  expect(await (await open(isChange)).submit()).toBe(true)
  expect(toastText(), 'the review is taken, though it could not be read again').toBeFalsy()
  expect(server.sent('cmdAppReviewsUpdate')).toEqual([
    { app_reviews_id: 'r1', content: '新的', pic_list: [], cost: 1999, score_list: scores(2, 4) },
  ])
  expect([readDraft('a1'), readDraft('a2')?.commentText]).toEqual([undefined, '新的'])
})

it.each(['cmdAppReviewsModelScore', 'cmdAppReviewsMy'])('sends nothing after %s was refused', async (name) => {
  saveDraft({ ...draft, score_list: scores(2, 2) })
  fakeServer({ cmdAppReviewsModelScore, cmdAppReviewsMy: {}, [name]: refusal(10024) })
  const { submit, form } = await open(true)
  expect([await submit(), form.content]).toEqual([false, '新的'])
})

it.each([true, false])('asks about leaving only once something was entered (a change: %s)', async (isChange) => {
  fakeServer({ cmdAppReviewsModelScore, cmdAppReviewsMy: { list: [review] } })
  const { form, mayLeave } = await open(isChange)
  expect(await mayLeave()).toBe(true)
  expect(ask).not.toHaveBeenCalled()
  form.content += '！'
  expect(await mayLeave()).toBe(false)
})

it('names the first dimension that has no stars', async () => {
  saveDraft(draft)
  fakeServer({ cmdAppReviewsModelScore, cmdAppReviewsMy: {} })
  expect([await (await open(false)).submit(), toastText()]).toEqual([false, '请为老师讲解评分'])
})

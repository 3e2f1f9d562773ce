import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { ask } from '@/kit/overlays'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import KsAppScore from './KsAppScore.vue'

vi.mock('@/kit/overlays', { spy: true })

beforeEach(() => actAs())

async function open(props = {}) {
  const events = { onChange: vi.fn(), onClose: vi.fn() }
  const page = showOnPage(KsAppScore, { appId: 'a1', appName: '思维小火车', appIcon: '', ...props, ...events })
  await nextTick()
  return { ...page, ...events, choose: (stars: number) => page.find(`[aria-label="${stars}星"]`)!.click() }
}

it('adds a first score once, also at a double tap', async () => {
  const server = fakeServer({ cmdAppReviewsAdd: { id: 'r9' } })
  const { tap, choose, onChange } = await open()
  choose(4)
  tap('确定')
  tap('确定')
  await expect.poll(() => onChange.mock.calls).toEqual([[{ score: 8, reviewId: 'r9' }]])
  expect(server.sent('cmdAppReviewsAdd')).toEqual([
    { star: 8, content: '', pic_list: [], cost: 0, app_id: 'a1', page_id: '' },
  ])
})

it('stays open without an answer, and goes back to the old score after a refusal', async () => {
  const server = fakeServer({ cmdAppReviewsUpdate: offline })
  const { tap, choose, onChange, onClose } = await open({ star: 8, reviewId: 'r1' })
  choose(2)
  tap('确定')
  await expect.poll(toastText).toContain('网络请求失败')
  expect(onClose).not.toHaveBeenCalled()

  server.answer({ cmdAppReviewsUpdate: refusal(10024) })
  tap('确定')
  await expect.poll(() => onChange.mock.calls).toEqual([[{ score: 8, reviewId: 'r1' }]])
  expect(toastText()).toBe('操作过于频繁，请稍后再试!')
})

it.each([
  ['a quick score', { list: [{ content: '', pic_list: [] }] }, /评分？$/],
  ['a written review', { list: [{ content: '孩子很喜欢', pic_list: [] }] }, /您写的点评也会一并删除$/],
  ['a review that fails to load', offline, /如果写过点评/],
])('says what the deletion of %s takes with it', async (_, cmdAppReviewsMy, question) => {
  fakeServer({ cmdAppReviewsMy })
  vi.mocked(ask).mockClear().mockResolvedValue(false)
  const { tap } = await open({ star: 8, reviewId: 'r1' })
  tap('删除评分')
  await expect.poll(() => vi.mocked(ask).mock.lastCall?.[0]).toMatch(question)
})

import { expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import RemarkComment from './RemarkComment.vue'

it("changes the stars of the user's review, and leaves its text, pictures and amount", async () => {
  actAs()
  const written = { content: '很好', pic_list: ['one.jpg'], cost: 900 }
  const server = fakeServer({
    shopOnlineAppDetail: { title: '思维小火车' },
    cmdAppReviewsModelScore: { list: [{ id: 'c', key: '课程内容', total_score: 43 }], user_num: 10, grade_final: 4 },
    cmdAppReviewsMy: { list: [{ id: 'r1', score_list: [{ id: 'c', value: 5 }], ...written }] },
    cmdAppReviewsUpdate: { id: 'r1' },
  })
  const { find, tap, dialog } = showOnPage(RemarkComment, { appId: 'a1' })
  await expect.poll(() => find('.remark')?.textContent).toMatch(/4\.0.*课程内容4\.3/s)

  find('.mine')!.click()
  ;(await vi.waitUntil(() => find('[aria-label="2星"]'))).click()
  tap('确认')
  await expect.poll(dialog).toBe('')
  expect(server.sent('cmdAppReviewsUpdate')).toMatchObject([
    { app_reviews_id: 'r1', score_list: [{ id: 'c', value: 2 }], ...written },
  ])
})

/*
 * Tests how a reply notice is answered and how its quote is opened. The reply bar runs against a
 * fake server, so the cases can compare the request that arrives, the text left in the bar and the
 * toast.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { actAs, toastText } from '@/testing/user'
import type { ReplyNotice } from '../records'
import { goToInfoPage, useReplyBar } from './replies'

// Only push is replaced; the rest of the module stays real.
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), push: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
})

const notice = (more: Partial<ReplyNotice> = {}): ReplyNotice => ({
  ...{ id: 'c1', author_info: { uid: 'u', name: '', portrait: '' }, contentHtml: '', timestamp: 0 },
  ...{ thread_title: '', commendTitle: '', thread_is_deleted: 0, comment_is_deleted: 0 },
  ...{ threadId: 't1', commendId: '', refpleyId: '', original_id: 't1', thread_bookid: 'd9', floor: 7, ...more },
})

/**
 * Puts the bar in the state it has once a notice is picked and a text typed.
 */
function barWith(text: string, answered = notice()) {
  const bar = useOnPage(useReplyBar)
  bar.answered.value = answered
  bar.text.value = text
  return bar
}

it.each([
  [{}, { commentId: 'c1', ref_id: '' }],
  [
    { id: 'r1', commendId: 'c1' },
    { commentId: 'c1', ref_id: 'r1' },
  ],
  [
    { id: 'r1', threadId: 'q1', commendId: 's1' },
    { answer_id: 's1', ref_id: 'r1' },
  ],
])('answers %j once, in its place', async (more, place) => {
  const { arrived } = fakeServer({ commentThreadReply: {}, answerReply: {} })
  const bar = barWith('谢谢', notice(more))
  // The second call starts while the first is still pending. The array match below also compares
  // lengths, so a second request would fail the case.
  await Promise.all([bar.publishReply(), bar.publishReply()])
  expect(arrived).toMatchObject([{ data: { ...place, contentHtml: '谢谢' } }])
  expect([bar.text.value, toastText()]).toEqual(['', '回复成功'])
})

it('sends no blanks, and keeps a refused text', async () => {
  const { arrived } = fakeServer({ commentThreadReply: refusal(1) })
  await barWith('  ').publishReply()
  expect([arrived, toastText()]).toEqual([[], '回复不可为空'])

  const bar = barWith('谢谢')
  await bar.publishReply()
  // The refused text stays for another try, though the bar has let go of its notice, which is
  // cleared before sending.
  expect([bar.text.value, bar.answered.value]).toEqual(['谢谢', undefined])
})

// The kind may arrive under either name, and a deleted comment opens no page.
it.each([
  [{ thread_type: 2 }, ['/community/video/video-details?id=t1&floor=7']],
  [{ threadType: 3 }, ['/pages/index/news/news?id=t1&bid=d9&form=diary&floor=7']],
  [{ comment_is_deleted: 1 }, []],
])('the quote of %j opens %j', (more, pages) => {
  goToInfoPage(notice(more))
  expect(openedPages()).toEqual(pages)
})
